using Game.Screens.Features.PhotoFeed;
using Gallery.Scenes.MainMenu;

namespace Gallery.Scenes.PhotoFeed;

internal class StoryScene : MainScreenScene
{
    protected override TestSetup Setup => new() { Tables = { ["achievements"] = "[]" } };
    protected override IEnumerable<Step> Steps => [new("chosen", () => Game.Tap("Option"), 0.3), new("reply", () => { }, 3)];
    protected IEnumerable<StoryEventPrototype> Stories => Game.Get<ResourceService>().StoriesPrototype.Data.Values;

    protected override void Build()
    {
        base.Build();
        Player.Level.Value = 4;
        Open(Stories.First());
    }

    protected void Open(StoryEventPrototype story)
    {
        Money.Money.Set(1e6);
        Game.Open(new WoolbookStoryTypedView.Data(story));
    }
}

internal sealed class EveryStoryScene : StoryScene
{
    protected override IEnumerable<Step> Steps => Stories.Skip(1).Select(story => new Step(story.ID, () => Open(story), 0.5));
}
