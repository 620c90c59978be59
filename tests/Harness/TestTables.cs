using Newtonsoft.Json.Linq;

namespace Harness;

/// <summary>The shipped tables with a test's changes.</summary>
internal sealed class TestTables(TestSetup setup) : IPrototypeFileProvider
{
    private readonly ResourcesPrototypeFileProvider _shipped = new();

    public string? GetFile(string fileName)
    {
        string? text = setup.Tables.GetValueOrDefault(fileName) ?? _shipped.GetFile(fileName);
        return fileName == "generalSettings" && setup.Settings.Count > 0 ? WithSettings(JArray.Parse(text ?? "[]")) : text;
    }

    public void SaveFile(string fileName, string json) => setup.Tables[fileName] = json;

    private string WithSettings(JArray shipped)
    {
        var changed = setup.Settings.Select(pair => new JObject { ["ID"] = pair.Key.ValueKey, ["Value"] = JToken.FromObject(pair.Value) });
        return new JArray(changed.Concat<JToken>(shipped).DistinctBy(row => (string?)row["ID"])).ToString();
    }
}
