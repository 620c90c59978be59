/*
 * Draws a small 3D scene into a 2D mesh without depth testing, by painting far things first. Build
 * lays the ground tiles, then the boxes from the farthest to the nearest, with the cat as one more
 * box. DrawBox splits a box into its sides, and DrawSide picks those that face the camera. All
 * shapes end in Draw, which clips them in view space, projects them to the canvas and fixes their
 * winding.
 */
namespace Gallery.Scenes.Library;

/// <summary>Draws the boxes of space on a tiled square, as flat shapes in perspective.</summary>
internal sealed class TownView(Camera3D camera, float townSize, Func<Vector3> cat) : Graphic
{
    private const int Tiles = 10;
    private const float NearestShown = 0.5f;

    private static readonly Color[] HouseColors = [Color.Hex(0x8E5BD9), Color.Hex(0xF0567A), Color.Hex(0x2FB9AE), Color.Hex(0x5B8DEF)];
    private static readonly Color[] TileColors = [Color.Hex(0xF6CF9B), Color.Hex(0xEDB57C)];
    private static readonly Color CatColor = Color.Hex(0xFFD02E);

    /// <summary>
    /// The camera, the boxes and the cat can move without telling this graphic, so the mesh is
    /// rebuilt in every frame.
    /// </summary>
    protected override void Update() => MarkDirty();

    protected override void Build(Mesh mesh, Rect rect)
    {
        DrawGround(mesh);
        // Colours are given out before the layer filter, so a hidden layer doesn't change the
        // colours of the other houses. The cat is a cube of 2, raised by 1 to stand on its
        // position, and is added after the filter.
        var boxes = Space3D.Current.Boxes.Select((box, index) => (Box: box, Color: HouseColors[index % HouseColors.Length]))
            .Where(entry => camera.GetMask(entry.Box.Layer))
            .Append((Box: new BoxCollider3D(cat() + Vector3.UnitY, new Vector3(2)), Color: CatColor));
        foreach (var (box, color) in boxes.OrderByDescending(entry => Vector3.Distance(entry.Box.Centre, camera.Pose.Position)))
            DrawBox(mesh, box, color);
    }

    private void DrawGround(Mesh mesh)
    {
        // With a townSize of 40 a tile measures 4, and the corners run from -20 to 16. Index 23 is
        // row 2, column 3; their sum is odd, so it gets the second colour.
        var tile = townSize / Tiles;
        for (var index = 0; index < Tiles * Tiles; index++)
        {
            var row = index / Tiles;
            var column = index % Tiles;
            var corner = new Vector3(column * tile - townSize / 2, 0, row * tile - townSize / 2);
            var right = Vector3.UnitX * tile;
            var back = Vector3.UnitZ * tile;
            Draw(mesh, [corner, corner + back, corner + back + right, corner + right], TileColors[(row + column) % 2]);
        }
    }

    private void DrawBox(Mesh mesh, BoxCollider3D box, Color color)
    {
        DrawSide(mesh, box, Vector3.UnitX, Vector3.UnitZ, color * 0.62f);
        DrawSide(mesh, box, Vector3.UnitZ, Vector3.UnitX, color * 0.8f);
        DrawSide(mesh, box, Vector3.UnitY, Vector3.UnitX, color);
    }

    /// <summary>Of two opposite sides, the one that the camera sees.</summary>
    private void DrawSide(Mesh mesh, BoxCollider3D box, Vector3 normal, Vector3 across, Color color)
    {
        var toCamera = Vector3.Dot(camera.Pose.Position - box.Centre, normal);
        // Closer to the centre than half the size, the camera is between the two planes and sees
        // neither side. With a size of 2, a distance of 0.8 draws nothing, while -3 flips the
        // normal to the opposite side.
        if (MathF.Abs(toCamera) <= Vector3.Dot(box.Size, normal) / 2) return;

        normal *= MathF.Sign(toCamera);
        var along = Vector3.Cross(normal, across);
        Vector3[] corners = [normal - across - along, normal - across + along, normal + across + along, normal + across - along];
        Draw(mesh, Array.ConvertAll(corners, corner => box.Centre + corner * box.Size / 2), color.WithAlpha(1));
    }

    private void Draw(Mesh mesh, Vector3[] corners, Color color)
    {
        var visible = Clip(Array.ConvertAll(corners, camera.ToView));
        var shown = visible.Select(point => Camera3D.ToCanvas(point) + GameObject.Rect.Min).ToArray();
        if (shown.Length < 3) return;

        // Shapes are drawn clockwise.
        if (TwiceTheArea(shown) > 0) Array.Reverse(shown);
        mesh.AddPolygon(shown, color);
    }

    /// <summary>Cuts off what lies behind the camera.</summary>
    private static IEnumerable<Vector3> Clip(Vector3[] corners)
    {
        // An edge that crosses the limit gets a new corner there: from Z 2 to Z 0 the share is
        // (0.5 - 2) / (0 - 2) = 0.75, which lands on Z 0.5. The two depths differ whenever this
        // runs, so it can't divide by zero.
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            var next = corners[(i + 1) % corners.Length];
            if (corner.Z >= NearestShown) yield return corner;
            if (corner.Z >= NearestShown != next.Z >= NearestShown)
                yield return Vector3.Lerp(corner, next, (NearestShown - corner.Z) / (next.Z - corner.Z));
        }
    }

    /// <summary>
    /// The shoelace sum, whose sign tells the direction of the corners. (0,0), (1,0), (1,1), (0,1)
    /// gives 2, and the reverse order -2.
    /// </summary>
    private static float TwiceTheArea(Vector2[] corners) =>
        corners.Select((corner, index) => Vector2.Cross(corner, corners[(index + 1) % corners.Length])).Sum();
}
