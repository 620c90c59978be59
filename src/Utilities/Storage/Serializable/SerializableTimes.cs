namespace Tarnwick.Utils;

/// <summary>A point in time that <see cref="PlainJson"/> can store. It does not keep whether the time is local or universal.</summary>
public sealed class SerializableDateTime
{
    // The names of the fields are the names in the stored text.
    [Stored] private bool _isSet;
    [Stored] private long _ticks;

    public bool IsSet => _isSet;

    /// <summary>Reading it while unset logs an error and gives the present time.</summary>
    public DateTime Value
    {
        get
        {
            if (_isSet) return new DateTime(_ticks);

            Log.Error("Trying to get invalid Date Time");
            return Clock.Now;
        }
        set
        {
            _isSet = true;
            _ticks = value.Ticks;
        }
    }

    public static implicit operator DateTime(SerializableDateTime time) => time.Value;

    public static implicit operator SerializableDateTime(DateTime time) => new() { Value = time };
}

/// <summary>A span of time that <see cref="PlainJson"/> can store.</summary>
public struct SerializableTimeSpan
{
    [Stored] private long _ticks;

    public TimeSpan Value { readonly get => new(_ticks); set => _ticks = value.Ticks; }

    public static implicit operator TimeSpan(SerializableTimeSpan span) => span.Value;

    public static implicit operator SerializableTimeSpan(TimeSpan span) => new() { Value = span };

    public static SerializableTimeSpan operator +(SerializableTimeSpan value, TimeSpan span) => value.Value + span;

    public static SerializableTimeSpan operator -(SerializableTimeSpan value, TimeSpan span) => value.Value - span;
}

/// <summary>A stored countdown on the device's clock, which runs on while the program does not.</summary>
public sealed partial class SerializableTimeInterval
{
    // The names of the fields are the names in the stored text.
    [Stored] private bool _isStarted;
    [Stored] private SerializableDateTime _startTime = new();
    [Stored] private double _durationInsSeconds;

    /// <summary>The state of the countdown.</summary>
    public enum State { NeverStarted, InProgress, Done }

    /// <summary>Read back in whole milliseconds.</summary>
    public TimeSpan Duration
    {
        get => TimeSpan.FromMilliseconds(Math.Round(_durationInsSeconds * 1000, MidpointRounding.AwayFromZero));
        set => _durationInsSeconds = value.TotalSeconds;
    }

    public TimeSpan TimePassed => Clock.Now - _startTime.Value;

    /// <summary>From 0 to 1.</summary>
    public float FractionPassed
    {
        get
        {
            if (!_isStarted) return 0;
            return _durationInsSeconds <= 0 ? 1 : Mathf.Clamp01((float)(TimePassed.TotalSeconds / _durationInsSeconds));
        }
    }

    public void Start(TimeSpan duration)
    {
        _isStarted = true;
        _startTime.Value = Clock.Now;
        Duration = duration;
    }

    public State GetState()
    {
        if (!_isStarted) return State.NeverStarted;
        return TimePassed >= Duration ? State.Done : State.InProgress;
    }

    public void SkipSeconds(double seconds) => Skip(TimeSpan.FromSeconds(seconds));

    /// <summary>Advances the countdown by that time.</summary>
    public void Skip(TimeSpan time) => _startTime.Value -= time;
}

/// <summary>The stored path of a scene.</summary>
public sealed class SerializableSceneReference
{
    public string? ScenePath;

    public override string? ToString() => ScenePath;
}
