namespace Game.Economy.Currencies;

/// <summary>A displayed number that counts towards <see cref="TargetValue"/>, but pauses while a delay token is active.</summary>
public sealed class AnimatedValue
{
    private const double MaxSecondsToAnimate = 2;
    private const double MinTick = 1;
    private const double MinValueChangeSpeed = 10;

    private readonly Gate.Frame _update = new();
    private readonly Gate.Frame _animation = new();
    private bool _initialSet;
    private double _currentValue;
    private double _valueChangeSpeed;

    public List<IDisposableToken> DelayTokens { get; } = [];

    /// <summary>Whether the number last moved upwards.</summary>
    public bool AnimationIsAdditive { get; private set; }

    /// <summary>The real value. The first one is displayed without an animation.</summary>
    public double TargetValue
    {
        get;
        set
        {
            field = value;
            if (_initialSet) _valueChangeSpeed = Math.Max(MinValueChangeSpeed, Math.Abs(value - _currentValue) / MaxSecondsToAnimate);
            else SetValue(value);
            _initialSet = true;
        }
    }

    public bool IsAnimatingThisFrame
    {
        get
        {
            Advance();
            return _animation.DoneThisFrame;
        }
    }

    public double UpdateAndGet()
    {
        Advance();
        return _currentValue;
    }

    public double GetWithoutUpdating() => _currentValue;

    /// <summary>Displays the value without an animation. <see cref="TargetValue"/> stays the same.</summary>
    public void SetValue(double value)
    {
        _currentValue = value;
        _update.DoneThisFrame = true;
        _animation.DoneThisFrame = true;
    }

    private void Advance()
    {
        if (!_initialSet || _update.DoneThisFrame || !DelayTokens.AllDisposed()) return;
        _update.DoneThisFrame = true;

        var distance = TargetValue - _currentValue;
        if (distance == 0) return;
        AnimationIsAdditive = distance > 0;
        _animation.DoneThisFrame = true;

        var step = Math.Max(_valueChangeSpeed, MinValueChangeSpeed) * Time.DeltaTime;
        _currentValue = Math.Abs(distance) < Math.Max(MinTick, step) ? TargetValue : _currentValue + Math.CopySign(step, distance);
    }
}
