namespace Game.Ui.Controls.Frames;

/// <summary>A title on a strip of tape that fits the text. Its place is the largest size that the text may have.</summary>
public sealed class TapeTitle : Graphic
{
    private const float Tilt = 2;

    private readonly TextStyle _style;
    private Vector2 _textSize;

    /// <param name="style"><see cref="Style.PopupTitle"/> by default.</param>
    public TapeTitle(Words words = default, TextStyle? style = null)
    {
        _style = style ?? Style.PopupTitle;
        Label = new Label(words, _style) { Name = "Title" };
    }

    public Label Label { get; }

    public string Text { get => Label.Text; set => Label.Text = value; }

    public Words Words { get => Label.Words; set => Label.Words = value; }

    /// <summary>Animates the title as if the tape was slapped on: it shrinks to its size and turns to its angle.</summary>
    public Tween Slap(float delay = 0)
    {
        var group = GameObject.GetOrAdd<Group>();
        Tween.KillAll(this);
        group.Alpha = 0;
        return Tween.Run(this, 0.15f, share =>
        {
            group.Alpha = 0.3f + share * 3;
            GameObject.Scale = new Vector2(float.Lerp(1.4f, 1, share));
            GameObject.Rotation = float.Lerp(10, Tilt, share);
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
