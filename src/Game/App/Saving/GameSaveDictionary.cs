using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Game.App.Saving;

/// <summary>The entries of a save, by key.</summary>
public interface ServicesPersistantDataDictionary
{
    bool TryGetValue(string key, [MaybeNullWhen(false)] out string value);
}

/// <summary>The entries as the preference store holds them, one preference each.</summary>
public sealed class PlayerPrefsAsDictionary : ServicesPersistantDataDictionary
{
    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value)
    {
        value = Preferences.Has(key) ? Preferences.GetString(key) : null;
        return value is not null;
    }
}

/// <summary>The entries as the save file holds them: the two parallel lists "keys" and "values".</summary>
public sealed class GameSaveDictionary(IEnumerable<KeyValuePair<string, string>> entries)
    : OrderedDictionary<string, string>(entries), ServicesPersistantDataDictionary
{
    /// <summary>Throws when the text is anything but a whole save.</summary>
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
