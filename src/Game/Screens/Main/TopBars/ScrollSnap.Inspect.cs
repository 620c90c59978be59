namespace Game.Screens.Main.TopBars;

public sealed partial class ScrollSnap : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Velocity: {Scroll.Velocity:0}".DuvoLabel().Nl();
        var page = TargetIndex;
        if ("Page".DuvoLabel(90).Edit(ref page, 0, dots.Count - 1).Nl()) TargetIndex = page;
    }
}
