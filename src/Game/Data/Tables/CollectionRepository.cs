/*
 * Loads a JSON table into a dictionary that Get and TryGet search by id. Load takes the text from
 * the given provider, or from the shipped files when that text is missing or empty, and
 * TableReader turns it into rows. Get throws for an unknown id, while TryGet also accepts null.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Data.Tables;

/// <summary>A balance table: its rows by id, in the order of the file.</summary>
public sealed partial class CollectionRepository<T>(IPrototypeFileProvider fileProvider) : IRepository where T : class, IId
{
    private readonly IPrototypeFileProvider _fallbackProvider = new ResourcesPrototypeFileProvider();

    public Dictionary<string, T> Data { get; } = [];

    public bool IsLoaded { get; private set; }

    /// <summary>The name of the file that was loaded last, without its extension.</summary>
    public string FileName { get; private set; } = typeof(T).Name;

    public T Get(string id) => TryGet(id, out var record) ? record : throw new KeyNotFoundException($"Element with id {id} no exist");

    public bool TryGet(string? id, [NotNullWhen(true)] out T? record)
    {
        record = id is null ? null : Data.GetValueOrDefault(id);
        return record is not null;
    }

    public void Load(string fileName)
    {
        FileName = fileName;
        // The dictionary is emptied in place, so references to Data stay valid, but a load that
        // fails after this leaves it empty.
        Data.Clear();
        if (ReadFile() is not { } text || TableReader.Read<T>(fileName, text) is not { } rows) return;

        // Has to come before the loop, because TryAdd throws on a null key.
        if (rows.RemoveAll(row => row.ID is null) > 0) Log.Error("ID of the list element was null. FIle: " + fileName);
        foreach (var row in rows)
        {
            // The first row with an id stays: of the ids a, b, a, the third is logged and dropped.
            if (!Data.TryAdd(row.ID, row)) Log.Error($"Same ID {row.ID} already added in {fileName}");
        }
        IsLoaded = true;
    }

    public override string ToString() => typeof(T).Name;

    private string? ReadFile()
    {
        if (fileProvider.GetFile(FileName) is { Length: > 0 } text) return text;

        var fallback = _fallbackProvider.GetType().Name;
        Log.Info($"Loaded file {FileName} was null, using {fallback} provider");
        if (_fallbackProvider.GetFile(FileName) is { Length: > 0 } shipped) return shipped;

        Log.Error($"Fallback {fallback} provider for {FileName} failed, aborting");
        return null;
    }
}
