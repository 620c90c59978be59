namespace Game.Ui.Controls.Buttons;

public sealed partial class SimpleWobbleAnimation : IDUVO
{
    void IDUVO.Inspect()
    {
        if ("Wobble".DuvoLabel().Click().Nl()) WobbleOnClick();
    }
}
