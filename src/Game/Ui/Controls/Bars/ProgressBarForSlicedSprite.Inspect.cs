namespace Game.Ui.Controls.Bars;

public sealed partial class ProgressBarForSlicedSprite : IDUVO
{
    void IDUVO.Inspect()
    {
        var progress = Progress01;
        if ("Progress".DuvoLabel(90).Edit_01(ref progress).Nl()) Progress01 = progress;
        $"Progress Text: {ProgressText.Text}".DuvoLabel().Nl();
    }
}
