/*
 * Draws the loading state, a switch for the log line that UpdateTime writes, the game time and the
 * panel of the time provider.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.App.LifeCycle;

public sealed partial class LifeCycleService : IDUVO
{
    private bool _updateTimeLogEnabled;

    void IDUVO.Inspect()
    {
        $"Locading State: {LoadingState}".DuvoLabel().Nl();
        "Update Time Log".DuvoLabel("A line in the log for each second of the game").ToggleIcon(ref _updateTimeLogEnabled).Nl();
        $"Game Time: {GameDateTime}".DuvoLabel().Nl();
        (TimeProvider as IDUVO).Nested_Inspect();
    }
}
