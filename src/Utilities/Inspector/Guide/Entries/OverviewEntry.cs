/*
 * Opens the guide with a copyable class name and two code samples, one for overriding an inspector
 * and one for a window over the game. Both samples start from StartClass, which leaves the class
 * block open so that each can add its own members before closing it with Out.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

internal sealed class OverviewEntry : DocEntry
{
    public override string GetReadOnlyName() => "Overview";

    protected override void Inspect_About()
    {
        "This script is a Documentation & Example at the same time:".DuvoLabel().Nl();
        nameof(Duvokit_Documentation).DuvoLabel().Write_ForCopy(showCopyButton: true).Nl();
        "Override Inspector".DuvoLabel(Styles.ListLabel).Nl();
        $"The following can be used for {nameof(Component)} and {nameof(ConfigurationsSO_Base)}. "
            .DuvoLabel().WriteBig();
        $"Material inspector override is different ({nameof(DUVO_Inspector_Material)}).".DuvoLabel().WriteBig();
        // Out closes the class at once, so the attribute and the drawer that follow stand at the
        // outer level, without a tab.
        StartClass("Example").Out().AppendLine()
            .AppendLine("[DUVO_Inspector_Override(typeof(Example))]")
            .AppendLine("public sealed class ExampleDrawer : DUVO_Inspector_Override;")
            .DrawExample();
        ("The library draws with the engine's immediate-mode GUI, in a window over the running game. Pages of an editor's inspector look "
            + $"the same to the code that draws them.{EnvironmentNl}").DuvoLabel().WriteBig();

        "Player Inspector".DuvoLabel(Styles.ListLabel).Nl();
        // The class is still open here, so the window and OnCreated come out one tab deep as its
        // members, and the Out after them closes it.
        StartClass("ExampleComponent").AppendLine()
            .AppendLine("private readonly duvo.GameView.Window _window = new(2.5f);")
            .AppendLine("protected override void OnCreated() => GameObject.AddChild(new GuiPage(() => _window.Render(this)));")
            .Out()
            .DrawExample();
    }

    /// <summary>A component with a page, up to the brace that closes the class.</summary>
    private static CodeStringBuilder StartClass(string name) => new CodeStringBuilder()
        .AppendLine($"public sealed class {name} : Component, IDUVO").In()
        .AppendLine("void IDUVO.Inspect()").In()
        .AppendLine("// Call the functions of duvo here.")
        .Out();
}
