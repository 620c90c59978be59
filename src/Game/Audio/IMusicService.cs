namespace Game.Audio;

/// <summary>Plays the background music.</summary>
public interface IMusicService : IService
{
    /// <summary>Silences the music; the playlist runs on.</summary>
    bool Mute { get; set; }

    /// <summary>Silences it for a while, as during a video. Unlike <see cref="Mute"/> this is never saved.</summary>
    bool Suspended { get; set; }

    /// <summary>Plays one track, and nothing after it.</summary>
    void Play(string path, AudioParameters? parameters = null);

    /// <summary>Plays the tracks in turn for ever, beginning with the second.</summary>
    void Play(IEnumerable<string> paths);
}
