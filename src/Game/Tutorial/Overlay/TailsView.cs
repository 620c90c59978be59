namespace Game.Tutorial.Overlay;

/// <summary>A tail of the speech.</summary>
/// <param name="Side">The edge of the speech at which it begins.</param>
/// <param name="At">The distance from the middle of that edge.</param>
/// <param name="Lean">How far its tip is moved to the right.</param>
public readonly record struct TailShape(TailSide Side, float At = 0, float Lean = 0);

/// <summary>Draws the tail at the edge of the speech.</summary>
public sealed class TailsView : Graphic
{
    private const float HalfRoot = 56;
    private const float Length = 92;
    private const float Outermost = 384;

    private static readonly Dictionary<string, TailShape> Named = new()
    {
        ["sideTail"] = new(TailSide.Left),
        ["bottomLeftStraightTail"] = new(TailSide.Bottom, -300),
        ["bottomLeftAngledTail"] = new(TailSide.Bottom, -300, -70),
        ["bottomLeftAngledTailRight"] = new(TailSide.Bottom, -300, 70),
        ["bottomMiddleStraightTail"] = new(TailSide.Bottom),
        ["middleTailAngledLeft"] = new(TailSide.Bottom, 0, -70),
        ["bottomRightStraightTail"] = new(TailSide.Bottom, 300),
        ["bottomRightStraightBorderTail"] = new(TailSide.Bottom, Outermost),
        ["bottomRightAngledTail"] = new(TailSide.Bottom, 300, 70),
        ["bottomRightAngledTailLeft"] = new(TailSide.Bottom, 300, -70),
        ["topLeftTail"] = new(TailSide.Top, -300),
        ["topLeftTailCloser"] = new(TailSide.Top, -150),
        ["topMiddleStraightTail"] = new(TailSide.Top),
        ["topRightTail"] = new(TailSide.Top, 300),
    };

    public TailShape Shape { get; set => Change(ref field, value); }

    /// <summary>Where the tail ends, on the canvas.</summary>
    public Vector2 Tip => GameObject.ToCanvas(Corners(GameObject.Rect).Tip);

    public static bool Exists(string name) => Named.ContainsKey(name);

    /// <summary>Returns no tail, with an error in the log, for an unknown name.</summary>
    public static TailShape GetTailFromString(string name)
    {
        if (!Named.TryGetValue(name, out var shape)) Log.Error($"No tail with type {name} found");
        return shape;
    }

    /// <summary>Moves the tail, if there is one, along an edge so that it points at the x coordinate on the canvas.</summary>
    public void AimAt(float x, TailSide side)
    {
        if (Shape.Side == TailSide.None) return;
        var wanted = x - Screen.CanvasWidth / 2;
        var at = Math.Clamp(wanted, -Outermost, Outermost);
        Shape = new(side, at, Math.Clamp(wanted - at, -HalfRoot, HalfRoot));
    }

    protected override void Build(Mesh mesh, Rect rect)
    {
        if (Shape.Side == TailSide.None) return;
        var (root, across, tip) = Corners(rect);
        mesh.AddPolygon([root - across, tip, root + across], Fills.Paper.At((rect.Top - root.Y) / rect.Height));
    }

    // The tail begins slightly inside the paper, so that no gap is visible between them.
    private (Vector2 Root, Vector2 Across, Vector2 Tip) Corners(Rect rect)
    {
        var outwards = Shape.Side switch { TailSide.Top => Vector2.UnitY, TailSide.Bottom => -Vector2.UnitY, _ => -Vector2.UnitX };
        var along = Vector2.Abs(new Vector2(outwards.Y, outwards.X));
        var root = rect.Centre + outwards * (rect.Size / 2 - new Vector2(3)) + along * Shape.At;
        var clockwise = new Vector2(outwards.Y, -outwards.X);
        return (root, clockwise * (HalfRoot - 8), root + outwards * (Shape.Side == TailSide.Left ? HalfRoot : Length) + along * Shape.Lean);
    }
}
