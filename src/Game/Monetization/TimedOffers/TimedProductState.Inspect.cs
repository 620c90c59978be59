namespace Oxa.IsActiveInShop;

public sealed partial class TimedProductState
{
    public override void Inspect()
    {
        base.Inspect();
        $"TotalDuration: {TotalDuration}".DuvoLabel().Nl();
        $"Start Time: {_startTime}".DuvoLabel().Nl();
        $"Time Left: {TimeLeft}".DuvoLabel().Nl();
    }
}
