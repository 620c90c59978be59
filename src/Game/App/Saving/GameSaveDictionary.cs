using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Game.App.Saving;

/// <summary>The entries of a save, by key.</summary>
public interface ServicesPersistantDataDictionary
{
    bool TryGetValue(string key, [MaybeNullWhen(false)] out string value);
}

/// <summary>The entries of a save that is stored in <see cref="Preferences"/>, one preference for each entry.</summary>
public sealed class PlayerPrefsAsDictionary : ServicesPersistantDataDictionary
{
    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value)
    {
        value = Preferences.Has(key) ? Preferences.GetString(key) : null;
        return value is not null;
    }
}

/// <summary>The entries of a save file, which stores them as two parallel lists, "keys" and "values".</summary>
public sealed class GameSaveDictionary(IEnumerable<KeyValuePair<string, string>> entries)
    : OrderedDictionary<string, string>(entries), ServicesPersistantDataDictionary
{
    /// <summary>Throws when the text is not a complete save.</summary>
    public static GameSaveDictionary Parse(string text)
    {
        if (JsonConvert.DeserializeObject<Lists>(text) is not { keys: { Length: > 0 } keys, values: { } values })
            throw new InvalidDataException("The file holds no save.");
        if (keys.Length != values.Length)
            throw new InvalidDataException($"The file holds {keys.Length} keys but {values.Length} values.");

        return new(keys.Zip(values, KeyValuePair.Create));
    }

    public string ToJson() => JsonConvert.SerializeObject(new Lists([.. Keys], [.. Values]));

    private sealed record Lists(string[]? keys, string[]? values);
}
