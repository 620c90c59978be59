/*
 * Edits a day and a night colour, a lamp and the colour of the fog, and gives the lamp the colour
 * that fits isDay. Inspect starts a change tracker, draws the colour fields and passes the tracker
 * to InspectLight, which recolours the lamp when the tracker reports a change.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Examples;

/// <summary>Gives a lamp the colour of the sun or the moon.</summary>
public sealed class Duvokit_ExampleNested : Component, IDUVO
{
    private readonly EnterExitContext _context = new();
    private Lamp? lightSource;
    private Color SunColor = Color.Hex(0xFFE9A8);
    private Color MoonColor = Color.Hex(0x8FB4FF);
    private bool isDay = true;

    public void Inspect()
    {
        // Has to start before the colour fields, so that their edits count when InspectLight reads
        // it. The fog is edited after that and has no part in it.
        var changes = ChangeTrackStart();
        using var context = _context.StartContext();
        if (!"Light".DuvoLabel().IsEntered().Nl()) return;

        "Sun".DuvoLabel("Color of sunlight", 50).Write();
        Edit(ref SunColor);
        if (!isDay && "Set Day".DuvoLabel().Click()) isDay = true;
        Nl();

        "Moon".DuvoLabel("Color of the Moon", 50).Edit(ref MoonColor);
        if (isDay && "Set Night".DuvoLabel().Click()) isDay = false;
        Nl();

        "lightSource".DuvoLabel().Edit(ref lightSource).Nl();
        if (!lightSource.IsNullOrDestroyed_Obj()) InspectLight(lightSource, changes);

        "FOG".DuvoLabel(Styles.ListLabel).Nl();
        var fog = SceneFog.Color;
        if ("fogColor".DuvoLabel().Edit(ref fog).Nl()) SceneFog.Color = fog;
    }

    private void InspectLight(Lamp light, ChangesTracker changes)
    {
        var color = light.Color;
        if ("myLight".DuvoLabel().Edit(ref color).Nl()) light.Color = color;
        if (changes) light.Color = isDay ? SunColor : MoonColor;
    }
}
