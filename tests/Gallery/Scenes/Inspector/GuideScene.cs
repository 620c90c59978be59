/*
 * Walks through the inspector's built-in guide, which Inspect draws as it is. The steps depend on
 * their order: Turn leaves the entry that an earlier step opened, so its first argument has to
 * name that entry.
 */
using Tarnwick.Inspect.Guide;

namespace Gallery.Scenes.Inspector;

/// <summary>The inspector's own guide, entry by entry.</summary>
internal sealed class InspectorGuideScene : InspectorScene
{
    private const string BackToList = "Return to collection Duvokit Guide->";

    protected override IEnumerable<Step> Steps =>
    [
        new Step("overview", () => World.TapGui("Overview")),
        new Step("interfaces", () => Turn("Overview", "Interfaces")),
        new Step("labels", () => Turn("Interfaces", "Duvo Label")),
        new Step("texts", () => Turn("Duvo Label", "Write")),
        new Step("values", () => Turn("Write", "Edit")),
        new Step("a function", () => World.TapGui("bool Edit(this DuvoLabel label, ref int value, minInclusive, maxInclusive);")),
        new Step("buttons", () => Turn("Edit", "Click")),
    ];

    public override void Inspect() => Duvokit_Documentation.Inspect();

    private static void Turn(string from, string to)
    {
        World.TapGui($"{BackToList}{from} [14]");
        // Lets the list come back on screen before an entry in it is tapped.
        World.Run(0.1);
        World.TapGui(to);
    }
}
