namespace Tarnwick.Lerp;

/// <summary>
/// Values that are animated together. In each frame <see cref="Portion"/> collects the fraction of its distance that each value may
/// cover, and <see cref="Lerp"/> then moves all of them by the smallest of these fractions.
/// </summary>
public interface ILinkedLerping
{
    void Portion(LerpData ld);

    void Lerp(LerpData ld, bool canSkipLerp);
}

/// <summary>The fraction of the remaining distance that a group of values covers in this frame: that of its slowest member.</summary>
public sealed partial class LerpData(bool unscaledTime) : IGotName, IGotCount
{
    private float _linkedPortion = 1;
    private int _resets;
    private ILinkedLerping? _dominant;

    public bool UnscaledTime { get; } = unscaledTime;

    /// <summary>The display name of the value that last lowered the portion.</summary>
    public string NameForInspector
    {
        get => _dominant?.GetNameForInspector() ?? field;
        set
        {
            field = value;
            _dominant = null;
        }
    } = "None";

    /// <summary>Setting it can only lower it; 0 keeps <see cref="Done"/> false until the next pass.</summary>
    public float MinPortion { get => _linkedPortion; set => _linkedPortion = MathF.Min(_linkedPortion, value); }

    /// <summary>Whether every value reached its target in the last pass.</summary>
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
        if (value >= _linkedPortion) return;

        _linkedPortion = value;
        _dominant = lerp;
    }

    public float Portion(bool skipLerp = false) => skipLerp ? 1 : _linkedPortion;

    public ChangesToken StartChangeTrack() => new(this);

    /// <summary>Tells whether any value of the group has changed since the token was created.</summary>
    public readonly struct ChangesToken(LerpData data)
    {
        private readonly int _originalVersion = data.ChangeVersion;

        public bool Changed => _originalVersion != data.ChangeVersion;

        public static implicit operator bool(ChangesToken token) => token.Changed;
    }
}
