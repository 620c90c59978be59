/*
 * Draws the countdown's progress in percent, its editable duration, and buttons that restart or
 * advance it.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public sealed partial class SerializableTimeInterval : IDUVO
{
    private const int SecondsToSkip = 30;

    void IDUVO.Inspect()
    {
        $"Progress: {(int)(FractionPassed * 100)}".DuvoLabel().Nl();
        "Duration (sec)".DuvoLabel().Edit(ref _durationInsSeconds).Nl();
        // Restarts from now with the present duration, rounded to whole milliseconds.
        if ("Start".DuvoLabel().Click()) Start(Duration);
        if ($"Skip {SecondsToSkip} sec".DuvoLabel().Click().Nl()) SkipSeconds(SecondsToSkip);
    }
}
