namespace Tarnwick.SpecialEffects;

/// <summary>
/// Switches a window's tabs, which are integers or an enum, behind a transition. Of several quick requests only the last is applied.
/// </summary>
public sealed class TabSwitchEffect
{
    private bool _firstFillDone;
    private bool _transitionInProgress;
    private int _latestRequestedValue;

    /// <summary>When null, <see cref="BlurTransitionSingleton"/> is used.</summary>
    public BlurTransitionSimple? BlurTransitionSimple { get; set; }

    /// <summary>The tab that was requested last.</summary>
    public T CurrentTab<T>() where T : struct, IConvertible =>
        (T)(typeof(T).IsEnum ? Enum.ToObject(typeof(T), _latestRequestedValue) : Convert.ChangeType(_latestRequestedValue, typeof(T)));

    public void SetTabAsync<T>(T targetTabEnum, Action<T>? finalizeChange) where T : struct, IConvertible
    {
        var current = CurrentTab<T>();
        SetTab(ref current, targetTabEnum, finalizeChange);
    }

    /// <summary>The first call applies its tab at once.</summary>
    public void SetTab<T>(ref T currentTabEnum, T targetTabEnum, Action<T>? finalizeChange) where T : struct, IConvertible
    {
        if (_firstFillDone && currentTabEnum.Equals(targetTabEnum)) return;

        currentTabEnum = targetTabEnum;
        _latestRequestedValue = targetTabEnum.ToInt32(null);
        if (_transitionInProgress) return;

        if (BlurTransitionSimple.IsMissing()) BlurTransitionSimple = Singleton.Get<BlurTransitionSingleton>();
        _transitionInProgress = true;
        if (_firstFillDone && !BlurTransitionSimple.IsMissing()) BlurTransitionSimple.Transition(Apply);
        else Apply();

        void Apply()
        {
            _firstFillDone = true;
            _transitionInProgress = false;
            finalizeChange?.Invoke(CurrentTab<T>());
        }
    }
}
