using static Tarnwick.Inspect.duvo;

namespace Game.Audio;

public sealed partial class SoundService : IDUVO
{
    private float _debugDelay;

    private EnterExitContext Sections => field ??= new();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        var isMuted = Mute;
        if (!Sections.IsAnyEntered && "Mute".DuvoLabel().ToggleIcon(ref isMuted).Nl()) Mute = isMuted;
        "Data".DuvoLabel().Enter_Inspect(_sounds).Nl();
        if ("Test".DuvoLabel().IsEntered().Nl()) InspectTest();
    }

    private void InspectTest()
    {
        "Delay".DuvoLabel(90).Edit(ref _debugDelay).Nl();
        foreach (var key in _sounds?.GetDictionary().Keys ?? [])
        {
            if (PageIcon.Play.Click($"Play {key}")) PlayOneShot(key, _debugDelay);
            key.DuvoLabel().Nl();
        }
    }
}
