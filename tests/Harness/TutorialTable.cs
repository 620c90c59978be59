using Newtonsoft.Json.Linq;

namespace Harness;

/// <summary>What a player who has been through all tutorials keeps of them.</summary>
internal static class TutorialTable
{
    /// <summary>The events that open a feature for good, as opposed to gifts and passing locks.</summary>
    public static readonly GameEventType[] LastingEvents =
    [
        GameEventType.enableTutorialQuestView, GameEventType.enableMoneyTimeDetail, GameEventType.enableGoalKnowledgeAndLevel,
        GameEventType.enableStatDecline, GameEventType.enableLevelView, GameEventType.enableBoosterView,
    ];

    public static IEnumerable<string> Ids => JArray.Parse(TestTables.Shipped("tutorial")).Select(row => (string)row["ID"]!);
}
