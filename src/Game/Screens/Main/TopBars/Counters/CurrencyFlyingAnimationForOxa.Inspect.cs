namespace Game.Screens.Main.TopBars.Counters;

public partial class CurrencyFlyingAnimationForOxa
{
    public override void Inspect()
    {
        $"Is On Top: {IsCurrentlyOnTop}".DuvoLabel().Nl();
        $"My Currency: {Currency}".DuvoLabel().Nl();
        $"Animated value: {AnimatedValue.GetWithoutUpdating()}".DuvoLabel().Nl();
        $"Value In Animation: {ValueInTheAnimation}".DuvoLabel().Nl();
        base.Inspect();
    }
}
