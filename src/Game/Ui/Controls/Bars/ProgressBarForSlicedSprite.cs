namespace Game.Ui.Controls.Bars;

/// <summary>A bar that animates to each new value. When it is exactly full, it has the colours of <see cref="Finished"/>, if set.</summary>
public sealed partial class ProgressBarForSlicedSprite(Gradient? inProgress = null, float height = Bar.Normal) : Bar(inProgress, height)
{
    private const float GlideSeconds = 0.1f;

    private Gradient? _inProgress;

    public Gradient? Finished { get; init; }

    /// <summary>Shows each value without an animation, for a bar that is set in every frame.</summary>
    public bool NoTweening { get; init; }

    public float Progress01
    {
        get;
        set
        {
            field = value;
            AnimateTo(Mathf.Clamp01(value), NoTweening ? 0 : GlideSeconds);
            if (value == 1 && Finished is { } finished)
            {
                _inProgress ??= Fill;
                Fill = finished;
            }
            else if (_inProgress is { } inProgress)
            {
                Fill = inProgress;
                _inProgress = null;
            }
        }
    }
}
