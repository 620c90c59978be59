namespace Game.Ui.Controls.Frames;

/// <summary>A title on a strip of tape that is as long as the words. Its place is the room that the words may take.</summary>
public sealed class TapeTitle : Graphic
{
    private const float Tilt = 2;

    private readonly TextStyle _style;
    private Vector2 _textSize;

    /// <param name="style">That of a popup's title when left out.</param>
    public TapeTitle(Words words = default, TextStyle? style = null)
    {
        _style = style ?? Style.PopupTitle;
        Label = new Label(words, _style) { Name = "Title" };
    }

    public Label Label { get; }

    public string Text { get => Label.Text; set => Label.Text = value; }

    public Words Words { get => Label.Words; set => Label.Words = value; }

    /// <summary>Comes down onto its place from above, turning as it lands.</summary>
    public Tween Slap(float delay = 0)
    {
        var group = GameObject.GetOrAdd<Group>();
        Tween.KillAll(this);
        group.Alpha = 0;
        return Tween.Run(this, 0.15f, share =>
        {
            group.Alpha = 0.3f + share * 3;
            (GameObject.Scale, GameObject.Rotation) = (new Vector2(float.Lerp(1.4f, 1, share)), float.Lerp(10, Tilt, share));
        }).Eased(Ease.InCubic).Delayed(delay).Unscaled();
    }

    protected override GameObject Layout() =>
        new("Tape") { Place = Place.Sized(height: _style.Size * 1.62f), Rotation = Tilt, Children = [Label] };

    protected override void LateUpdate() => Change(ref _textSize, Label.Text.Length == 0 ? default : Label.TextSize);

    protected override void Build(Mesh mesh, Rect rect)
    {
        if (Label.Text.Length == 0) return;
        var height = Label.LineCount > 1 ? _style.Size * Label.FittedScale * 2.75f : _style.Size * 1.62f;
        var size = new Vector2(Label.TextSize.X + _style.Size * 1.9f, height);
        mesh.AddBox(Rect.Around(rect.Centre - new Vector2(0, 8), size - new Vector2(8, 0)), Palette.TapeDark.WithAlpha(0.45f), 2);
        mesh.AddTape(rect.Centre, size, opacity: 1);
    }
}
