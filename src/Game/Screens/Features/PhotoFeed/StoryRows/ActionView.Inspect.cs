namespace Game.Screens.Features.PhotoFeed.StoryRows;

public sealed partial class ActionView
{
    public override void Inspect()
    {
        if ("Play disappear animation".DuvoLabel().Click().Nl()) PlayDisappearAnimation();
    }
}
