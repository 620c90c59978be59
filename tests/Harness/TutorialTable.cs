using Newtonsoft.Json.Linq;

namespace Harness;

/// <summary>The shipped table of tutorials.</summary>
internal static class TutorialTable
{
    public static IEnumerable<string> Ids => JArray.Parse(TestTables.Shipped("tutorial")).Select(row => (string)row["ID"]!);
}
