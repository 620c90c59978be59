namespace Tarnwick.Utils;

/// <summary>Splits a JSON text for reading, one level at a time. Values keep their exact text.</summary>
public sealed partial class EncodedJsonInspector(string? data = null)
{
    private JsonBase _rootJson = new JsonString(data ?? "");

    public JsonBase RootJson => _rootJson;

    /// <summary>The text before the JSON, such as the address that it came from.</summary>
    public string JsonDestination { get; private set; } = "";

    public bool TriedToDecodeAll { get; private set; }

    public void TryToDecodeAll()
    {
        TriedToDecodeAll = true;
        if (_rootJson is JsonString { Data: { Length: > 0 } text } root)
        {
            var start = text.IndexOfAny(['{', '[']);
            JsonDestination += start < 0 ? text : text[..start];
            root.Data = start < 0 ? "" : text[start..];
        }

        using var errors = new ErrorSeries();
        _rootJson = _rootJson.DecodeAll(errors);
    }
}
