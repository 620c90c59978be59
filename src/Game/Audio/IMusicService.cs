namespace Game.Audio;

/// <summary>Plays the background music.</summary>
public interface IMusicService : IService
{
    /// <summary>Mutes the music. The playlist continues silently.</summary>
    bool Mute { get; set; }

    /// <summary>Mutes the music temporarily, for example during a video. Unlike <see cref="Mute"/>, it is not saved.</summary>
    bool Suspended { get; set; }

    /// <summary>Plays one track and then stops.</summary>
    void Play(string path, AudioParameters? parameters = null);

    /// <summary>Plays the tracks in a loop, starting with the second one.</summary>
    void Play(IEnumerable<string> paths);
}
