namespace Engine.Tweens;

/// <summary>
/// An animated change. It starts by itself, reads the start value after its delay, and is killed when its owner is destroyed.
/// </summary>
public sealed class Tween : IWaitable, IDisposable
{
    public const int Endless = -1;

    private readonly IDestroyable? _owner;
    private readonly float _seconds;
    private readonly Func<Action<float>> _begin;
    private Action<float>? _apply;
    private Action? _updated, _completed, _killed;
    private Ease _ease = Ease.OutQuad;
    private double _elapsed;
    private int _loops = 1;
    private bool _backAndForth, _isUnscaled;

    private Tween(IDestroyable? owner, float seconds, Func<Action<float>> begin)
    {
        _owner = owner;
        _seconds = seconds;
        _begin = begin;
        World.Current.Tweens.Add(this);
    }

    /// <summary>Completed or killed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Calls <paramref name="apply"/> with the eased progress, from 0 to 1.</summary>
    public static Tween Run(IDestroyable? owner, float seconds, Action<float> apply) => new(owner, seconds, () => apply);

    // A delay, not a length, because the window draws every frame while a tween runs.
    public static Tween After(IDestroyable? owner, float seconds, Action action) =>
        Run(owner, 0, static _ => { }).Delayed(seconds).OnComplete(action);

    public static Tween To(IDestroyable? owner, Func<float> get, Action<float> set, float target, float seconds) =>
        To(owner, get, set, target, seconds, float.Lerp);

    public static Tween To(IDestroyable? owner, Func<Vector2> get, Action<Vector2> set, Vector2 target, float seconds) =>
        To(owner, get, set, target, seconds, Vector2.Lerp);

    /// <summary>Kills all tweens of this owner, without completing them.</summary>
    public static void KillAll(IDestroyable owner) => World.Current.Tweens.KillAll(owner);

    public Tween Delayed(float seconds)
    {
        _elapsed = -seconds;
        return this;
    }

    /// <summary>The default is <see cref="Ease.OutQuad"/>.</summary>
    public Tween Eased(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>With <paramref name="backAndForth"/>, the way there and the way back count as one loop each.</summary>
    public Tween Looped(int loops = Endless, bool backAndForth = true)
    {
        _loops = loops;
        _backAndForth = backAndForth;
        return this;
    }

    public Tween Unscaled()
    {
        _isUnscaled = true;
        return this;
    }

    public Tween OnUpdate(Action action)
    {
        _updated += action;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        _completed += action;
        return this;
    }

    /// <summary>Called whenever the tween ends, also after it has completed.</summary>
    public Tween OnKill(Action action)
    {
        _killed += action;
        return this;
    }

    /// <summary>Ends the tween and keeps the current value.</summary>
    public void Kill() => Finish(null);

    /// <summary>Sets the final value and ends the tween.</summary>
    public void Complete()
    {
        if (!IsDone && Show(_backAndForth && _loops % 2 == 0 ? 0 : 1)) Finish(_completed);
    }

    void IDisposable.Dispose() => Kill();

    internal bool BelongsTo(IDestroyable owner) => _owner == owner;

    internal void Step(FrameTime time)
    {
        if (_owner is { IsDestroyed: true }) Kill();
        _elapsed += _isUnscaled ? time.UnscaledDelta : time.Delta;
        if (IsDone || _elapsed < -Time.RoundingError) return;
        if (_loops != Endless) Screen.RequestDraw();
        var loops = Math.Max(0, _elapsed) / _seconds;
        if (!(_seconds > 0) || (_loops != Endless && loops >= _loops - Time.RoundingError)) Complete();
        else Show((float)(_backAndForth ? 1 - Math.Abs(loops % 2 - 1) : loops % 1));
    }

    private static Tween To<T>(IDestroyable? owner, Func<T> get, Action<T> set, T target, float seconds, Func<T, T, float, T> lerp) =>
        new(owner, seconds, () =>
        {
            var start = get();
            return share => set(share == 1 ? target : lerp(start, target, share));
        });

    private bool Show(float share)
    {
        var isShown = Log.Guard((tween: this, share), static step => step.tween.Apply(step.share), _owner);
        if (!isShown) Kill();
        return isShown;
    }

    private void Apply(float share)
    {
        _apply ??= _begin();
        _apply(_ease.At(share));
        _updated?.Invoke();
    }

    private void Finish(Action? completed)
    {
        if (IsDone) return;
        IsDone = true;
        Log.Guard(completed, _owner);
        Log.Guard(_killed, _owner);
    }
}
