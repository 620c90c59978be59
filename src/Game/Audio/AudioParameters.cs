namespace Game.Audio;

/// <summary>How a clip is played; the fade time is in seconds.</summary>
public sealed record AudioParameters(float Volume, bool Loop, float FadeTime)
{
    public static readonly AudioParameters Default = new(Volume: 0.5f, Loop: false, FadeTime: 0.2f);
}
