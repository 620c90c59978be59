/*
 * Checks extension methods and helpers for audio clips, rectangles, destroyed objects, lists of
 * graphics, meshes, textures, keys and shader keywords. Destruction, key presses and switching on
 * again take effect in a frame, so many tests compare the state before and after World.Step or
 * World.Run. List helpers are given a destroyed object and a null next to a live one, to show that
 * they pass over the first two.
 */
namespace Utilities.Tests;

public sealed class EngineHelperTests : WorldTest
{
    [Fact]
    public void A_clip_cut_at_its_loudest_point_begins_with_it()
    {
        var clip = AudioClip.Get("PremiumStuff");
        var loudest = clip.GetLoudestPointInSeconds();
        // A loudest point at the very start would make the cut below meaningless.
        Assert.InRange(loudest, 0.001f, clip.Length);
        Assert.InRange(clip.Cut(loudest).GetLoudestPointInSeconds(), 0, 0.001f);
        Assert.InRange(clip.GetFirstLoudPointInSeconds(2), 0, loudest);
    }

    [Fact]
    public void Changing_the_pivot_leaves_a_rectangle_where_it_is()
    {
        // The scale of 2 matters: a correction that ignored it would shift the rectangle.
        var box = Show(new GameObject { Place = Place.TopLeft(10, 20, 200, 100), Scale = new Vector2(2) });
        var before = box.CanvasRect;
        box.SetPivotTryKeepPosition(0, 1);
        box.SetAnchorsKeepPosition(Vector2.Zero, Vector2.Zero);
        Assert.Equal(before, box.CanvasRect);
    }

    [Fact]
    public void Destroyed_objects_are_treated_as_missing()
    {
        var gone = Show(new Image());
        var kept = Show(new Image());
        gone.GameObject.DestroyWhatever();
        // The object counts as present until the frame has run.
        Assert.False(gone.IsNullOrDestroyed_Obj());
        World.Step();

        new[] { gone, null, kept }.TrySetAlpha_DisableGameObjectIfZero(0.01f);
        // Still 1, since the destroyed image was skipped.
        Assert.Equal(1, gone.Alpha);
        Assert.Equal(0.01f, kept.Alpha);
        // An alpha of 0.01 is stored as given but is low enough to count as zero, so the object is
        // switched off.
        Assert.False(kept.Active);
        Assert.Null(gone.TryGetGameObjectFromObj());
        Assert.Same(kept, kept.GameObject.TryGetInterfaceFrom<IPointerTarget>());
    }

    [Fact]
    public void Whole_lists_are_recoloured_switched_and_cleared_of_what_is_gone()
    {
        var gone = Show(new Image());
        var kept = Show(new Image { Color = new Color(1, 1, 1, 0.5f) });
        gone.DestroyWhateverPlexoObject();
        World.Step();
        List<Image?> images = [gone, null, kept];

        images.TrySetColor_RGB(Color.Black);
        // The RGB variant keeps the alpha of the image, 0.5, and ignores that of the new colour.
        Assert.Equal(Color.Black.Alpha(0.5f), kept.Color);
        // Scaling halves red, green and blue and leaves the alpha of 0.8, which the RGBA variant
        // then writes too.
        images.TrySetColor_RGBA(new Color(0.2f, 0.4f, 0.6f, 0.8f).ScaleColor(0.5f));
        Assert.Equal(new Color(0.1f, 0.2f, 0.3f, 0.8f), kept.Color);
        images.TrySetAlpha(0.3f);
        images.TrySetEnabled(false);
        images.SetActive_List(false);
        Assert.Equal((0.3f, false, false), (kept.Alpha, kept.Enabled, kept.Active));

        // Removes the destroyed image as well as the null entry.
        images.RemoveEmpty();
        Assert.Equal([kept], images);
    }

