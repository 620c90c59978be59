namespace Game.Ui.Tooltips;

/// <summary>The answer to a tap, with a lock against the next: words that float up and fade, or a hint that stays to be read.</summary>
public class ToolTipAnimation : GameBehaviour
{
    private const float LockSeconds = 0.5f;
    private const float FloatSeconds = 0.7f;
    private const float FloatHeight = 90;

    private readonly Label _label;
    private readonly Tooltip? _hint;
    private Tween? _flight;

    /// <summary>Words in that style, which start in the middle of this component's place.</summary>
    public ToolTipAnimation(TextStyle style) =>
        _label = new Label(style with { Fit = TextFit.Overflow }) { Name = "Message", Place = Place.Fit.Floating(), Active = false };

    /// <summary>The hint is placed inside this component's place.</summary>
    public ToolTipAnimation(Tooltip hint) => (_hint, _label) = (hint, hint.Label);

    public virtual string Text { set => _label.Text = value; }

    public virtual bool CanClick { get; set; } = true;

    /// <param name="canPlayAgain">The lock ends by itself after half a second.</param>
    public virtual void Play(bool canPlayAgain)
    {
        CanClick = false;
        if (_hint is null) FloatUp();
        else _hint.Show();

        // A tween, unlike a routine, also ends while the object is hidden, so that no button stays locked.
        if (canPlayAgain) Tween.After(this, LockSeconds, () => CanClick = true);
    }

    public void PlayMessage(string text)
    {
        Text = text;
        Play(canPlayAgain: true);
    }

    protected override void OnAttached() => GameObject.AddChild<Graphic>(_hint ?? (Graphic)_label);

    private void FloatUp()
    {
        _flight?.Kill();
        _label.Active = true;
        _flight = Tween.Run(this, FloatSeconds, share =>
        {
            _label.GameObject.Position = new Vector2(0, FloatHeight * Ease.OutCubic.At(share));
            _label.Alpha = Mathf.Clamp01(3 * (1 - share));
        }).Eased(Ease.Linear).OnComplete(() => _label.Active = false);
    }
}
