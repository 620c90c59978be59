namespace Game.Screens.Main.Gauges;

public sealed partial class HappinessHealthAnimation : IDUVO
{
    void IDUVO.Inspect()
    {
        foreach (var fraction in new[] { 0.1f, 0.25f, 0.4f, 0.55f, 0.76f })
        {
            if ($"{fraction:0.00}".DuvoLabel().Click()) SetAnimByFraction(fraction);
        }

        duvo.Nl();
    }
}
