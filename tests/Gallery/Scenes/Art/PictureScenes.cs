/*
 * Lays out the sprites of chosen folders as one sheet that fills the canvas. The derived scenes
 * supply only a column count and folder names; Build does the rest.
 */
namespace Gallery.Scenes.Art;

/// <summary>All pictures in some folders of assets/art.</summary>
internal abstract class PictureSheet(int columns, params string[] folders) : Scene
{
    /// <summary>
    /// The added slash keeps "rooms" from matching a folder whose name merely begins that way.
    /// Sorting the keys makes the layout repeatable.
    /// </summary>
    protected virtual IEnumerable<Sprite> Pictures =>
        Sprite.Keys.Where(key => folders.Any(folder => key.StartsWith($"{folder}/", StringComparison.Ordinal))).Order().Select(Sprite.Get);

    protected override void Build()
    {
        GameObject[] pictures = [.. Pictures.Select(sprite => new Image(sprite).GameObject)];
        // Rounds up, so 21 pictures in 10 columns need 3 rows.
        var rows = (pictures.Length + columns - 1) / columns;
        // Each row takes its cell height plus 8, and a further 8 goes to the padding, so that all
        // rows together exactly fill the canvas height.
        var grid = new Grid
        {
            Columns = columns,
            Gap = 8,
            Padding = 8,
            CellHeight = (Screen.CanvasSize.Y - 8) / rows - 8,
            Children = pictures,
        };
        Show(new Box(Color.Hex(0x8E44AA)), grid);
    }
}

internal sealed class ArtIconsScene() : PictureSheet(10, "icons", "rewards", "mascots", "items", "packs", "investments", "boosters");

internal sealed class ArtShopScene() : PictureSheet(6, "homes", "rides", "attire", "decor", "offers");

internal sealed class ArtPortraitsScene() : PictureSheet(8, "portraits", "hosts", "hands");

internal sealed class ArtStoriesScene() : PictureSheet(7, "stories", "scenes", "adverts");

internal sealed class ArtRoomsScene() : PictureSheet(7, "rooms");
