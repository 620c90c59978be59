namespace Game.Screens.Main.NewGame;

partial class SelectCharacterWindowView
{
    private const float Spread = 246;

    private readonly Candidate[] _candidates =
    [
        new(Gender.male) { Name = "Boy", Place = StartStage.Spot(-Spread) },
        new(Gender.female) { Name = "Girl", Place = StartStage.Spot(Spread) },
    ];

    private readonly TextField _nameInput = new(Style.PlayerName) { Name = "Name", SelectionColor = Palette.Tape.WithAlpha(0.5f) };
    private StartStage _stage = null!;
    private ActionButton _startButton = null!;

    protected override GameObject Layout() => _stage = new StartStage(Texts.UiStartTitle)
    {
        Children =
        [
            .. _candidates,
            new NameBadge(_nameInput),
            _startButton = StartStage.StartButton(),
        ],
    };
}
