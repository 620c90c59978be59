namespace Game.Ui.Loading;

/// <summary>Covers everything while the game starts, and removes itself afterwards. It is no part of the window stack.</summary>
public sealed partial class LoadingWindowView : Component
{
    private const float FillSeconds = 1;
    private const float FadeSeconds = 0.5f;

    private Tween? _filling;
    private float _targetProgress;

    /// <summary>Null once it has gone.</summary>
    public static LoadingWindowView? Shown => World.Current.Canvas.GetInChildren<LoadingWindowView>();

    public float Progress => _bar.Progress;

    public void Fill(LoadingInfo info)
    {
        _progressInfo.Text = info.ProgressInfo;
        if (info.Progress != _targetProgress) FillTo(info.Progress, FillSeconds);
    }

    /// <summary>Ends when the window has faded away.</summary>
    public Task Hide()
    {
        FillTo(1, FadeSeconds / 2);
        return Tween.To(this, () => _group.Alpha, SetAlpha, 0, FadeSeconds).Eased(Ease.OutCubic).OnComplete(GameObject.Destroy).AsTask();
    }

    // What the player can see may be tapped.
    private void SetAlpha(float alpha) => (_group.Alpha, _group.BlocksPointer) = (alpha, alpha > 0.5f);

    private void FillTo(float progress, float seconds)
    {
        _filling?.Kill();
        _filling = Tween.To(this, () => _bar.Progress, value => _bar.Progress = value, _targetProgress = progress, seconds);
    }
}
