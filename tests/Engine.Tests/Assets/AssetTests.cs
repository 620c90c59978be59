/*
 * Tests how pictures are found, loaded and drawn. The first tests follow handles, keys and atlases
 * through the loader, where World.Step is needed to let a load complete. The next ones go through
 * the game's own art and rasterise it. The last ones pass drawings from outside through
 * DrawForeign, which must ignore references to other files and refuse content that would cost too
 * much time or memory.
 */
using System.Text.Json;

namespace Engine.Tests.Assets;

public sealed class AssetTests : WorldTest
{
    /// <summary>
    /// Fills the whole 9 x 9 view box, and its id is the lowest level that the output of Levels
    /// refers to.
    /// </summary>
    private const string Square = "<path id='level0' d='M0 0h9v9H0z'/>";

    [Fact]
    public void An_asset_is_loaded_in_the_next_frame_and_until_its_last_handle_is_released()
    {
        var first = AssetLoader.Load<Sprite>("icons/coin");
        var second = AssetLoader.Load<Sprite>("icons/coin");
        var results = new List<Sprite?>();
        first.OnCompleted(handle => results.Add(handle.Result));
        Assert.False(first.IsDone);

        World.Step();
        // The handle is done already, yet its callback waits for the next step: the list still has
        // one result after this call and two after the step.
        second.OnCompleted(handle => results.Add(handle.Result));
        Assert.Equal([Sprite.Find("icons/coin")], results);
        World.Step();
        Assert.Equal(2, results.Count);

        // Each Load counts as a use of its own, so the asset stays until the second handle is
        // released too.
        first.Release();
        Assert.True(second.Succeeded);
        second.Release();
        Assert.False(first.IsValid);
        Assert.Throws<InvalidOperationException>(() => second.Result);
        Assert.Equal(0, AssetLoader.LoadedCount);
    }

    /// <summary>
    /// A key without a file, one that leads out of the folder, and a folder instead of a picture.
    /// All of them end as a completed task with a null result, not as an exception.
    /// </summary>
    [Theory]
    [InlineData("icons/nothing_of_the_kind")]
    [InlineData("../art/icons/coin")]
    [InlineData("icons")]
    public void An_unknown_key_fails_to_load_and_gives_an_image_the_placeholder(string key)
    {
        var handle = AssetLoader.Load<Sprite>(key);
        World.Step();
        Assert.True(handle.IsDone);
        Assert.False(handle.Succeeded);
        Assert.Null(handle.Result);
        Assert.True(handle.Task.IsCompletedSuccessfully);

        // Drops what the loading has logged, so that the errors below come from the images alone.
        // Two images with the same key must log it only once.
        Errors.Clear();
        Assert.All([new Image(key), new Image(key)], image => Assert.Same(Sprite.Missing, image.Sprite));
        Assert.Contains(key, Assert.Single(Errors));
    }

    [Fact]
    public void A_key_exists_only_for_its_own_type_and_a_folder_is_an_atlas()
    {
        Assert.False(AssetLoader.Exists<SpriteAtlas>("icons/coin"));
        var atlas = SpriteAtlas.Find("icons")!;
        // An atlas finds a sprite by its name within the folder or by its full key, but not by the
        // bare name of one from another folder.
        Assert.Same(Sprite.Find("icons/coin"), atlas.GetSprite("coin"));
        Assert.Same(Sprite.Find("rides/sofa"), atlas.GetSprite("rides/sofa"));
        Assert.Null(atlas.GetSprite("sofa"));
    }

    [Fact]
    public void Every_key_of_the_key_table_is_unique_and_refers_to_a_picture()
    {
        // JsonDocument keeps members with the same name apart. Reading into a dictionary would
        // merge them and hide a duplicate.
        using var table = JsonDocument.Parse(File.ReadAllText(AssetFolder.PathOf("art/keys.json")));
        var keys = table.RootElement.EnumerateObject().Select(entry => entry.Name).ToList();
        Assert.Empty(keys.CountBy(key => key).Where(entry => entry.Value > 1).ToList());
        Assert.Empty(keys.Where(key => Sprite.Find(key) is null && SpriteAtlas.Find(key) is null).ToList());
    }

    [Fact]
    public void Every_drawing_can_be_rasterised_and_shows_something_but_for_the_missing_glasses()
    {
        // The query is lazy and runs in the ToList below. Each drawing is disposed as soon as its
        // area is known.
        var blank = AssetFolder.Index("art", ".svg").Keys.AsParallel().WithDegreeOfParallelism(2).Where(key =>
        {
            using var pixels = Sprite.Get(key).Drawing!.Rasterise(48, 48, trim: true);
            return pixels.Area.IsEmpty;
        });
        Assert.Equal(["portraits/glasses/none"], blank.ToList());
    }

