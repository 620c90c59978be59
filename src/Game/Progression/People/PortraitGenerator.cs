/*
 * Builds portraits by picking one head, haircut, pair of glasses and background independently from
 * the lists of a gender. FromSettings reads the lists from the settings, except the backgrounds,
 * which are numbered keys shared by both genders. AllLayers gathers the ids that a draw can choose
 * from these lists.
 */
namespace Game.Progression.People;

/// <summary>The layers from which the portraits of one gender are drawn.</summary>
public sealed record PortraitGeneratorData(
    List<string> HeadIds, List<HaircutData> HaircutIds, List<string> GlassesIds, IReadOnlyList<string> BackgroundIds)
{
    internal IEnumerable<string> AllLayers =>
        [.. HeadIds, .. HaircutIds.SelectMany(haircut => new[] { haircut.TopId, haircut.BottomId }), .. GlassesIds, .. BackgroundIds];
}

/// <summary>Puts portraits together from layers drawn at random.</summary>
public sealed class PortraitGenerator(PortraitGeneratorData male, PortraitGeneratorData female)
{
    private const int BackgroundCount = 20;

    private static readonly PortraitData Fallback = new();
    /// <summary>
    /// Gives "bg_01" to "bg_20", as the numbers are padded to two digits.
    /// </summary>
    private static readonly IReadOnlyList<string> BackgroundIds = NameGenerator.NumberedKeys("bg_", BackgroundCount);

    /// <summary>
    /// Union removes duplicates, so the shared backgrounds appear once.
    /// </summary>
    internal IEnumerable<string> AllLayers => male.AllLayers.Union(female.AllLayers);

    public static PortraitGenerator FromSettings(ResourceService resources) => new(
        new(resources.Get(Const.Settings.PortraitGenerator.MaleHeads),
            resources.Get(Const.Settings.PortraitGenerator.MaleHaircuts),
            resources.Get(Const.Settings.PortraitGenerator.MaleGlasses),
            BackgroundIds),
        new(resources.Get(Const.Settings.PortraitGenerator.FemaleHeads),
            resources.Get(Const.Settings.PortraitGenerator.FemaleHaircuts),
            resources.Get(Const.Settings.PortraitGenerator.FemaleGlasses),
            BackgroundIds));

    public PortraitData GetRandomPortraitFor(Gender gender)
    {
        if (gender is Gender.male or Gender.female) return DrawFrom(gender == Gender.male ? male : female);
        Log.Error("Unknown gender while generating portrait, returning fallback portrait");
        // This shared instance has IsRandom false, unlike a drawn portrait.
        return Fallback;
    }

    /// <summary>
    /// A haircut is drawn as one pair, so its front and back layers belong together. Each empty
    /// list falls back on its own, without affecting the other layers.
    /// </summary>
    private static PortraitData DrawFrom(PortraitGeneratorData layers) => new()
    {
        HeadId = Draw(layers.HeadIds, Fallback.HeadId),
        HaircutData = Draw(layers.HaircutIds, Fallback.HaircutData),
        GlassesId = Draw(layers.GlassesIds, Fallback.GlassesId),
        BackgroundId = Draw(layers.BackgroundIds, Fallback.BackgroundId),
        IsRandom = true,
    };

    private static T Draw<T>(IReadOnlyList<T> choices, T fallback) => choices.Count == 0 ? fallback : choices[Rng.Range(0, choices.Count)];
}
