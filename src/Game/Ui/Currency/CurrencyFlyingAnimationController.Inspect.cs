namespace Game.Ui.Currency;

public partial class CurrencyFlyingAnimationController
{
    private int _debugToSpawn = 10;

    public override void Inspect()
    {
        "To Spawn:".DuvoLabel(90).Edit(ref _debugToSpawn, 1, 100).Nl();
        if ("Spawn".DuvoLabel().Click().Nl()) Spawn(new UiAnimationRequest(null), _debugToSpawn, valuePerIcon: 1);
    }
}
