/*
 * Deserializes a whole JSON file into one object; a missing file counts as empty text, from which
 * Json.NET returns T's default.
 */
using Newtonsoft.Json;

namespace Game.Data.Tables;

/// <summary>A balance file that holds a single document.</summary>
public sealed class Repository<T>(IPrototypeFileProvider fileProvider) : IRepository
{
    public T? Data { get; private set; }

    public bool IsLoaded { get; private set; }

    public void Load(string fileName)
    {
        Data = JsonConvert.DeserializeObject<T>(fileProvider.GetFile(fileName) ?? "");
        IsLoaded = true;
    }
}
