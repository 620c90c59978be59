/*
 * Draws the guide as a list of entries. The entries and the list's settings live in one State,
 * which Inspect fetches from World.Local on each call instead of building them anew. CreateMeta
 * makes the settings for this list and for the function list inside each entry.
 */
namespace Tarnwick.Inspect.Guide;

/// <summary>The inspector's own guide: a searchable list of entries, each of which demonstrates what it describes.</summary>
public static class Duvokit_Documentation
{
    public static void Inspect()
    {
        var guide = World.Local<State>();
        guide.EntriesListMeta.Edit_List(guide.Entries);
    }

    /// <summary>
    /// Deleting, adding and list editing are off because the content of these lists is fixed in
    /// code.
    /// </summary>
    internal static CollectionInspectorMeta CreateMeta(string label, string? playerPrefsIndex = null) => new(
        label, allowDeleting: false, showAddButton: false, showEditListButton: false, playerPrefsIndex: playerPrefsIndex);

    private sealed class State
    {
        /// <summary>
        /// An entry class appears in the guide only once it is added here.
        /// </summary>
        public List<DocEntry> Entries { get; } =
        [
            new OverviewEntry(),
            new InterfacesEntry(),
            new LabelEntry(),
            new WriteEntry(),
            new NewLineEntry(),
            new ChangesEntry(),
            new EditEntry(),
            new ClickEntry(),
            new NestedInspectEntry(),
            new EnterEntry(),
            new SelectEntry(),
            new CollectionEntry(),
            new DrawEntry(),
            new ReturnTypesEntry(),
        ];

        public CollectionInspectorMeta EntriesListMeta { get; } = CreateMeta("Duvokit Guide", "dvFnkInd");
    }
}
