namespace Game.Ui.Currency;

/// <summary>A shown number that runs towards its real value, and stands still while a delay token holds it.</summary>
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

    /// <summary>The latest change went upwards.</summary>
    public bool AnimationIsAdditive { get; private set; }

    /// <summary>The real value. The first one is shown at once.</summary>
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

    /// <summary>Shows the value at once; the target stays.</summary>
    public void SetValue(double value)
    {
        _currentValue = value;
        _update.DoneThisFrame = _animation.DoneThisFrame = true;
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
