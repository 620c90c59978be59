namespace Engine.Gui.Layouts;

/// <summary>Distributes the width of a row among its nodes.</summary>
internal static class GuiRowLayout
{
    /// <summary>Differences below this are rounding errors.</summary>
    public const float Tolerance = 0.01f;

    public static void DistributeWidth(List<GuiLayoutNode> nodes, float width)
    {
        var spare = width;
        GuiLayoutNode? previous = null;
        foreach (var node in nodes)
        {
            node.Width = node.PreferredWidth;
            spare -= node.PreferredWidth + GuiLayoutNode.GapBetween(previous, node, isRow: true);
            previous = node;
        }

        if (spare > 0) Expand(nodes, spare);
        else ShrinkAll(nodes, -spare);
    }

    // Each round gives all expanding nodes the same share. What exceeds the maximum of one is left for the next round.
    private static void Expand(List<GuiLayoutNode> nodes, float spare)
    {
        while (spare > Tolerance && CountExpandable(nodes) is > 0 and var count)
        {
            var share = spare / count;
            foreach (var node in nodes)
            {
                if (!CanExpand(node)) continue;
                var added = MathF.Min(share, node.MaxWidth - node.Width);
                node.Width += added;
                spare -= added;
            }
        }
    }

    private static bool CanExpand(GuiLayoutNode node) => node.ExpandsWidth && node.Width < node.MaxWidth - Tolerance;

    private static int CountExpandable(List<GuiLayoutNode> nodes)
    {
        var count = 0;
        foreach (var node in nodes) count += CanExpand(node) ? 1 : 0;
        return count;
    }

    // Fields and sliders first, then texts, and nodes of a fixed width only when nothing else helps.
    private static void ShrinkAll(List<GuiLayoutNode> nodes, float excess)
    {
        excess -= Shrink(nodes, excess, static node => node.ExpandsWidth ? node.Width - node.MinWidth : 0);
        excess -= Shrink(nodes, excess, static node => node.Width - node.MinWidth);
        Shrink(nodes, excess, static node => node.Width);
    }

    /// <summary>Removes the same share of what each node can give.</summary>
    /// <returns>How much was removed.</returns>
    private static float Shrink(List<GuiLayoutNode> nodes, float excess, Func<GuiLayoutNode, float> getReserve)
    {
        var reserve = 0f;
        foreach (var node in nodes) reserve += getReserve(node);
        if (reserve <= 0 || excess <= Tolerance) return 0;

        var share = MathF.Min(1, excess / reserve);
        foreach (var node in nodes) node.Width -= getReserve(node) * share;
        return reserve * share;
    }
}
