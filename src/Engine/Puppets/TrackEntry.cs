namespace Engine.Puppets;

/// <summary>One playback of a clip. If it does not loop, it keeps the last pose.</summary>
public sealed class TrackEntry(Clip clip, bool loops) : IWaitable
{
    public Clip Clip => clip;

    public bool Loops => loops;

    public double Elapsed { get; private set; }

    /// <summary>Whether it has reached its end at least once.</summary>
    public bool IsComplete => Elapsed >= clip.Duration;

    /// <summary>Whether it is complete or was replaced on its track.</summary>
    public bool IsDone => IsComplete || IsReplaced;

    internal bool IsReplaced { get; set; }

    internal float Position => (float)(loops && clip.Duration > 0 ? Elapsed % clip.Duration : Elapsed);

    internal void Advance(float seconds) => Elapsed += seconds;
}
