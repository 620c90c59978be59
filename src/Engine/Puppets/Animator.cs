namespace Engine.Puppets;

/// <summary>A state of an <see cref="Animator"/>. <paramref name="Show"/> draws it at a share of its length, from 0 to 1.</summary>
public sealed record AnimatorState(string Name, float Seconds, Action<float> Show)
{
    /// <summary>When the state applies; a state with neither this nor a trigger always does.</summary>
    public Func<Animator, bool>? When { get; init; }

    /// <summary>The trigger that plays the state once, over whatever else applies.</summary>
    public string? Trigger { get; init; }

    public bool Loops { get; init; }
}

/// <summary>Plays the first of its states that applies, as told by named bools, numbers and triggers.</summary>
public sealed class Animator(params AnimatorState[] states) : Component
{
    private readonly Dictionary<string, int> _values = [];
    private readonly Dictionary<string, float> _floats = [];
    private AnimatorState? _triggered;
    private float _elapsed;

    public float Speed { get; set; } = 1;

    public AnimatorState? State { get; private set; }

    private bool IsFinished => State is { Loops: false } && _elapsed >= State.Seconds;

    public bool GetBool(string name) => GetInteger(name) != 0;

    public int GetInteger(string name) => _values.GetValueOrDefault(name);

    public void SetBool(string name, bool value) => SetInteger(name, value ? 1 : 0);

    public void SetInteger(string name, int value) => _values[name] = value;

    public float GetFloat(string name) => _floats.GetValueOrDefault(name);

    public void SetFloat(string name, float value) => _floats[name] = value;

    public void SetTrigger(string name) => _triggered = Array.Find(states, state => state.Trigger == name) ?? _triggered;

    /// <summary>Takes back a trigger that has not started its state yet.</summary>
    public void ResetTrigger(string name)
    {
        if (_triggered?.Trigger == name) _triggered = null;
    }

    protected internal override void Update()
    {
        var next = _triggered ?? (State?.Trigger is not null && !IsFinished ? State : FirstThatApplies());
        if (_triggered is not null || !ReferenceEquals(next, State)) (State, _elapsed, _triggered) = (next, 0, null);
        else if (IsFinished) return;
        if (State is null) return;
        _elapsed += Time.DeltaTime * Speed;
        if (State.Loops) _elapsed %= State.Seconds;
        State.Show(_elapsed < State.Seconds ? _elapsed / State.Seconds : 1);
    }

    private AnimatorState? FirstThatApplies()
    {
        foreach (var state in states)
        {
            if (state.Trigger is null && (state.When?.Invoke(this) ?? true)) return state;
        }

        return null;
    }
}
