/*
 * Opens stories from the game's table on top of the main screen: StoryScene plays the first
 * through a choice and its reply, and EveryStoryScene derives from it to show the rest.
 */
using Game.Screens.Features.PhotoFeed;

namespace Gallery.Scenes.PhotoFeed;

internal class StoryScene : MainScreenScene
{
    protected override TestSetup Setup => TestSetup.WithoutAchievements();
    protected override IEnumerable<Step> Steps => [new("chosen", () => Game.Tap("Option"), 0.3), new("reply", () => { }, 3)];
    protected IEnumerable<StoryEventPrototype> Stories => Game.Tables.StoriesPrototype.Data.Values;

    protected override void Build()
    {
        base.Build();
        Player.Level.Set(4);
        Open(Stories.First());
    }

    protected void Open(StoryEventPrototype story)
    {
        // Refilled for each story, so all of them open with the same money.
        Game.Money.Set(1e6);
        Game.Open(new WoolbookStoryTypedView.Data(story));
    }
}

internal sealed class EveryStoryScene : StoryScene
{
    protected override IEnumerable<Step> Steps => Stories.Skip(1).Select(story => new Step(story.ID, () => Open(story), 0.5));
}
