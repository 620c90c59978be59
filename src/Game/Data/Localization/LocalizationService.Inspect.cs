/*
 * Draws a language picker and, below it, the inspector of the text table. Both the enum field and
 * the buttons call SetLanguage, so a choice made here is stored like the player's own.
 */
using System.Collections;
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Localization;

public sealed partial class LocalizationService : IDUVO, ISearchable
{
    private const int LanguagesPerLine = 3;

    void IDUVO.Inspect()
    {
        var language = _language.Value;
        if ("Language".DuvoLabel(80).Edit_Enum(ref language).Nl()) SetLanguage(language);
        foreach (var (index, supported) in SUPPORTED.Index())
        {
            if (supported == _language.Value) $"[{supported}]".DuvoLabel(100).Write();
            else if ($"{supported}".DuvoLabel(100).Click()) SetLanguage(supported);
            // The index starts at 0, so the line breaks follow the languages at 2 and 5.
            if ((index + 1) % LanguagesPerLine == 0) Nl();
        }

        (resources.Localization as IDUVO).Nested_Inspect();
    }

    IEnumerator ISearchable.SearchKeywordsEnumerator()
    {
        yield return "Language";
        yield return "Translation";
    }
}
