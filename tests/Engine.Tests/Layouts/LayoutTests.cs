namespace Engine.Tests.Layouts;

public sealed class LayoutTests : WorldTest
{
    [Fact]
    public void A_column_fits_its_active_children_and_follows_their_changes()
    {
        GameObject first = Item(height: 100), hidden = Item(height: 70), last = Item(200, 50);
        var column = new Column { Gap = 10, Padding = 20, Place = Place.TopLeft(0, 0, 400), Children = [first, hidden, last] };
        hidden.Active = false;
        Assert.Equal(200, Show(column).GameObject.Height);

        first.Height = 300;
        World.Step();
        Assert.Equal(new Rect(20, 1600, 360, 300), first.CanvasRect);
        Assert.Equal(new Rect(100, 1540, 200, 50), last.CanvasRect);
    }

    [Theory]
    [InlineData(1000, 300, 600)]
    [InlineData(300, 150, 50)]
    public void A_row_distributes_free_width_and_shrinks_children_without_a_fixed_width(float room, float contentWidth, float grownWidth)
    {
        var content = new Row { Children = [Item(300)] }.GameObject;
        var grown = new GameObject { Place = Place.Grow().AtLeast(width: 50) };
        Show(new Row { Place = Place.Centre(room, 80), Children = [Item(100), content, grown] });
        World.Step();
        Assert.Equal(contentWidth, content.Width);
        Assert.Equal(grownWidth, grown.Width);
    }

    [Fact]
    public void A_grid_wraps_and_an_items_position_is_an_offset_from_its_cell()
    {
        var third = Item(height: 40);
        Show(new Grid { Gap = 20, Place = Place.TopLeft(0, 0, 420), Children = [Item(height: 50), Item(height: 80), third] });
        third.Position = new Vector2(-60, 0);
        World.Step();
        Assert.Equal(new Rect(-60, 1780, 200, 40), third.CanvasRect);
    }

    [Theory]
    [InlineData(540, 1200, 2400, 0)]
    [InlineData(3840, 2160, 1920, 1312)]
    [InlineData(200, 200, 1928.57f, 44)]
    public void The_canvas_keeps_its_width_in_every_window(float width, float height, float canvasHeight, float left)
    {
        Screen.Resize(new Vector2(width, height));
        Assert.Equal(1080, Screen.CanvasSize.X);
        Assert.Equal(left, Screen.Viewport.Left);
        Assert.Equal(canvasHeight, Screen.CanvasSize.Y, 0.01f);
    }

    private static GameObject Item(float? width = null, float? height = null) => new() { Place = Place.Sized(width, height) };
}
