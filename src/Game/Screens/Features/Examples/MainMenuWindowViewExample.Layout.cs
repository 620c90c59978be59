namespace Game.Screens.Features.Examples;

partial class MainMenuWindowViewExample
{
    private const float HalfWidth = 296;

    private readonly ActionButton _plusButton = new(ButtonType.Action, "Plus") { Name = "Plus" };
    private readonly ActionButton _clickClipButton = new(ButtonType.Navigation, "Click") { Name = "ClickClip", Width = HalfWidth };
    private readonly ActionButton _cancelClipButton = new(ButtonType.Navigation, "Cancel")
    {
        Name = "CancelClip",
        Width = HalfWidth,
        Feedback = { ClickSound = CommonSounds.CloseClick },
    };
    private readonly ActionButton _pianoButton = new(ButtonType.Navigation, "Piano") { Name = "Piano", Width = HalfWidth };
    private readonly ActionButton _jazzClipButton = new(ButtonType.Navigation, "Jazz") { Name = "Jazz", Width = HalfWidth };
    private readonly Label _scoreCellText = new(Style.Body) { Name = "ScoreCell" };
    private readonly Label _scoreStreamText = new(Style.Body) { Name = "ScoreStream" };
    private readonly Label _scoreEmptyStream = new(Style.Body) { Name = "ScoreEmptyStream" };
    private readonly Label _randomName = new(Style.Body) { Name = "RandomName" };
    private readonly Label _money = new(Style.Body) { Name = "Money" };
    private readonly Label _crystal = new(Style.Body) { Name = "Crystal" };
    private readonly AlertView _exampleScoreAlertView = new();

    protected override GameObject Layout()
    {
        _plusButton.GameObject.AddChild(_exampleScoreAlertView);
        return new PopupFrame("Example")
        {
            Children =
            [
                _scoreCellText, _scoreStreamText, _scoreEmptyStream, _randomName, _money, _crystal, _plusButton,
                Pair(_pianoButton, _jazzClipButton),
                Pair(_clickClipButton, _cancelClipButton),
                Pair(Unused("Start tutorial"), Unused("Example menu")),
            ],
        };
    }

    // Nothing is bound to them in this example.
    private static ActionButton Unused(string text) => new(ButtonType.Quiet, text) { Width = HalfWidth, Interactable = false };

    private static Row Pair(GameObject left, GameObject right) => new() { Gap = Space.M, Children = [left, right] };
}
