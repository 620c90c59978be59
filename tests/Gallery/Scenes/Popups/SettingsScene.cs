namespace Gallery.Scenes.Popups;

/// <summary>The three sections of the settings, with both links configured.</summary>
internal sealed class SettingsScene : MainScreenScene
{
    protected override TestSetup Setup => new()
    {
        Settings = { [Const.Links.PrivacyPolicy] = "https://example.org/privacy", [Const.Links.TermsOfUse] = "https://example.org/terms" },
        Services = services => services.Use<IStoreGamesManager>(new EditorStoreGamesManager()),
    };

    protected override IEnumerable<Step> Steps =>
    [
        new("languages", () => Game.Tap("Language")),
        new("sign in", () => Game.Tap("SignIn")),
        new("account", () => Game.Tap("Account")),
        new("reset", () => Game.Tap("Reset")),
    ];

    protected override void Build()
    {
        base.Build();
        Game.Player.Gender = Gender.female;
        Game.Get<IStoreGamesManager>().SignOut();
        Game.Open(ViewType.SettingWindowView).Tap("Music/Switch");
    }
}
