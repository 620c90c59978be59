namespace Game.Ui.Controls.Bars;

/// <summary>A bar that glides to each new progress, and may change its colours when it is exactly full.</summary>
public sealed class ProgressBarForSlicedSprite(Gradient? inProgress = null, float height = Bar.Normal) : Bar(inProgress, height)
{
    private const float GlideSeconds = 0.1f;

    private Gradient? _inProgress;

    public Gradient? Finished { get; init; }

    /// <summary>Every value shows at once: for a bar that is set in every frame.</summary>
    public bool NoTweening { get; init; }

    public float Progress01
    {
        get;
        set
        {
            field = value;
            AnimateTo(Mathf.Clamp01(value), NoTweening ? 0 : GlideSeconds);
            if (value == 1 && Finished is { } finished) (_inProgress, Fill) = (_inProgress ?? Fill, finished);
            else if (_inProgress is { } before) (_inProgress, Fill) = (null, before);
        }
    }
}