    [Fact]
    public void The_layers_of_a_home_merge_into_one_opaque_picture()
    {
        using var room = Sprite.Get("rooms/fallback_room").Drawing!.Rasterise(108, 140, trim: true);
        using var home = Sprite.Merge("rooms/sky", "rooms/fallback_view", "rooms/fallback_room").Drawing!.Rasterise(108, 140, trim: true);
        Assert.False(room.IsOpaque);
        // The room alone covers the picture from the lower edge up to some height below 140, so
        // the sky and the view must fill the rest.
        Assert.Equal(0, room.Area.Bottom);
        Assert.InRange(room.Area.Top, 1, 139);
        Assert.True(home.IsOpaque);
        Assert.Equal(108 * 140, home.Area.Size);
    }

    [Fact]
    public void A_drawing_from_elsewhere_opens_no_other_file()
    {
        var other = Path.GetTempFileName();
        File.WriteAllText(other, Svg("<path id='a' d='M0 0h9v9H0z'/>"));
        using var pixels = DrawForeign($"<use href='{new Uri(other)}#a'/>");
        // The file may be deleted only after drawing. If it were gone before, an empty picture
        // would not show that the reference was ignored.
        File.Delete(other);
        Assert.True(pixels.Area.IsEmpty);
    }

    [Fact]
    public void A_drawing_from_elsewhere_is_refused_when_it_could_take_all_time_or_memory()
    {
        Refuses("nested", Repeat(10_000, "<g>") + Repeat(10_000, "</g>"));
        // Ten uses on each of nine levels would draw the square 10^9 times from a very short text.
        Refuses("repeats", Square + Levels(9, (id, below) => $"<g id='{id}'>{Repeat(10, $"<use href='#{below}'/>")}</g>"));
        // The same growth through clip paths, with blanks and escaped quotes in the reference,
        // which must be recognised all the same.
        Refuses("repeats", Levels(9, (id, below) =>
            $"<clipPath id='{id}'>{Repeat(10, $"<path clip-path='url( &quot;#{below}&quot; )'/>")}</clipPath>"));
        Refuses("repeats", Repeat(6000, Square));
        // Nothing multiplies here, as each level uses the one below once; only the depth of 20 is
        // refused. The next case is a circle, a chain without an end.
        Refuses("long chain", Square + Levels(20, (id, below) => $"<g id='{id}'><use href='#{below}'/></g>"));
        Refuses("long chain", "<g id='a'><use href='#b'/></g><g id='b'><use href='#a'/></g>");
        Refuses("<filter>", "<filter id='a' width='99999' height='99999'><feTurbulence/></filter>");
        Refuses("'style'", "<path style='filter:blur(9px)'/>");
        // A line of length 9 with a step of .001 has 9000 dashes and gaps, so 100 lines have
        // 900,000. With .01 below there are 90,000, which must pass.
        Refuses("dashes", $"<g stroke='red' stroke-dasharray='.001'>{Repeat(100, "<path d='M0 0H9'/>")}</g>");
        // The stroke does not scale with the path, so a dash of 1 meets a line of length
        // 9,000,000.
        Refuses("dashes", "<path transform='scale(1e6)' d='M0 0H9' stroke='red' stroke-dasharray='1' vector-effect='non-scaling-stroke'/>");

        using var dashed = DrawForeign($"<g stroke='red' stroke-dasharray='.01'>{Repeat(100, "<path d='M0 5H9'/>")}</g>");
        Assert.False(dashed.Area.IsEmpty);
        // Four uses on each of three levels give 1 + 4 + 16 + 64 = 85 squares, all in the same
        // place, so the area remains 9 x 9 = 81.
        using var harmless = DrawForeign(Square + Levels(3, (id, below) => $"<g id='{id}'>{Repeat(4, $"<use href='#{below}'/>")}</g>"));
        Assert.Equal(81, harmless.Area.Size);
        // The game's own art has to pass the same check, so a stricter limit must not refuse any
        // of it.
        Assert.All(AssetFolder.Index("art", ".svg").Values, SvgGuard.Check);

        static void Refuses(string reason, string content) =>
            Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => DrawForeign(content)).Message);

        static string Repeat(int count, string text) => string.Concat(Enumerable.Repeat(text, count));

        static string Levels(int count, Func<string, string, string> write) =>
            string.Concat(Enumerable.Range(1, count).Select(level => write($"level{level}", $"level{level - 1}")));
    }

    private static string Svg(string content) => $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'>{content}</svg>";

    private static PixelBlock DrawForeign(string content)
    {
        // The drawing goes through a real file, which is deleted even when it is refused. The
        // caller disposes the pixels.
        var file = Path.GetTempFileName();
        try
        {
            File.WriteAllText(file, Svg(content));
            return Sprite.FromFile("drawing", file).Drawing!.Rasterise(9, 9, trim: true);
        }
        finally
        {
            File.Delete(file);
        }
    }
}
