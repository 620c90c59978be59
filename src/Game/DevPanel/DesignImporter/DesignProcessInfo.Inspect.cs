/*
 * Draws the elapsed time beside the node count, or beside the title while NodesCount is 0, above a
 * progress bar.
 */
using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class DesignProcessInfo
{
    public void DrawProgress()
    {
        var elapsed = (Clock.UtcNow - StartDateTime).ToShortDisplayString();
        var done = NodesCount > 0 ? $"Nodes: {CurrentNode} / {NodesCount}" : Title;
        $"{done} ({elapsed})".DuvoLabel().Nl();
        Info.DuvoLabel().DrawProgressBar(Progress).Nl();
    }
}
