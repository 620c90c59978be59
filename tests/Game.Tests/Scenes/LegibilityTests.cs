using System.Globalization;
using System.Text.RegularExpressions;
using Gallery;

namespace Game.Tests.Scenes;

/// <summary>Many texts are only set when their window opens, so the whole gallery is played once in each language.</summary>
public sealed partial class LegibilityTests
{
    private const string Amount = "1.28 K";

    // A window for developers, whose texts are only in English.
    private const string EnglishScene = "ExampleWindow";

    [Fact]
    public async Task Every_window_reads_well_in_every_language_with_every_row_that_it_can_show()
    {
        string[] cultures = ["en", "ru", "es", "de", "fr", "pt"];
        Assert.Equal(LocalizationService.SUPPORTED.Order(), cultures.Select(CultureInfo.GetCultureInfo).Select(SystemLanguages.Of).Order());

        var faults = await Task.WhenAll(cultures.Select(culture => Task.Run(() => FaultsIn(culture))));
        Assert.True(faults.All(found => found is []), string.Join('\n', faults.SelectMany(found => found).Distinct()));
    }

    [Theory]
    [InlineData("Fine", null)]
    [InlineData("One\nline\ntoo many", "overflows")]
    [InlineData("Unbreakablylongwordhere", "has shrunk too far")]
    [InlineData("Tea 茶", "lacks a glyph")]
    [InlineData("ui.shop", "shows a key, a tag or a placeholder")]
    [InlineData("XYZ.HELLO", "shows a key, a tag or a placeholder")]
    [InlineData("Level {0}", "shows a key, a tag or a placeholder")]
    public void A_faulty_text_is_found_out(string text, string? fault)
    {
        using var world = new World(new WorldOptions());
        var label = world.Canvas.AddChild(new Label(text, Style.Body.OneLine) { Place = Place.Centre(200, 50) });
        world.Step(0);
        Assert.Equal(fault, Legibility.FaultOf(label));
    }

    /// <summary>Plays all scenes. Each label is also checked with all other texts of the table that it could show.</summary>
    private static List<string> FaultsIn(string culture)
    {
        var faults = new List<string>();
        var windows = new HashSet<ViewType>();
        var checkedLabels = new HashSet<(Vector2 Size, string Families)>();
        List<TableText>? texts = null;
        foreach (var scene in SceneCatalogue.Names)
        {
            using var stage = new Stage(new WorldOptions { SystemCulture = CultureInfo.GetCultureInfo(culture) });
            foreach (var picture in stage.Play(scene))
            {
                if (stage.Game is not { HasWindows: true } game) continue;
                texts ??= [.. game.Tables.Localization.Strings.Keys.Select(key => new TableText(key))];
                windows.Add(game.TopWindow);
                foreach (var label in Legibility.ShownLabels(game))
                {
                    faults.AddRange(FaultsOf(label, picture));
                    CheckWithOtherRows(label, picture);
                }
            }

            faults.AddRange(stage.Close());
        }

        return [.. faults, .. WindowTemplate.All.Select(window => window.Type).Except(windows).Select(type => $"No scene shows {type}")];

        // Several texts can have the same words, and the label shows only one of them. So it has a fault only if no family of them fits.
        void CheckWithOtherRows(Label label, string picture)
        {
            var shown = label.Text;
            var matches = texts!.Where(text => text.IsShownAs(shown)).GroupBy(text => text.HasPlaceholder ? text.Family : "same words");
            foreach (var families in matches.Select(group => group.Select(text => text.Family).Distinct().ToList()))
            {
                if (!checkedLabels.Add((label.GameObject.Size, string.Join(' ', families)))) continue;
                var found = families.ConvertAll(family => texts!.Where(text => text.Family == family)
                    .SelectMany(text => FaultsWith(text.Filled(like: shown), label, picture)).ToList());
                if (found.TrueForAll(faultsOfFamily => faultsOfFamily.Count > 0)) faults.AddRange(found.SelectMany(fault => fault));
            }

            label.Text = shown;
            World.Current.Step(0);
        }

        IEnumerable<string> FaultsWith(string text, Label label, string picture)
        {
            label.Text = text;
            World.Current.Step(0);
            return FaultsOf(label, picture);
        }

        IEnumerable<string> FaultsOf(Label label, string picture)
        {
            if (Legibility.FaultOf(label) is { } fault) yield return $"{culture}, {picture}: '{label.VisibleText}' {fault}";
            if (culture == "fr" && !picture.StartsWith(EnglishScene, StringComparison.Ordinal) && TightColon().IsMatch(label.VisibleText))
                yield return $"{culture}, {picture}: '{label.VisibleText}' lacks the space before its colon";
        }
    }

    [GeneratedRegex(@"\p{L}:(\s|$)")]
    private static partial Regex TightColon();

    /// <summary>A text of the localization table. Texts of one family can be shown in the same label.</summary>
    private sealed partial class TableText(string key)
    {
        private readonly string _text = LocalizationUtils.GetLocalizedString(key);
        private Regex? _withValues;

        /// <summary>Keys of one family differ only in a row's name or a number. Offers are not grouped: their cards vary in size.</summary>
        public string Family { get; } = key.StartsWith("iap.offer", StringComparison.Ordinal) ? key : NameOrNumber().Replace(key, "*");

        public bool HasPlaceholder => _text.HasPlaceholder();

        public bool IsShownAs(string shown)
        {
            if (!HasPlaceholder) return _text.Equals(shown, StringComparison.OrdinalIgnoreCase);
            _withValues ??= new Regex($"^{string.Join(".+", Placeholder().Split(_text).Select(Regex.Escape))}$");
            return _withValues.IsMatch(shown);
        }

        public string Filled(string like)
        {
            var text = Placeholder().Replace(_text, Amount);
            return like.Any(char.IsLower) ? text : text.ToUpperInvariant();
        }

        [GeneratedRegex(@"(?<=^\w+\.it\.|^person\.|^ui\.moneytime\.effect\.)\w+|\d+")]
        private static partial Regex NameOrNumber();

        [GeneratedRegex(@"\{\d\}")]
        private static partial Regex Placeholder();
    }
}
