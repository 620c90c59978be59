namespace Game.Screens.Main.Gauges;

public sealed partial class CohortProgressBar
{
    private const int MostChunks = 10;

    public override void Inspect()
    {
        $"Width: {GameObject.Width:0}".DuvoLabel().Nl();
        var count = _chunks.Count;
        if ("Chunks".DuvoLabel(90).Edit(ref count, 1, MostChunks).Nl()) Preview(count);
        base.Inspect();
    }

    /// <summary>Shows that many bands of equal width until the stat changes.</summary>
    private void Preview(int count) => _chunks.Show(Enumerable.Range(0, count), (chunk, band) =>
    {
        var fromMiddle = band - count / 2;
        chunk.Active = true;
        chunk.Place = Between((float)band / count, (float)(band + 1) / count);
        chunk.Show(1 + 0.25f * fromMiddle, CohortColors.Get(band, count / 2), fromMiddle);
    });
}
