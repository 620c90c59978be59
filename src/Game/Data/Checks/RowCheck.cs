namespace Game.Data.Checks;

/// <summary>Checks the values of one row. Each method reports a fault and returns false when its check fails.</summary>
public sealed class RowCheck(DataReport report, string table, string row)
{
    /// <param name="problem">What is wrong, and how to repair it.</param>
    public bool Require(bool holds, string problem)
    {
        if (!holds) report.Faults.Add(new DataFault(table, row, problem));
        return holds;
    }

    /// <summary>Reports the problem and the exception's message when the action throws.</summary>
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

    /// <summary>Checks that <see cref="DiFactory{T}"/> can create the class.</summary>
    public bool Kind<T>(string? className) where T : class => Require(
        DiFactory<T>.GetAll().ContainsKey(className ?? ""),
        $"'{className}' is no {typeof(T).Name}; use one of {string.Join(", ", DiFactory<T>.GetAll().Keys.Order())}");

    /// <summary>Checks that the key has a text. <see cref="TextCheck"/> checks the languages.</summary>
    public bool Text(string? key) => Require(
        report.Tables.Localization.Strings.ContainsKey(key ?? ""),
        $"the text '{key}' is missing; add it to localization_base.json");

    public bool Picture(string? key) =>
        Require(AssetLoader.Exists<Sprite>(key), $"the picture '{key}' is missing; add it to assets/art or to its keys.json");
}
