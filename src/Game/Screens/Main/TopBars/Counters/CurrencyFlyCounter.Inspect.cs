namespace Game.Screens.Main.TopBars.Counters;

public abstract partial class CurrencyFlyCounter
{
    public override void Inspect()
    {
        var sound = TickSound;
        if ("Ticking Sound".DuvoLabel().Edit_Enum(ref sound).Nl()) TickSound = sound;
        base.Inspect();
    }
}
