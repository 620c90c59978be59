namespace Game.Audio;

public sealed partial class MusicService : IDUVO
{
    void IDUVO.Inspect()
    {
        if ("Play 0".DuvoLabel().Click()) Play(AudioPaths.MusicGroup.PianoAmbientClip);
        if ("Play 1".DuvoLabel().Click().Nl()) Play(AudioPaths.MusicGroup.JazzAmbientClip);
    }
}
