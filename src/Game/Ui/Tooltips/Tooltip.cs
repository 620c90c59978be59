namespace Game.Ui.Tooltips;

/// <summary>A hint that fades in, stays for a few seconds and fades out. It does not block the pointer.</summary>
public sealed class Tooltip : Hint
{
    private const float FadeInSpeed = 5;
    private const float FadeOutSpeed = 2;

    private readonly Group _group = new() { Alpha = 0, BlocksPointer = false };
    private double _showTime = double.NegativeInfinity;

    public Tooltip(Words words = default, string? icon = null, TailSide tail = TailSide.Top) : base(words, icon, tail) => Enabled = false;

    public float ShowDuration { get; init; } = 3;

    public bool IsTimeToHide
    {
        get => Time.Elapsed - _showTime > ShowDuration;
        set => _showTime = value ? double.NegativeInfinity : Time.Elapsed;
    }

    // The rim and the shadow set the tooltip off from other paper below it, such as the task note.
    protected override Rim Edge => new(5, Palette.Ink);

    protected override Shadow Shadow => new(Palette.Ink.WithAlpha(0.85f), 3, 26);

    public void Show()
    {
        Enabled = true;
        IsTimeToHide = false;
    }

    public void Close() => IsTimeToHide = true;

    public void SetText(string text) => Label.Text = text;

    protected override GameObject Layout() => base.Layout().Add(_group);

    protected override void Update()
    {
        var target = IsTimeToHide ? 0 : 1;
        var speed = IsTimeToHide ? FadeOutSpeed : FadeInSpeed;
        _group.Alpha = LerpUtils.LerpBySpeed(_group.Alpha, target, speed, unscaledTime: true);
        if (IsTimeToHide && _group.Alpha == 0) Enabled = false;
    }
}
