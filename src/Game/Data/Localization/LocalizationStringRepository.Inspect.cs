/*
 * Shows the loaded texts in the inspector as a list without a button for adding rows.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Localization;

public sealed partial class LocalizationStringRepository : IDUVO
{
    private CollectionInspectorMeta StringsMeta => field ??= new("Localizations", showAddButton: false, showDictionaryKey: false);

    void IDUVO.Inspect() => StringsMeta.Edit_Dictionary(_strings).Nl();
}
