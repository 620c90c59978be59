namespace Game.Screens.Features.PremiumDecor;

public sealed partial class FlareManager : IDUVO
{
    void IDUVO.Inspect()
    {
        foreach (var flare in FlareController.Instances)
        {
            var name = flare.GetNameForInspector();
            if (PageIcon.Play.Click($"Play {name}")) flare.PlayAnimation(this);
            name.DuvoLabel().Nl();
        }
    }
}
