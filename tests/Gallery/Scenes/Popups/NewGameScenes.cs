namespace Gallery.Scenes.Popups;

/// <summary>The first screen of a new game.</summary>
internal sealed class SelectCharacterScene : Scene
{
    private TestGame _game = null!;

    protected override IEnumerable<Step> Steps =>
    [
        new("girl", () => _game.Tap("Girl/Select")),
        new("longest name", () =>
        {
            _game.Tap("Pencil");
            World.Type(new string('Щ', 20));
        }),
    ];

    protected override void Build() => (_game = StartGame(TestGame.Start)).Settle();
}

/// <summary>The company window, for the boy and for the girl.</summary>
internal sealed class CompanySelectScene : Scene
{
    private TestGame _game = null!;

    protected override IEnumerable<Step> Steps =>
    [
        new("girl", () =>
        {
            _game.Get<IPlayerService>().Gender = Gender.female;
            _game.Open(ViewType.CompanySelectWindowView);
        }),
    ];

    protected override void Build() => (_game = StartGame(TestGame.Playing)).Open(ViewType.CompanySelectWindowView);
}
