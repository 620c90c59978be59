using Newtonsoft.Json.Linq;

namespace Harness;

/// <summary>The lasting effects of the tutorials on a player who has finished all of them.</summary>
internal static class TutorialTable
{
    /// <summary>The tutorial events that enable a feature permanently.</summary>
    public static readonly GameEventType[] LastingEvents =
    [
        GameEventType.enableTutorialQuestView, GameEventType.enableMoneyTimeDetail, GameEventType.enableGoalKnowledgeAndLevel,
        GameEventType.enableStatDecline, GameEventType.enableLevelView, GameEventType.enableBoosterView,
    ];

    public static IEnumerable<string> Ids => JArray.Parse(TestTables.Shipped("tutorial")).Select(row => (string)row["ID"]!);
}
