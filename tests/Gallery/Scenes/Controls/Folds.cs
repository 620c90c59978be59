namespace Gallery.Scenes.Controls;

internal static class Folds
{
    /// <summary>A header and the rows that a click on it shows or hides.</summary>
    public static Column Of(FoldoutHeader header, params GameObject[] rows)
    {
        var ground = new Column { Components = [new ListGround(Corners.Bottom(Radius.Row))], Children = rows };
        var list = new AccordionFoldout { IsVisible = header.IsOpen, Children = [ground] };
        header.Clicked.Add(() =>
        {
            header.IsOpen = !header.IsOpen;
            list.IsVisible = header.IsOpen;
        });
        return new Column { Children = [header, list] };
    }
}
