/*
 * Changes single layout values of a rectangle and describes a segment as a ray. Place is replaced
 * as a whole by a copy, so values that are not named stay as they were. The methods that keep the
 * position read it before they replace Place and write it back last.
 */
namespace Tarnwick.Utils;

public static partial class TwPlexo
{
    public static void SetAnchorsKeepPosition(this GameObject rect, Vector2 min, Vector2 max)
    {
        var position = rect.LocalPosition;
        rect.Place = rect.Place with { AnchorMin = min, AnchorMax = max };
        rect.LocalPosition = position;
    }

    public static void SetPivotTryKeepPosition(this GameObject? rect, float pivotX, float pivotY) =>
        rect.SetPivotTryKeepPosition(new Vector2(pivotX, pivotY));

    public static void SetPivotTryKeepPosition(this GameObject? rect, Vector2 pivot)
    {
        if (rect.IsMissing()) return;

        // Moves the position by the pivot's shift within the rectangle. With size (100, 40), scale
        // 1 and a pivot going from (0, 0) to (0.5, 0.5), it grows by (50, 20).
        var position = rect.LocalPosition - rect.Size * (rect.Place.Pivot - pivot) * rect.Scale.X;
        rect.Place = rect.Place with { Pivot = pivot };
        rect.LocalPosition = position;
    }

    public static void SetSizeDeltaX(this GameObject rect, float x) => rect.Place = rect.Place with { Size = rect.Place.Size.X(x) };

    public static void SetSizeDeltaY(this GameObject rect, float y) => rect.Place = rect.Place with { Size = rect.Place.Size.Y(y) };

    public static void SetAnchoredPositionX(this GameObject rect, float x) => rect.Position = rect.Position.X(x);

    public static void SetAnchoredPositionY(this GameObject rect, float y) => rect.Position = rect.Position.Y(y);

    /// <summary>Whether a point lies on the canvas, its edges included.</summary>
    public static bool IsInCameraViewArea(Vector2 canvasPosition) => World.Current.Canvas.CanvasRect.Contains(canvasPosition);

    /// <summary>
    /// From (0, 0, 0) to (0, 0, 5) gives the direction (0, 0, 1) and the distance 5.
    /// </summary>
    public static (Vector3 Origin, Vector3 Direction) RaySegment(Vector3 from, Vector3 to, out float distance)
    {
        distance = Vector3.Distance(from, to);
        return (from, (to - from).Direction());
    }
}
