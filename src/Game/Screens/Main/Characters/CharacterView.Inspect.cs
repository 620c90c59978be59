namespace Game.Screens.Main.Characters;

public sealed partial class CharacterView : IDUVO
{
    private const int HighestSkin = 12;

    void IDUVO.Inspect()
    {
        var isPlaying = IsPlaying;
        if ("Playing".DuvoLabel().ToggleIcon(ref isPlaying).Nl()) IsPlaying = isPlaying;
        if ("Happy".DuvoLabel().Click()) Happiness = HappinessType.Happy;
        if ("Normal".DuvoLabel().Click()) Happiness = HappinessType.Normal;
        if ("Sad".DuvoLabel().Click()) Happiness = HappinessType.Sad;
        if ("Action".DuvoLabel().Click().Nl()) PlayTwitch();

        var skin = SkinLevel;
        if ("Skin".DuvoLabel(90).Edit(ref skin, 0, HighestSkin).Nl()) SkinLevel = skin;
        InspectClips("Idle", IdleAnimations);
        InspectClips("Act", TwitchAnimations);
    }

    private void InspectClips(string name, List<string> clips)
    {
        foreach (var (index, clip) in clips.Index())
        {
            if ($"{name} {index + 1}".DuvoLabel().Click()) PlayInternal(clip);
        }

        duvo.Nl();
    }
}
