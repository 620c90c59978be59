/*
 * Lets a text row be viewed and checked in the inspector. Only the id can be edited; the
 * translations are shown for copying, and gaps are flagged.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Localization;

public sealed partial record LocalizationStringData : IDUVO_Copy, IDUVO_ListInspect, IGotReadOnlyName, INeedAttention
{
    string IGotReadOnlyName.GetReadOnlyName() => id ?? "";

    string? INeedAttention.NeedAttention() =>
        id.IsNullOrEmpty() ? "No Id" : en.IsNullOrEmpty() ? "No English" : ru.IsNullOrEmpty() ? "No Russian" : null;

    object IDUVO_Copy.InspectCopy()
    {
        var edited = id;
        "id".DuvoLabel(40).EditDelayed(ref edited).Nl();
        foreach (var language in LocalizationService.SUPPORTED)
            $"{language}".DuvoLabel(80).Write_ForCopy(GetOwnString(language), showCopyButton: true).Nl();
        // The record is immutable, so an edit yields a copy; the same instance means nothing
        // changed.
        return edited == id ? this : this with { id = edited };
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        // The single | evaluates both sides, so the label is still drawn when the icon was
        // clicked.
        if (PageIcon.Enter.Click("Inspect") | (id ?? "").DuvoLabel().ClickLabel()) edited = index;
        foreach (var language in LocalizationService.SUPPORTED)
        {
            if (GetOwnString(language).IsNullOrEmpty()) PageIcon.Warning.Draw($"No {language}", defaultButtonSize);
        }
    }
}
