namespace Tarnwick.Utils;

/// <summary>The cameras and solid boxes of the current world. Nothing draws them by itself.</summary>
public sealed class Space3D
{
    public static Space3D Current => World.Local<Space3D>();

    /// <summary>The first is the main camera.</summary>
    public List<Camera3D> Cameras { get; } = [];

    public List<BoxCollider3D> Boxes { get; } = [];

    /// <summary>The first point where the ray hits a box, or null if it hits none.</summary>
    public Vector3? Cast(Ray3D ray) =>
        Boxes.Select(box => box.DistanceAlong(ray)).Min() is { } distance ? ray.Origin + ray.Direction * distance : null;
}

/// <summary>A ray from a point. The direction has length 1.</summary>
public readonly record struct Ray3D(Vector3 Origin, Vector3 Direction);

/// <summary>A solid box whose edges run along the axes.</summary>
public sealed record BoxCollider3D(Vector3 Centre, Vector3 Size)
{
    /// <summary>From 0 to 31. Cameras can leave layers out.</summary>
    public int Layer { get; init; }

    /// <summary>The distance at which the ray hits the box, or null if it misses.</summary>
    public float? DistanceAlong(Ray3D ray)
    {
        // For each axis: where the ray enters and leaves the space between the two opposite sides.
        var toMin = (Centre - Size / 2 - ray.Origin) / ray.Direction;
        var toMax = (Centre + Size / 2 - ray.Origin) / ray.Direction;
        var entries = Vector3.Min(toMin, toMax);
        var exits = Vector3.Max(toMin, toMax);
        var entry = MathF.Max(entries.X, MathF.Max(entries.Y, entries.Z));
        var exit = MathF.Min(exits.X, MathF.Min(exits.Y, exits.Z));
        return entry >= 0 && entry <= exit ? entry : null;
    }
}

/// <summary>A set of layers.</summary>
public readonly record struct LayerMask(int Bits)
{
    public static LayerMask All { get; } = new(-1);

    public static LayerMask Only(int layer) => new(1 << layer);

    public bool Contains(int layer) => (Bits & 1 << layer) != 0;

    public LayerMask With(int layer, bool value) => new(value ? Bits | 1 << layer : Bits & ~(1 << layer));
}

/// <summary>Projects points of the space onto the canvas, with perspective.</summary>
public sealed class Camera3D : IGotReadOnlyName
{
    private const float HalfViewDegrees = 30;

    public Pose3D Pose { get; init; } = new();

    /// <summary>The layers that the camera shows.</summary>
    public LayerMask CullingMask { get; set; } = LayerMask.All;

    private static float FocalLength => Screen.CanvasSize.Y / 2 / MathF.Tan(float.DegreesToRadians(HalfViewDegrees));

    public string GetReadOnlyName() => "Camera";

    /// <summary>Converts a point to the camera's coordinates: to the right, up and forward.</summary>
    public Vector3 ToView(Vector3 point) => Vector3.Transform(point - Pose.Position, Quaternion.Inverse(Pose.Rotation));

    /// <summary>The canvas point of a point that <see cref="ToView"/> found in front of the camera.</summary>
    public static Vector2 ToCanvas(Vector3 view) => Screen.CanvasSize / 2 + view.XY() / view.Z * FocalLength;

    public Ray3D RayThrough(Vector2 canvasPoint)
    {
        var way = (canvasPoint - Screen.CanvasSize / 2).ToVector3(FocalLength);
        return new Ray3D(Pose.Position, Vector3.Transform(way, Pose.Rotation).Direction());
    }
}
