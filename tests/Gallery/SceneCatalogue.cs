namespace Gallery;

/// <summary>All scenes, found by their base class.</summary>
public static class SceneCatalogue
{
    private const string Ending = "Scene";

    private static readonly SortedDictionary<string, Type> Types = new(typeof(Scene).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Scene)) && !type.IsAbstract)
        .ToDictionary(type => type.Name.EndsWith(Ending, StringComparison.Ordinal) ? type.Name[..^Ending.Length] : type.Name));

    public static IEnumerable<string> Names => Types.Keys;

    /// <summary>Returns the scene with exactly that name or, if there is none, all scenes whose names contain the word.</summary>
    public static string[] Matching(string word) =>
        Names.FirstOrDefault(name => name.Equals(word, StringComparison.OrdinalIgnoreCase)) is { } exact
            ? [exact]
            : [.. Names.Where(name => name.Contains(word, StringComparison.OrdinalIgnoreCase))];

    internal static Scene Create(string name) => (Scene)Activator.CreateInstance(Types[name], nonPublic: true)!;
}
