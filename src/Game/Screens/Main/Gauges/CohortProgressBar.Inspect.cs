namespace Game.Screens.Main.Gauges;

public sealed partial class CohortProgressBar
{
    public override void Inspect()
    {
        $"Width: {GameObject.Width:0}".DuvoLabel().Nl();
        $"Chunks: {_chunks.Count}".DuvoLabel().Nl();
        base.Inspect();
    }
}
