namespace Gallery.Scenes.Popups;

/// <summary>The first screen of a new game.</summary>
internal sealed class SelectCharacterScene : Scene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("girl", () => Game.Tap("Girl/Select")),
        new("longest name", () =>
        {
            Game.Tap("Pencil");
            World.Type(new string('Щ', 20));
        }),
    ];

    protected override void Build() => StartGame(TestGame.Start).Settle();
}

/// <summary>The company window, for the boy and for the girl.</summary>
internal sealed class CompanySelectScene : Scene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("girl", () =>
        {
            Game.Player.Gender = Gender.female;
            Game.Open(ViewType.CompanySelectWindowView);
        }),
    ];

    protected override void Build() => StartGame(TestGame.Playing).Open(ViewType.CompanySelectWindowView);
}
