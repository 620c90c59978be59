using Gallery.Scenes.Inspector;

namespace Gallery.Scenes.Library;

/// <summary>Several developer pages, each in a section of its own.</summary>
internal abstract class PagesScene : InspectorScene
{
    private readonly duvo.EnterExitContext _sections = new();

    public override void Inspect()
    {
        using var sections = _sections.StartContext();
        InspectSections();
    }

    /// <summary>Draws the headers, and the page of the section that is open.</summary>
    protected abstract void InspectSections();

    /// <summary>Opens a section, unless it is open already, and taps its controls one after the other.</summary>
    protected IEnumerable<Step> Page(string section, params string[] taps)
    {
        yield return new Step($"{section} {taps.LastOrDefault()}".Trim(), () =>
        {
            if (!World.GuiLines().Any(line => line.Contains("Exit " + section)))
            {
                _sections.CurrentlyEntered = -1;
                World.Step();
                World.TapGui(section);
            }

            foreach (var tap in taps) World.TapGui(tap);
        }, Seconds: 0.2);
    }
}
