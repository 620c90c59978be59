namespace Game.Data.Checks;

/// <summary>Every text exists in every language, with the same placeholders as the English one.</summary>
internal sealed class TextCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        foreach (var (key, text) in tables.Localization.Strings)
        {
            var check = report.Row("localization_base", key);
            var missing = LocalizationService.SUPPORTED.Where(language => string.IsNullOrWhiteSpace(text.GetOwnString(language))).ToList();
            check.Require(missing.Count == 0, $"write the text in {string.Join(", ", missing)}");

            var expected = Placeholders(text.en);
            foreach (var language in LocalizationService.SUPPORTED.Except(missing))
            {
                var found = Placeholders(text.GetOwnString(language));
                check.Require(found == expected, $"the {language} text has the placeholders '{found}'; give it '{expected}' as in English");
            }
        }
    }

    private static string Placeholders(string? text) =>
        string.Concat(Extensions.Placeholder().Matches(text ?? "").Select(match => match.Value).Distinct().Order());
}
