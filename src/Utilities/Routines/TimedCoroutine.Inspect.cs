/*
 * Draws a routine's list row and page for developers, where the Yield button runs a single slice
 * by hand through MoveNext.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public partial class TimedCoroutine : IDUVO, IDUVO_ListInspect
{
    public virtual void InspectInList(ref int edited, int ind)
    {
        if (Icon.Enter.Click()) edited = ind;
        if (Exited) (DoneFully ? Icon.Done : Icon.Empty).Draw(defaultButtonSize);

        var version = EnumeratorVersion >= 2 ? $"v: {EnumeratorVersion} " : "";
        $"{NameForInspector}: {State} {version}{(_task is null ? "[CORO]" : "[TASK]")} [{_yields}y {_frames}f]".DuvoLabel(State).Write();
    }

    public virtual void Inspect()
    {
        if (!Exited)
        {
            // A click only sets a flag, so Yield stays on offer until the next step ends the
            // routine.
            if (!_stopAndCancel && "Stop & Cancel".DuvoLabel().Click()) StopAndCancel();
            if ("Yield".DuvoLabel().Click().Nl()) MoveNext();
        }

        State.DuvoLabel().WriteBig();
    }
}
