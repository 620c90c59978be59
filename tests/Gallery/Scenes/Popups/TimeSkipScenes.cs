using Game.Screens.Features.TimeSkip;

namespace Gallery.Scenes.Popups;

internal sealed class TimeSkipScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("offer, free and used up", () =>
        {
            var skips = Game.TimeSkips;
            while (skips.CanSkipTime(TimeSkipType.Cryptal)) skips.Skip(TimeSkipType.Cryptal, TimeSpan.FromSeconds(1));
            Game.Events.Invoke(GameEventType.setDocAdForFree);
            Game.Open(new BackToTheFuturePopupView.Data());
        }),
        new("time flies", () => Game.Tap("SkipForVideo"), 1.5),
    ];

    protected override void Build()
    {
        base.Build();
        Game.Open(new BackToTheFuturePopupView.Data { InitiatedByPlayerInput = true });
    }
}

internal sealed class TimeSkipButtonScene : MainScreenScene
{
    protected override TestSetup Setup => new()
    {
        Tables = { ["achievements"] = "[]", ["stories"] = "[]" },
        Settings = { [Const.Settings.TimeSkip.JobIdRequired] = 1, [Const.Settings.TimeSkip.AutoShowConditions.AdChargesAbove] = 99 },
    };

    protected override IEnumerable<Step> Steps => [new("used up", UseAllSkips, 1.5)];

    protected override void Build()
    {
        base.Build();
        Advance(job: 1, attire: 0, ride: 0, house: 0, coins: 120);
    }

    private void UseAllSkips()
    {
        var skips = Game.TimeSkips;
        foreach (var way in (TimeSkipType[])[TimeSkipType.Ad, TimeSkipType.Cryptal])
        {
            while (skips.CanSkipTime(way)) skips.Skip(way, TimeSpan.FromSeconds(1));
        }
    }
}

internal sealed class VideosLeftScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("full", () => Game.Tap("Videos")),
        new("one used", () => ReopenWith(4)),
        new("none", () => ReopenWith(0)),
        new("refilled", () => Game.Tap("Refill")),
        new("counter", () => Game.Escape()),
    ];

    private void ReopenWith(int videos)
    {
        Game.UseVideosUp(leaving: videos);
        Game.Crystals.Set(25);
        Game.Escape().Settle().Tap("Videos");
    }
}
