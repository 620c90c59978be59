/*
 * Reads and changes a camera's layer mask by layer index, and tests whether a world point is in
 * view.
 */
namespace Tarnwick.Utils;

public static partial class TwPlexo
{
    public static void SetMaskRemoveOthers(this Camera3D cam, int layerIndex) => cam.CullingMask = LayerMask.Only(layerIndex);

    public static void SetMask(this Camera3D cam, int layerIndex, bool value) =>
        cam.CullingMask = cam.CullingMask.With(layerIndex, value);

    public static bool GetMask(this Camera3D cam, int layerIndex) => cam.CullingMask.Contains(layerIndex);

    /// <summary>Whether the camera shows the point, or is closer to it than <paramref name="size"/>.</summary>
    public static bool IsInCameraViewArea(this Camera3D cam, Vector3 worldPosition, float size = 0)
    {
        if (Vector3.Distance(cam.Pose.Position, worldPosition) < size) return true;

        // The depth is tested before the projection, because a point behind the camera could
        // otherwise land inside the canvas. The size only matters for the distance check above.
        var view = cam.ToView(worldPosition);
        return view.Z > 0 && IsInCameraViewArea(Camera3D.ToCanvas(view));
    }
}
