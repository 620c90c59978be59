/*
 * Queues test icons from a debug panel, by default 10 worth 1 each, starting at half the canvas
 * width and half the minimum canvas height.
 */
namespace Game.Ui.Currency;

public partial class CurrencyFlyingAnimationController
{
    private int _debugToSpawn = 10;
    private Vector2 _debugStart = new Vector2(Screen.CanvasWidth, Screen.MinCanvasHeight) / 2;

    public override void Inspect()
    {
        "Position (Screen Space)".DuvoLabel().Edit(ref _debugStart).Nl();
        "To Spawn:".DuvoLabel(90).Edit(ref _debugToSpawn, 1, 100).Nl();
        if ("Spawn".DuvoLabel().Click().Nl()) Spawn(new UiAnimationRequest(_debugStart), _debugToSpawn, valuePerIcon: 1);
    }
}
