using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

/// <summary>An object that an editor writes to its file when its page reports a change.</summary>
public interface IStoredAsset
{
    void Store();
}

/// <summary>A settings file among the assets, for the tool mode. Only the settings that were changed are written.</summary>
/// <param name="name">The name of the file without its extension.</param>
/// <param name="inspect">Draws the page of the settings and returns them with the user's changes.</param>
public sealed class SettingsAsset<T>(string name, Func<T, T> inspect) : IDUVO, IStoredAsset where T : class
{
    private readonly string _path = AssetFolder.PathOf($"{name}.json");
    private JObject? _stored;
    private bool _isRead;

    /// <summary>Null when the file cannot be read. It is then never written.</summary>
    public T? Value
    {
        get
        {
            if (!_isRead) Read();
            return field;
        }
        set
        {
            // Only what differs from the file is written later.
            if (!_isRead) Read();
            field = value;
        }
    }

    public void Inspect()
    {
        if (Value is { } value) Value = inspect(value);
        else $"{_path} cannot be read; the log says why.".DuvoLabel().WriteWarning();
    }

    public void Store()
    {
        if (Value is null || _stored is null) return;

        var current = JObject.FromObject(Value);
        var changed = current.Properties().Where(property => !JToken.DeepEquals(property.Value, _stored[property.Name])).ToList();
        if (changed.Count > 0 && Log.Guard(() => Write(changed), _path)) _stored = current;
    }

    private void Read()
    {
        _isRead = true;
        Log.Guard(() =>
        {
            Value = JsonConvert.DeserializeObject<T>(File.ReadAllText(_path));
            _stored = Value is null ? null : JObject.FromObject(Value);
        }, _path);
    }

    // Reads the file again, because somebody may have edited it meanwhile.
    private void Write(List<JProperty> changed)
    {
        var text = File.ReadAllText(_path);
        foreach (var property in changed) text = Replace(text, property.Name, property.Value.ToString(Formatting.None));
        SafeFile.Write(_path, text);
    }

    /// <summary>Replaces one value in the text, so that everything else keeps its format.</summary>
    private static string Replace(string text, string name, string value)
    {
        using var reader = new JsonTextReader(new StringReader(text));
        var start = -1;
        var end = -1;
        while (reader.Read())
        {
            if (reader.Depth != 1 || reader.TokenType != JsonToken.PropertyName || reader.Value as string != name) continue;

            start = PositionOf(reader, text);
            reader.Read();
            reader.Skip();
            end = PositionOf(reader, text);
        }

        if (start >= 0) return $"{text[..start]} {value}{text[end..]}";

        var rest = text.LastIndexOf('}');
        var settings = text[..rest].TrimEnd();
        var comma = settings.EndsWith('{') ? "" : ",";
        return $"{settings}{comma}\n  \"{name}\": {value}\n{text[rest..]}";
    }

    // After a name, the reader stands behind the colon.
    private static int PositionOf(JsonTextReader reader, string text)
    {
        var line = 0;
        for (var number = 1; number < reader.LineNumber; number++) line = text.IndexOf('\n', line) + 1;
        return line + reader.LinePosition;
    }
}
