using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class LogicWrappers
{
    public sealed partial class TaskResultWaiter<T> : IDUVO, IDUVO_ListInspect
    {
        public void Inspect()
        {
            if (!TryGetValue(out var result)) Status.DuvoLabel().Nl();
            else result.Try_Nested_Inspect();
        }

        public void InspectInList(ref int edited, int index)
        {
            var state = GetStatusEnum() switch
            {
                StatusEnum.Ready => Icon.Done,
                StatusEnum.NotStarted => Icon.InActive,
                _ => IsRunning ? Icon.Wait : Icon.Warning,
            };
            state.Draw(defaultButtonSize);
            if (TryGetValue(out var result) && result is IDUVO_ListInspect row)
            {
                row.InspectInList(ref edited, index);
                return;
            }

            if (GetReadOnlyName().DuvoLabel().ClickLabel()) edited = index;
            if (Icon.Enter.Click()) edited = index;
        }
    }
}
