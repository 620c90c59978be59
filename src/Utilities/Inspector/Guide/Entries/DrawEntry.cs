/*
 * Describes the Draw functions with a short text and two signatures, without a live demonstration.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

internal sealed class DrawEntry : DocEntry
{
    /// <summary>
    /// Both rows are named Draw and differ only in their parameters. The false keeps the label out,
    /// so the second reads "bool Draw(this icon duvoIcon);".
    /// </summary>
    private readonly List<FunctionData> functions =
    [
        new("Draw", ReturnType.Changes, false, "Draws a sprite.",
            new("this Sprite sprite", "A sprite to raw"),
            new("alphaBlend", "if True, alpha channel will be displayed as transparency", Optional: true)),
        new("Draw", ReturnType.Changes, false, "Draws an icon.", new Parameter("this icon duvoIcon", "An icon enum to draw")),
    ];

    protected override List<string> Keywords { get; } = ["texture", "sprite", "icon"];

    public override string GetReadOnlyName() => "Draw";

    protected override List<FunctionData> GetFunctions() => functions;

    protected override void Inspect_About()
    {
        "Draw fucntion allows to display textures, sprites and some duvo icons".DuvoLabel().WriteBig();
        Nl();
    }
}
