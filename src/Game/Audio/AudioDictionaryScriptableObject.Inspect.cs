using static Tarnwick.Inspect.duvo;

namespace Game.Audio;

public sealed partial class SoundClipVariants : IDUVO, IDUVO_ListInspect, INeedAttention
{
    public string? NeedAttention() =>
        clipKeys.FindIndex(key => !AudioClip.Keys.Contains(key)) is var missing and >= 0 ? $"Clip {missing} is null" : null;

    void IDUVO.Inspect()
    {
        "Clips for Sound".DuvoLabel().Nl();
        foreach (var key in clipKeys)
        {
            AudioClip.Find(key).PlayButton();
            key.DuvoLabel().Nl();
        }
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        if (clipKeys is [var only]) AudioClip.Find(only).PlayButton();
        else $"{clipKeys.Count} clips".DuvoLabel().Write();

        var volume = Volume;
        if ("Vol".DuvoLabel(40).Edit(ref volume, 0.01f, 2)) Volume = volume;
        if (PageIcon.Enter.Click()) edited = index;
    }
}