    [Fact]
    public void An_element_is_made_under_each_target_on_the_canvas_or_on_the_canvas_itself()
    {
        var target = Show(new GameObject());
        var elsewhere = TwPlexo.Instantiate<Group>();
        Assert.Equal("Group", elsewhere.Name);
        // A target that is not on the canvas gets no element as long as another one is; if none
        // is, the canvas becomes the parent.
        Assert.Equal([target], Parents([elsewhere.GameObject, target]));
        Assert.Equal([World.Canvas], Parents([elsewhere.GameObject]));

        static IEnumerable<GameObject?> Parents(GameObject[] targets) =>
            TwPlexo.CreateUiElement<Image>(targets).Select(element => element.GameObject.Parent);
    }

    [Fact]
    public void An_object_is_switched_off_and_on_in_the_next_frame_to_start_anew()
    {
        var starts = Show(new Starts());
        starts.RefreshLayoutHack();
        // Nothing has happened within the call. The object is enabled a second time in a later
        // frame, which Count records.
        Assert.Equal(1, starts.Count);
        World.Run(0.1);
        Assert.Equal(2, starts.Count);

        starts.Active = false;
        starts.RefreshLayoutHack();
        World.Run(0.1);
        // An object that was off stays off. The call on null below works because an extension
        // method receives null as an ordinary argument.
        Assert.Equal(2, starts.Count);
        (null as Starts).RefreshLayoutHack();
        Assert.Equal(["Transform is null"], Errors);
    }

    [Fact]
    public void The_colours_of_a_mesh_and_the_pixels_of_a_texture_are_replaced()
    {
        var mesh = new Mesh();
        mesh.AddQuad(new Rect(0, 0, 1, 1), Color.White);
        mesh.SetAlpha(0.5f);
        mesh.SetColor_RGB(Color.Black);
        // An alpha of 0.5 becomes 80 in hexadecimal, and setting the RGB part does not touch it.
        Assert.All(mesh.Vertices.ToArray(), vertex => Assert.Equal("#00000080", $"{vertex.Color}"));
        mesh.Use(Texture.White);
        mesh.AddQuad(new Rect(0, 0, 1, 1), Color.White);
        // A quad has two triangles, and a change of texture starts a new submesh, so the second
        // quad belongs to number 1.
        Assert.Equal([0, 0, 1, 1], Enumerable.Range(0, 4).Select(triangle => mesh.GetSubMeshNumber(triangle)));

        var texture = new Texture(3, 3);
        texture.Write(0, 0, 3, 3, [.. Enumerable.Repeat((byte)255, 36)]);
        texture.CopyFrom(new RenderTexture(2, 5));
        // Only the overlap of 3 x 3 and 2 x 5 is copied: two columns become transparent, and the
        // third keeps 255.
        Assert.Equal([0, 0, 255, 0, 0, 255, 0, 0, 255], texture.GetPixels32(3, 3).Select(pixel => pixel.A));
    }

    [Fact]
    public void The_lowest_digit_of_a_frame_counts()
    {
        Assert.Equal(-1, TwPlexo.NumericKeyDown());
        var digit = 0;
        Show(new GuiPage(() => digit = TwPlexo.NumericKeyDown()));
        Keyboard.Type("a53");
        World.Step();
        // 5 was typed first, but the lowest digit wins and the letter is ignored. A frame later
        // the keys no longer count.
        Assert.Equal(3, digit);
        World.Step();
        Assert.Equal(-1, digit);
    }

    [Fact]
    public void One_of_two_keywords_is_on()
    {
        // Goes there and back, so that each keyword is seen being switched off as well as on.
        foreach (var isDay in new[] { true, false, true })
        {
            TwPlexo.ToggleShaderKeywords(isDay, "DAY", "NIGHT");
            Assert.Equal((isDay, !isDay), (Shader.Globals.IsKeywordEnabled("DAY"), Shader.Globals.IsKeywordEnabled("NIGHT")));
        }

        TwPlexo.SetShaderKeyword("", true);
        Assert.Empty(Errors);
    }

    private sealed class Starts : Component
    {
        public int Count { get; private set; }

        protected override void OnEnabled() => Count++;
    }
}
