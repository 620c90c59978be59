/*
 * Draws the result of the dependency check: a done icon after success, then the status text.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Analytics.Sinks;

public sealed partial class Singleton_Skyline : IDUVO
{
    private string _status = "Not checked";

    void IDUVO.Inspect()
    {
        if (IsInitialized) PageIcon.Done.Draw(defaultButtonSize);
        $"Status: {_status}".DuvoLabel().Nl();
    }
}
