namespace Game.Ui.Rigs;

/// <summary>Plays the clips of the puppet on its object: a start clip, random idle clips, actions on request, and an end clip.</summary>
public sealed partial class RigLoopsAnimations : Component
{
    private TrackEntry? _currentTrackEntry;
    private State _state;

    private enum State { Unset, Starting, Idle, Exiting, Hiddent }

    public string? Start { get; init; }

    public string? End { get; init; }

    public AnimationsGroup Loops { get; init; } = new();

    public AnimationsGroup Actions { get; init; } = new();

    public Dictionary<string, AnimationsGroup> ActionsKeyed { get; init; } = [];

    public void PlayStartAnimations()
    {
        if (Start is null) PlayIdleLoops();
        else Play(Start, State.Starting);
    }

    /// <summary>Plays the end clip and then deactivates the object.</summary>
    public void PlayEndAnimations() => Play(End, State.Exiting);

    public void PlayAction() => Play(Actions.GetRandom(), _state);

    public void PlayAction(string key)
    {
        if (ActionsKeyed.TryGetValue(key, out var group)) Play(group.GetRandom(), _state);
    }

    protected override void Update()
    {
        if (_state == State.Unset) PlayStartAnimations();
        else if (_currentTrackEntry is { IsDone: false }) return;
        else if (_state is State.Starting or State.Idle) PlayIdleLoops();
        else if (_state == State.Exiting)
        {
            _state = State.Hiddent;
            Active = false;
        }
    }

    private void PlayIdleLoops() => Play(Loops.GetRandom(), State.Idle);

    private void Play(string? clip, State state)
    {
        _state = state;
        Active = true;
        if (clip is not null && GameObject.IsActiveInHierarchy) _currentTrackEntry = GameObject.Get<Puppet>()?.Play(clip);
    }
}

/// <summary>Picks a random clip, never the same one twice in a row.</summary>
public sealed partial class AnimationsGroup(params List<string> clips)
{
    private int _previousAnimation = -1;

    public int GetCount() => clips.Count;

    public string? GetRandom() => clips.GetRandom(ref _previousAnimation);
}
