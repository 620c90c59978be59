using System.Globalization;
using System.Text.RegularExpressions;
using Gallery;

namespace Game.Tests.Scenes;

/// <summary>Much is written only once, when its window opens, so the gallery is played in each language from the start.</summary>
public sealed partial class LegibilityTests
{
    private const string Amount = "1.28 K";

    [Fact]
    public async Task Every_window_reads_well_in_every_language_with_every_row_that_it_can_show()
    {
        string[] cultures = ["en", "ru", "es", "de", "fr", "pt"];
        Assert.Equal(LocalizationService.SUPPORTED, cultures.Select(CultureInfo.GetCultureInfo).Select(SystemLanguages.Of));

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

    private static List<string> FaultsIn(string culture)
    {
        var (faults, windows, tried) = (new List<string>(), new HashSet<ViewType>(), new HashSet<(Vector2, string)>());
        List<Wording>? rows = null;
        foreach (var scene in SceneCatalogue.Names)
        {
            using var stage = new Stage(new WorldOptions { SystemCulture = CultureInfo.GetCultureInfo(culture) });
            foreach (var picture in stage.Play(scene))
            {
                if (stage.Game is not { } game) continue;
                rows ??= [.. game.Tables.Localization.Strings.Keys.Select(key => new Wording(key))];
                windows.Add(game.TopWindow);
                foreach (var label in Legibility.ShownLabels(game))
                {
                    Judge(label, picture);
                    var own = label.Text;
                    var families = rows.Where(row => row.IsShownAs(own)).Select(row => row.Family);
                    var untried = families.Where(family => tried.Add((label.GameObject.Size, family))).ToList();
                    if (untried is []) continue;
                    foreach (var row in rows.Where(row => untried.Contains(row.Family))) Write(label, row.Filled(like: own), picture);
                    Write(label, own, picture);
                }
            }

            faults.AddRange(stage.Close());
        }

        return [.. faults, .. WindowTemplate.All.Select(window => window.Type).Except(windows).Select(type => $"No scene shows {type}")];

        void Write(Label label, string text, string picture)
        {
            label.Text = text;
            World.Current.Step(0);
            Judge(label, picture);
        }

        void Judge(Label label, string picture)
        {
            if (Legibility.FaultOf(label) is { } fault) faults.Add($"{culture}, {picture}: '{label.VisibleText}' {fault}");
            if (culture == "fr" && TightColon().IsMatch(label.VisibleText))
                faults.Add($"{culture}, {picture}: '{label.VisibleText}' lacks the space before its colon");
        }
    }

    [GeneratedRegex(@"\p{L}:(\s|$)")]
    private static partial Regex TightColon();

    /// <summary>Texts whose keys differ only in a row's name or a number take each other's place. Offers have cards of two sizes.</summary>
    private sealed partial class Wording(string key)
    {
        private readonly string _text = LocalizationUtils.GetLocalizedString(key);
        private Regex? _withValues;

        public string Family { get; } = key.StartsWith("iap.offer", StringComparison.Ordinal) ? key : NameOrNumber().Replace(key, "*");

        public bool IsShownAs(string shown) => _text.HasPlaceholder()
            ? (_withValues ??= new Regex($"^{string.Join(".+", Placeholder().Split(_text).Select(Regex.Escape))}$")).IsMatch(shown)
            : _text.Equals(shown, StringComparison.OrdinalIgnoreCase);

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
