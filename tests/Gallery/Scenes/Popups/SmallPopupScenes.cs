using Game.Screens.Main.Popups;

namespace Gallery.Scenes.Popups;

/// <summary>The popups for too few coins, crystals or too little knowledge.</summary>
internal sealed class NotEnoughScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("never", () => Game.Open(new NotEnoughCurrencyWindowView.Data(CurrencyType.Money, 1e15))),
        new("crystals", () => Game.Open(new NotEnoughCurrencyWindowView.Data(CurrencyType.Premium, 100))),
        new("knowledge", () => Game.Escape().Open(ViewType.NotEnoughKnowladge)),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 1, attire: 1, ride: 0, house: 0, coins: 1280);
        Game.Open(new NotEnoughCurrencyWindowView.Data(CurrencyType.Money, 12_000));
    }
}

/// <summary>The popups for leaving the game, for a warning and for a rating.</summary>
internal sealed class SmallPopupsScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("warning", () => Game.Escape().Open(new WarningWindowView.Data
        {
            Header = Texts.UiErrorSaveTitle.Text, Text = Texts.UiErrorSaveBody.Text,
        })),
        new("no store", () => Game.Escape().Open(new AlertWindowData(Texts.UiErrorStore.Text))),
        new("rate", () => Game.Escape().Open(new RateWindowView.Data())),
    ];

    protected override void Build()
    {
        base.Build();
        Game.Settle().Escape();
    }
}
