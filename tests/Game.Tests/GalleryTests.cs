using System.Text.RegularExpressions;
using Gallery;

namespace Game.Tests;

public partial class GalleryTests
{
    private const float LeastReadableScale = 0.6f;

    public static TheoryData<string> Scenes => [.. SceneCatalogue.Names];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_scene_plays_without_an_error_and_reads_well_in_every_language(string name)
    {
        using var stage = new Stage(new WorldOptions());
        var faults = new List<string>();
        foreach (var picture in stage.Play(name))
        {
            if (stage.World.Canvas.GetAllInChildren<Graphic>().Sum(graphic => graphic.Mesh.Vertices.Length) == 0)
                faults.Add($"{picture} shows nothing");
            if (stage.Game is { } game) faults.AddRange(FaultsInAllLanguages(game));
        }

        faults.AddRange(stage.Close());
        Assert.True(faults is [], string.Join('\n', faults.Distinct()));
    }

    private static List<string> FaultsInAllLanguages(TestGame game)
    {
        var localization = game.Get<ILocalizationService>();
        var own = localization.CurrentLanguage.CurrentValue;
        var faults = new List<string>();
        foreach (var language in LocalizationService.SUPPORTED.Where(other => other != own).Append(own))
        {
            localization.SetLanguage(language);

            // Frames of no length: the windows redraw, and the scene keeps its timing.
            for (var frame = 0; frame < 2; frame++) game.World.Step(0);
            faults.AddRange(
                from label in game.World.Canvas.GetAllInChildren<Label>()
                where label.IsRunning && Engine.Objects.Group.AlphaOf(label.GameObject) > 0
                let fault = FaultOf(label)
                where fault is not null
                select $"{language}: '{label.VisibleText}' {fault} ({label.GameObject})");
        }

        return faults;
    }

    private static string? FaultOf(Label label) =>
        label.Overflows ? "overflows"
        : label.ReadsTags && label.FittedScale < LeastReadableScale ? "has shrunk too far"
        : label.VisibleText.Any(letter => !char.IsControl(letter) && letter != '\uFFFC' && !label.HasGlyph(letter)) ? "lacks a glyph"
        : label.ReadsTags && KeyOrMarkup().IsMatch(label.VisibleText) ? "shows a key, a tag or a placeholder"
        : null;

    [GeneratedRegex(@"\b[a-z]{2,}\.[a-zA-Z_]{2,}|\{\d\}|</?[a-z]+[ =>]")]
    private static partial Regex KeyOrMarkup();
}
