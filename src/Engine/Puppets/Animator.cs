namespace Engine.Puppets;

/// <summary>A state of an <see cref="Animator"/>. <paramref name="Show"/> is called with the progress, from 0 to 1.</summary>
public sealed record AnimatorState(string Name, float Seconds, Action<float> Show)
{
    /// <summary>Whether the state applies. A state with neither this nor a trigger always applies.</summary>
    public Func<Animator, bool>? When { get; init; }

    /// <summary>The trigger that plays the state once, in place of the states that apply.</summary>
    public string? Trigger { get; init; }

    public bool Loops { get; init; }
}

/// <summary>A state machine: plays the first of its states that applies, depending on named bools, numbers and triggers.</summary>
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

    /// <summary>Cancels a trigger that has not started its state yet.</summary>
    public void ResetTrigger(string name)
    {
        if (_triggered?.Trigger == name) _triggered = null;
    }

    protected internal override void Update()
    {
        var isTriggerPlaying = State?.Trigger is not null && !IsFinished;
        var next = _triggered ?? (isTriggerPlaying ? State : FirstThatApplies());
        if (_triggered is not null || !ReferenceEquals(next, State))
        {
            State = next;
            _elapsed = 0;
            _triggered = null;
        }
        else if (IsFinished)
        {
            return;
        }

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
