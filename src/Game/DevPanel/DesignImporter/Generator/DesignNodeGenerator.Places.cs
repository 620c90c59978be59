namespace DesignImporter.Editor;

public sealed partial class DesignNodeGenerator
{
    /// <summary>
    /// Puts the object where the design has it, measured from the top left corners of the design's root and of the canvas.
    /// </summary>
    /// <param name="box">Without one, the object covers its parent.</param>
    private void SetPosition(GameObject parent, GameObject generated, AbsoluteBoundingBox? box)
    {
        if (box is null)
        {
            generated.Place = Place.TopLeft(0, 0, parent.Width, parent.Height).PivotedAt(0, 1);
        }
        else
        {
            var canvas = World.Current.Canvas.CanvasRect;
            var corner = parent.ToLocal(new Vector2(canvas.Left + box.X - _offset.X, canvas.Top - (box.Y - _offset.Y)));
            var area = parent.Rect;
            generated.Place = Place.TopLeft(corner.X - area.Left, area.Top - corner.Y, box.Width, box.Height).PivotedAt(0, 1);
        }

        parent.AddChild(generated);
    }

    /// <summary>Anchors the object to the edges that it shall follow, without moving it.</summary>
    private static void SetConstraints(GameObject parent, GameObject generated, Constraints? constraints)
    {
        if (constraints is null) return;

        var old = generated.Place;
        var size = parent.Size;
        var (left, right) = constraints.Horizontal switch
        {
            "LEFT_RIGHT" => (0, 1),
            "LEFT" => (0, 0),
            "RIGHT" => (1, 1),
            "CENTER" => (0.5f, 0.5f),
            "SCALE" => Scaled(old.AnchorMin.X, old.AnchorMax.X, old.OffsetMin.X, old.OffsetMax.X, size.X),
            var unknown => Centred("horizontal", unknown),
        };
        var (bottom, top) = constraints.Vertical switch
        {
            "TOP_BOTTOM" => (0, 1),
            "BOTTOM" => (0, 0),
            "TOP" => (1, 1),
            "CENTER" => (0.5f, 0.5f),
            "SCALE" => Scaled(old.AnchorMin.Y, old.AnchorMax.Y, old.OffsetMin.Y, old.OffsetMax.Y, size.Y),
            var unknown => Centred("vertical", unknown),
        };

        var anchorMin = new Vector2(left, bottom);
        var anchorMax = new Vector2(right, top);
        var offsetMin = old.OffsetMin + size * (old.AnchorMin - anchorMin);
        var offsetMax = old.OffsetMax + size * (old.AnchorMax - anchorMax);
        generated.Place = (old with { AnchorMin = anchorMin, AnchorMax = anchorMax }).WithOffsets(offsetMin, offsetMax);
    }

    // A parent without that length keeps the old anchors.
    private static (float Min, float Max) Scaled(float min, float max, float offsetMin, float offsetMax, float parentLength) =>
        parentLength == 0 ? (min, max) : (min + offsetMin / parentLength, max + offsetMax / parentLength);

    private static (float Min, float Max) Centred(string direction, string? constraint)
    {
        Log.Error($"Unknown {direction} constraint {constraint}");
        return (0.5f, 0.5f);
    }
}
