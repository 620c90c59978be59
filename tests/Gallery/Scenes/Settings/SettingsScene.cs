using Gallery.Scenes.MainMenu;

namespace Gallery.Scenes.Settings;

/// <summary>The three sections of the settings, with both links configured.</summary>
internal sealed class SettingsScene : MainScreenScene
{
    protected override TestSetup Setup => new()
    {
        Settings = { [Const.Links.PrivacyPolicy] = "https://example.org/privacy", [Const.Links.TermsOfUse] = "https://example.org/terms" },
    };

    protected override IEnumerable<Step> Steps =>
    [
        new("languages", () => Game.Tap("Language")),
        new("account", () => Game.Tap("Account")),
        new("signed out", () =>
        {
            Game.Tap("Quiet");
            Game.Get<IStoreGamesManager>().SignOut();
            Game.Open(ViewType.SettingWindowView);
        }),
    ];

    protected override void Build()
    {
        base.Build();
        Game.Open(ViewType.SettingWindowView).Tap("Music/Switch");
    }
}
