/*
 * Tests what graphics put on the screen and how they respond. The tests on shape show an element
 * and examine its mesh, where comparing the summed area of the triangles with the bounds reveals
 * overlaps and gaps. The others cover preferred sizes, pointer hits through a mask, captures and
 * materials. WorldTest supplies the world, which is stepped only where frames matter.
 */
namespace Engine.Tests.Drawing;

public sealed class GraphicTests : WorldTest
{
    /// <summary>
    /// The image spans -100 to 100 and -50 to 50 around the centre, with y pointing up. A quarter
    /// from the top is thus the strip from y = 25 to 50, and a quarter clockwise, starting at the
    /// top, is the upper right one. An amount of 7 is treated as 1.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.FromLeft, 0.25f, -100, -50, 50, 100)]
    [InlineData(FillMethod.FromTop, 0.25f, -100, 25, 200, 25)]
    [InlineData(FillMethod.Clockwise, 0.25f, 0, 0, 100, 50)]
    [InlineData(FillMethod.Anticlockwise, 0.5f, -100, -50, 100, 100)]
    [InlineData(FillMethod.Clockwise, 7, -100, -50, 200, 100)]
    public void A_filled_image_covers_its_share(FillMethod method, float amount, float x, float y, float width, float height)
    {
        var image = Show(new Image(Sprite.White) { Place = Place.Centre(200, 100), FillMethod = method, FillAmount = amount });

        var bounds = image.Mesh.Parts[0].Bounds;
        Assert.Equal(0, Vector2.Distance(new(x, y), bounds.Min), 0.01);
        Assert.Equal(0, Vector2.Distance(new(width, height), bounds.Size), 0.01);
        // Holds because the filled part is a full rectangle in each of these cases.
        Assert.Equal(width * height, AreaOf(image.Mesh), 0.1);
    }

    [Fact]
    public void The_pieces_of_a_box_neither_overlap_nor_leave_a_gap()
    {
        var fill = new Gradient(Color.White, Color.Black, Color.White, 0.3f);
        var box = Show(new Box(fill, 40) { Place = Place.Centre(800, 600), Rim = new Rim(6, Color.Black) });

        var outer = box.Mesh.Parts.ToArray().Select(part => part.Bounds).Aggregate((one, other) => one.Union(other));
        // 812 is the width of 800 with a rim of 6 on both sides; the mesh must reach a little
        // further.
        Assert.True(outer.Width > 812);
        Assert.True(box.Mesh.Parts.Length > 1);
        // An overlap would make the sum of the triangles larger than the rectangle around all
        // parts, a gap smaller.
        Assert.Equal(outer.Width * outer.Height, AreaOf(box.Mesh), 1.0);
    }

    [Fact]
    public void An_images_preferred_size_keeps_the_aspect_ratio_of_its_current_sprite()
    {
        var image = Show(new Image("rooms/sky") { Place = Place.Centre(width: 540) });
        Assert.Equal(new Vector2(540, 700), image.GameObject.Size);

        // The coin is square, so the fixed width of 540 now gives a height of 540. Below, a fixed
        // height of 80 gives the width.
        image.OverrideSprite = Sprite.Get("icons/coin");
        Assert.Equal(new Vector2(540, 540), image.GameObject.Size);

        image.Place = Place.Centre(height: 80);
        Assert.Equal(new Vector2(80, 80), image.GameObject.Size);
    }

    /// <summary>
    /// The mask covers 100 to 300 on both axes, and only its upper left corner is round. The point
    /// (110, 290) lies about 99 from that corner's centre (180, 220), beyond the radius of 80. The
    /// content reaches 100 further than the mask on each side, so (310, 200) is on the content but
    /// not on the mask.
    /// </summary>
    [Theory]
    [InlineData(200, 200, true)]
    [InlineData(290, 290, true)]
    [InlineData(110, 290, false)]
    [InlineData(310, 200, false)]
    public void The_pointer_hits_content_only_where_its_mask_shows_it(float x, float y, bool hits)
    {
        var content = new Box { Place = Place.Inset(-100), CatchesPointer = true };
        Show(new Mask(new Corners(80, 0, 0, 0)) { Place = Place.BottomLeft(100, 100, 200, 200), Children = [content] });
        Assert.Equal(hits, Pointer.HitTest(new Vector2(x, y)) is not null);
    }

    [Fact]
    public void A_capture_calls_back_in_its_frame_also_without_a_window()
    {
        var frames = new List<int>();
        // Requests a second capture from within the first callback. It must come in the next
        // frame, not in the same one, and after it the requests stop.
        void Request() => Graphics.Capture(new RenderTexture(4, 4), () =>
        {
            frames.Add(Time.FrameCount);
            if (frames.Count < 2) Request();
        });

        Request();
        World.Run(0.1);
        Assert.Equal([1, 2], frames);
    }

    [Fact]
    public void A_material_starts_with_its_shaders_defaults_and_its_copy_is_independent()
    {
        var shader = new Shader("file", """
            // Name: Effects/Bar
            // Tag Queue: Transparent
            uniform float _Fill = 0.25;
            uniform vec4 _Glow = vec4(1.0, -0.5, .5, 1);
            """);
        var original = new Material(shader);
        // The copy is made while the keyword is on. Afterwards each of the two is changed once, so
        // a shared state would show in either direction.
        original.SetKeyword("ROUND", true);
        var copy = new Material(original);
        copy.SetFloat("_Fill", 1);
        original.SetKeyword("ROUND", false);

        Assert.Equal("Effects/Bar", shader.Name);
        Assert.Equal("Transparent", copy.GetTag("Queue"));
        Assert.Equal(0.25f, original.GetFloat("_Fill"));
        Assert.Equal(1, copy.GetFloat("_Fill"));
        Assert.True(copy.IsKeywordEnabled("ROUND"));
        Assert.Equal(new Vector4(1, -0.5f, 0.5f, 1), copy.GetVector("_Glow"));
    }

    /// <summary>
    /// Half the cross product of two sides is a triangle's area: sides (4, 0) and (0, 3) give 6.
    /// The absolute value makes the winding irrelevant, and overlapping triangles count twice.
    /// </summary>
    private static float AreaOf(Mesh mesh) => mesh.Indices.ToArray().Chunk(3).Sum(triangle =>
    {
        var corner = mesh.Vertices[triangle[0]].Position;
        var firstSide = mesh.Vertices[triangle[1]].Position - corner;
        var secondSide = mesh.Vertices[triangle[2]].Position - corner;
        return MathF.Abs(Vector2.Cross(firstSide, secondSide)) / 2;
    });
}
