/*
 * Draws a task waiter as a page or as a list row, showing the result once there is one and the
 * state until then. Both paths test Failure before they call TryGetValue, which takes a completed
 * task out of the waiter and throws if it failed.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class LogicWrappers
{
    public sealed partial class TaskResultWaiter<T> : IDUVO, IDUVO_ListInspect
    {
        // Reading the status would take the failure away from the owner, to whom TryGetValue throws it.
        private string? Failure => _task switch
        {
            { IsCanceled: true } => "Canceled",
            { Exception: { } exception } => exception.GetBaseException().Message,
            _ => null,
        };

        /// <summary>
        /// Evaluate only when Failure is null, as TryGetValue would throw here otherwise;
        /// InspectStatus ensures that with its ?? operator.
        /// </summary>
        private string? Warning => TryGetValue(out var result) ? (result as INeedAttention)?.NeedAttention() : null;

        public void Inspect()
        {
            if (Failure is { } failure) failure.DuvoLabel().WriteWarning();
            else if (TryGetValue(out var result)) result.Try_Nested_Inspect();
            else Status.DuvoLabel().Nl();
        }

        public void InspectInList(ref int edited, int index)
        {
            InspectStatus();
            // A result that can draw its own row replaces the name and the enter button below.
            if (Failure is null && TryGetValue(out var result) && result is IDUVO_ListInspect row)
            {
                row.InspectInList(ref edited, index);
                return;
            }

            if (GetReadOnlyName().DuvoLabel().ClickLabel()) edited = index;
            if (Icon.Enter.Click()) edited = index;
        }

        private void InspectStatus()
        {
            if ((Failure ?? Warning) is { } problem)
            {
                Icon.Warning.Draw(problem, defaultButtonSize);
                return;
            }

            // A task that completed with null has been dropped by now, so it shows as NotStarted.
            var status = GetStatusEnum();
            var icon = status switch
            {
                StatusEnum.Ready => Icon.Done,
                StatusEnum.NotStarted => Icon.InActive,
                StatusEnum.Yielding => Icon.Wait,
                _ => Icon.Warning,
            };
            icon.Draw(status.ToString(), defaultButtonSize);
        }
    }
}
