namespace Game.Screens.Features.TimeSkip;

/// <summary>One kind of time skip: its length, and its price or the time until it is available again.</summary>
public sealed class TimeSkipButton(ButtonType kind, string picture) : KeyButton(kind, corner: 40, lip: 14)
{
    private const int LongestWordInLine = 4;

    private static readonly TextStyle CaptionStyle = Style.Heading;

    private readonly Icon _picture = new(picture, 176) { Place = Place.TopCentre(20, 176, 176) };
    private readonly Label _skipText = new(CaptionStyle) { Name = "Span", Place = Place.Top(196, 116, sides: 20) };
    private readonly Label _price = new(Style.Value.OneLine.Tabular) { Name = "Price", Place = Place.Inset(left: 20, right: 20) };
    private readonly Box _well = new(Palette.Ink, Radius.Row) { Place = Place.Bottom(20, 80, sides: 20) };
    private readonly Icon _skipCheckMark = new("success", 92) { Place = Place.TopRight(-22, -22, 92, 92) };

    /// <param name="timeLeft">Time until the skip is available again; null if it is available.</param>
    public void Show(TimeSpan span, string price, TimeSpan? timeLeft)
    {
        var canSkip = timeLeft is null;
        Interactable = canSkip;
        var word = Texts.UiFastforwardButton.Text;
        var clock = Const.RichSprites.Time;
        var length = canSkip ? span.ToOxaString().Colored(Palette.Best) : span.ToOxaString();
        _skipText.Text = $"{word}{(word.Length > LongestWordInLine ? '\n' : ' ')}{clock} {length}";
        _skipText.Style = canSkip ? CaptionStyle : Style.Disabled(CaptionStyle);
        _skipText.SpriteMaterial = canSkip ? null : Looks.SwitchedOff;
        _picture.Material = _skipText.SpriteMaterial;
        _price.Text = timeLeft is { } wait ? $"{clock} {wait.ToOxaString()}" : price;
        _well.Fill = canSkip ? Color.Lerp(KeyColors.Of(Kind).Lip, Palette.Ink, 0.12f) : Palette.DisabledWell;
        _skipCheckMark.Active = !canSkip;
    }

    protected override GameObject Layout()
    {
        var glow = new Box(Palette.White.WithAlpha(0.4f), Corners.Round) { Place = Place.TopCentre(27, 170, 170), Softness = 90 };
        _well.GameObject.AddChild(_price);
        Face.AddChild(new GameObject("Nap") { Children = [glow, _picture, _skipText, _well, _skipCheckMark] });
        return new(nameof(TimeSkipButton)) { Place = Place.Centre(380, 440) };
    }
}
