namespace Game.Audio;

/// <summary>The keys of clips in assets/sounds.</summary>
public static class AudioPaths
{
    public static class MusicGroup
    {
        public const string JazzAmbientClip = "music_1";
        public const string PianoAmbientClip = "music_0";
    }

    public static class UIGroup
    {
        public const string ClickCLip = nameof(CommonSounds.Click);
        public const string CancelClip = nameof(CommonSounds.BackButton);
    }
}
