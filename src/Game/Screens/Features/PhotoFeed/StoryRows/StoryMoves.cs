namespace Game.Screens.Features.PhotoFeed.StoryRows;

/// <summary>Animations shared by the rows of a story. They run in unscaled time.</summary>
internal static class StoryMoves
{
    public const float Seconds = 0.5f;
    public const float OffScreen = 1100;

    /// <summary>Moves a row from beyond the right edge of the screen to its place in the layout.</summary>
    public static Tween SlideIn(this GameObject row)
    {
        row.Position = new Vector2(OffScreen, 0);
        return row.MoveTo(Vector2.Zero, Seconds).Eased(Ease.OutCubic).Unscaled();
    }

    public static Tween PopUp(this GameObject portrait)
    {
        portrait.Scale = Vector2.Zero;
        return portrait.ScaleTo(1, Seconds).Eased(Ease.OutBack).Unscaled();
    }
}
