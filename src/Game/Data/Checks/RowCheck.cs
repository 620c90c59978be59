namespace Game.Data.Checks;

/// <summary>The questions that can be asked of one row; each answers whether all was well.</summary>
public sealed class RowCheck(DataReport report, string table, string row)
{
    /// <param name="problem">What is wrong, and what would mend it.</param>
    public bool Require(bool holds, string problem)
    {
        if (!holds) report.Faults.Add(new DataFault(table, row, problem));
        return holds;
    }

    /// <summary>Reports the problem, with the reason, when the attempt throws.</summary>
    public bool Succeeds(Action attempt, string problem)
    {
        try
        {
            attempt();
            return true;
        }
        catch (Exception exception)
        {
            return Require(false, $"{problem}: {exception.Message}");
        }
    }

    public bool Id<T>(CollectionRepository<T> other, string? id) where T : class, IId =>
        Require(other.TryGet(id, out _), $"'{id}' is not in {other.FileName}.json; add that row or name an existing one");

    /// <summary>The name is that of a class that <see cref="DiFactory{T}"/> can create.</summary>
    public bool Kind<T>(string? className) where T : class => Require(
        DiFactory<T>.GetAll().ContainsKey(className ?? ""),
        $"'{className}' is no {typeof(T).Name}; use one of {string.Join(", ", DiFactory<T>.GetAll().Keys.Order())}");

    /// <summary>The key has a text; that it has one in every language is checked with the text table.</summary>
    public bool Text(string? key) => Require(
        report.Tables.Localization.Strings.ContainsKey(key ?? ""),
        $"the text '{key}' is missing; add it to localization_base.json");

    public bool Picture(string? key) =>
        Require(AssetLoader.Exists<Sprite>(key), $"the picture '{key}' is missing; add it to assets/art or to its keys.json");
}
