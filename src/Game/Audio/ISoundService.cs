namespace Game.Audio;

/// <summary>Plays short sounds by key.</summary>
public interface ISoundService : IService
{
    bool Mute { get; set; }

    void PlayWithParameters(string key, AudioParameters? parameters = null);

    void PlayOneShot(string key, float delay = 0);
}

/// <summary>Plays <see cref="CommonSounds"/>.</summary>
public static class SoundServiceExtensions
{
    public static void PlayOneShot(this ISoundService service, CommonSounds sound, float delay = 0)
    {
        if (sound != CommonSounds.None) service.PlayOneShot(sound.ToString(), delay);
    }
}
