namespace Game.Ui.Controls.Bars;

public sealed partial class ProgressBarForSlicedSprite
{
    public override void Inspect()
    {
        var progress = Progress01;
        if ("Progress".DuvoLabel(90).Edit_01(ref progress).Nl()) Progress01 = progress;
        $"Finished: {(Finished is null ? "the same colours" : "other colours")}".DuvoLabel().Nl();
    }
}
