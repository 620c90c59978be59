/*
 * Draws a reply from its name down to the document tree, components, sets and styles of its first
 * branch.
 */
using static Tarnwick.Inspect.duvo;

namespace DesignImporter.Editor;

public sealed partial class DesignInfoReply : IDUVO
{
    void IDUVO.Inspect()
    {
        Nl();
        // The other branches are not drawn: of three nodes, two stay unseen.
        if (Nodes.Count > 1) "Was expecting only one Node".DuvoLabel().WriteWarning();
        Name.DuvoLabel(Styles.HeaderText).Nl();
        FirstBranch.Nested_Inspect();
    }
}

public sealed partial class Branch : IDUVO
{
    /// <summary>
    /// Kept in fields because what is entered has to outlast a single drawing.
    /// </summary>
    private readonly EnterExitContext _context = new();
    private readonly CollectionInspectorMeta _components = new("Components", showDictionaryKey: false);
    private readonly CollectionInspectorMeta _componentSets = new("ComonentSets", showDictionaryKey: false);
    private readonly CollectionInspectorMeta _styles = new("Styles");

    void IDUVO.Inspect()
    {
        using var context = _context.StartContext();
        "Document Tree".DuvoLabel().Enter_Inspect(Document).Nl();
        _components.Enter_Dictionary(Components).Nl();
        _componentSets.Enter_Dictionary(ComponentSets).Nl();
        _styles.Enter_Dictionary(Styles).Nl();
        // Shown only at the top level, so that an entered part has the page to itself.
        if (!_context.IsAnyEntered) $"Schema Version: {SchemaVersion}".DuvoLabel().Nl();
    }
}
