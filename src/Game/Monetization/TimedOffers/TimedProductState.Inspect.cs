using System.Globalization;

namespace Oxa.IsActiveInShop;

public sealed partial class TimedProductState
{
    public override void Inspect()
    {
        base.Inspect();
        $"TotalDuration: {TotalDuration}".DuvoLabel().Nl();
        $"Start Time: {(Started ? _startTime.ToString(CultureInfo.CurrentCulture) : "not started")}".DuvoLabel().Nl();
        $"Time Left: {(Started && TimeLeft > TimeSpan.Zero ? TimeLeft.ToOxaString() : "none")}".DuvoLabel().Nl();
    }
}
