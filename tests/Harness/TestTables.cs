using Newtonsoft.Json.Linq;

namespace Harness;

/// <summary>The shipped tables with a test's changes.</summary>
public sealed class TestTables(TestSetup setup) : IPrototypeFileProvider
{
    /// <summary>The shipped text of a table.</summary>
    public static string Shipped(string table) => File.ReadAllText(AssetFolder.PathOf($"balance/{table}.json"));

    public string? GetFile(string fileName)
    {
        string? text = setup.Tables.GetValueOrDefault(fileName) ?? new ResourcesPrototypeFileProvider().GetFile(fileName);
        return fileName == "generalSettings" && setup.Settings.Count > 0 ? WithSettings(JArray.Parse(text ?? "[]")) : text;
    }

    public void SaveFile(string fileName, string json) => setup.Tables[fileName] = json;

    private string WithSettings(JArray shipped)
    {
        var changed = setup.Settings.Select(pair => new JObject { ["ID"] = pair.Key.ValueKey, ["Value"] = JToken.FromObject(pair.Value) });
        return new JArray(changed.Concat<JToken>(shipped).DistinctBy(row => (string?)row["ID"])).ToString();
    }
}
