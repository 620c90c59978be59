namespace Game.Audio;

public sealed partial class MusicService : IDUVO
{
    void IDUVO.Inspect()
    {
        if ("Play 0".DuvoLabel("Piano").Click()) Play(AudioPaths.MusicGroup.PianoAmbientClip);
        if ("Play 1".DuvoLabel("Jazz").Click().Nl()) Play(AudioPaths.MusicGroup.JazzAmbientClip);
    }
}
