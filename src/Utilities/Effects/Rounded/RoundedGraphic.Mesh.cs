namespace Tarnwick.SpecialEffects;

// Every vertex has its position in the rectangle (uv), the aspect and its corner's fraction (uv1), and the position data (uv2, uv3).
public sealed partial class RoundedGraphic
{
    private const int CornerCount = 4;

    // The four corners, then the middles of the sides and the centre, once for each quarter that meets there.
    private static readonly (float U, float V, int Corner)[] Points =
    [
        (0, 0, 0), (0, 1, 1), (1, 1, 2), (1, 0, 3),
        (0, 0.5f, 0), (0.5f, 0, 0), (0.5f, 1, 1), (0, 0.5f, 1), (1, 0.5f, 2), (0.5f, 1, 2), (0.5f, 0, 3), (1, 0.5f, 3),
        (0.5f, 0.5f, 0), (0.5f, 0.5f, 1), (0.5f, 0.5f, 2), (0.5f, 0.5f, 3),
    ];

    private static readonly (int, int, int)[] LinkedTriangles = [(0, 1, 2), (2, 3, 0)];

    private static readonly (int, int, int)[] UnlinkedTriangles =
        [(0, 4, 5), (1, 6, 7), (2, 8, 9), (3, 10, 11), (12, 5, 4), (13, 7, 6), (14, 9, 8), (15, 11, 10)];

    protected override void Build(Mesh mesh, Rect rect)
    {
        if (rect.IsEmpty) return;

        mesh.Use(ShownSprite ?? Sprite.White, rect.Size);
        var aspect = (rect.Width - rect.Height) / MathF.Max(rect.Width, rect.Height);
        var positionData = PositionChannels();
        foreach (var (u, v, corner) in Points.AsSpan(0, LinkedCorners ? CornerCount : Points.Length))
        {
            mesh.AddVertex(new Vertex(rect.Min + rect.Size * new Vector2(u, v), Color.White, new Vector2(u, v))
            {
                Uv1 = new Vector4(aspect, GetCornerFraction(corner), 0, 0),
                Uv2 = positionData.XY().ToVector4(),
                Uv3 = positionData.ZW().ToVector4(),
            });
        }

        foreach (var (first, second, third) in LinkedCorners ? LinkedTriangles : UnlinkedTriangles) mesh.AddTriangle(first, second, third);
    }

    private Vector4 PositionChannels() => PositionData switch
    {
        _ when !FeedPositionData => Vector4.Zero,
        PositionDataType.ScreenPosition => (GameObject.CanvasPosition / Screen.CanvasSize).ToVector4(),
        PositionDataType.FadeOutPosition => FadeOutUvPosition.ToVector4(useMinMax: true),

        // Centre and size within the texture. They are always these, because shaders get every sprite as a texture of its own.
        _ => ShownSprite is null ? Vector4.Zero : new Vector4(0.5f, 0.5f, 1, 1),
    };
}
