namespace Game.Ui.Loading;

/// <summary>Covers the screen while the game starts, and is destroyed afterwards. It does not belong to the window stack.</summary>
public sealed partial class LoadingWindowView : Component
{
    // A quick machine has finished by then, and a picture that flashes up would only disturb.
    private const float SecondsUntilScene = 0.25f;

    private const float FillSeconds = 1;
    private const float FadeSeconds = 0.5f;
    private const float MaxSecondsUntilFade = 1;

    // A service may take several frames to load, and waiting between them would lengthen a quick start.
    private const int FrameRate = 240;

    private readonly int _usualFrameRate = Time.TargetFrameRate;
    private Tween? _appearing;
    private Tween? _filling;
    private float _targetProgress;

    /// <summary>Null once it has been destroyed.</summary>
    public static LoadingWindowView? Shown => World.Current.Canvas.GetInChildren<LoadingWindowView>();

    public float Progress => _bar.Progress;

    protected override void OnCreated()
    {
        Time.TargetFrameRate = FrameRate;
        _appearing = Tween.After(this, SecondsUntilScene, ShowScene);
    }

    // Drawing the screen behind this window prepares its pictures.
    protected override void Update() => Screen.RequestDraw();

    protected override void OnDestroyed() => Time.TargetFrameRate = _usualFrameRate;

    public void Fill(LoadingInfo info)
    {
        _progressInfo.Text = info.ProgressInfo;
        if (info.Progress != _targetProgress) FillTo(info.Progress, FillSeconds);
    }

    /// <summary>Completes when the window has faded out.</summary>
    /// <param name="isReady">Whether the screen behind it can be shown. It is asked after each frame, for a second at most.</param>
    public async Task Hide(Func<bool>? isReady = null)
    {
        _appearing?.Kill();
        FillTo(1, FadeSeconds / 2);
        var latest = Time.RealTime + MaxSecondsUntilFade;
        do await Wait.EndOfFrame;
        while (isReady?.Invoke() == false && Time.RealTime < latest);

        // As soon as the game is visible, it can be tapped.
        _group.BlocksPointer = false;
        await Tween.To(this, () => _group.Alpha, alpha => _group.Alpha = alpha, 0, FadeSeconds).Eased(Ease.OutQuint).AsTask();
        GameObject.Destroy();
    }

    private void ShowScene()
    {
        Time.TargetFrameRate = _usualFrameRate;
        GameObject.AddChild(Scene());
    }

    private void FillTo(float progress, float seconds)
    {
        _targetProgress = progress;
        _filling?.Kill();
        _filling = Tween.To(this, () => _bar.Progress, value => _bar.Progress = value, progress, seconds);
    }
}
