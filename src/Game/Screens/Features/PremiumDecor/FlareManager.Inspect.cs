namespace Game.Screens.Features.PremiumDecor;

using Icon = Tarnwick.Inspect.Icon;

public sealed partial class FlareManager : IDUVO
{
    void IDUVO.Inspect()
    {
        foreach (var flare in FlareController.Instances)
        {
            var name = flare.GetNameForInspector();
            if (Icon.Play.Click($"Play {name}")) flare.PlayAnimation(this);
            name.DuvoLabel().Nl();
        }
    }
}
