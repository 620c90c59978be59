namespace Tarnwick.Lerp;

/// <summary>Owns values that move together: first all say how far they may go, then all go the same share of their way.</summary>
public interface ILinkedLerping
{
    void Portion(LerpData ld);

    void Lerp(LerpData ld, bool canSkipLerp);
}

/// <summary>The share of the remaining way that a group of values covers in this frame: that of its slowest member.</summary>
public sealed class LerpData(bool unscaledTime) : IGotName, IGotCount
{
    private float _linkedPortion = 1;
    private int _resets;
    private ILinkedLerping? _dominant;

    public bool UnscaledTime { get; } = unscaledTime;

    /// <summary>The display name of the value that last lowered the portion.</summary>
    public string NameForInspector
    {
        get => _dominant?.GetNameForInspector() ?? field;
        set => (field, _dominant) = (value, null);
    } = "None";

    /// <summary>Writing can only lower it; 0 makes the group count as moving until the next pass.</summary>
    public float MinPortion { get => _linkedPortion; set => _linkedPortion = MathF.Min(_linkedPortion, value); }

    /// <summary>No value needed more than the last pass to reach its target.</summary>
    public bool Done => Mathf.Approximately(_linkedPortion, 1);

    internal int ChangeVersion { get; set; }

    public int GetCount() => _resets;

    /// <summary>Starts a pass.</summary>
    public void Reset()
    {
        _linkedPortion = 1;
        _resets++;
    }

    public void AddPortion(float value, ILinkedLerping lerp)
    {
        if (value < _linkedPortion) (_linkedPortion, _dominant) = (value, lerp);
    }

    public float Portion(bool skipLerp = false) => skipLerp ? 1 : _linkedPortion;

    public ChangesToken StartChangeTrack() => new(this);

    /// <summary>Tells whether any value of the group has changed since it was taken.</summary>
    public readonly struct ChangesToken(LerpData data)
    {
        private readonly int _originalVersion = data.ChangeVersion;

        public bool Changed => _originalVersion != data.ChangeVersion;

        public static implicit operator bool(ChangesToken token) => token.Changed;
    }
}
