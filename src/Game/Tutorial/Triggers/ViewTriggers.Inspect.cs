using static Tarnwick.Inspect.duvo;

namespace Game.Tutorial.Triggers;

public partial class ViewTutorialTrigger : IDUVO_ListInspect
{
    private protected virtual string Summary => $"View Type: {_viewType}";

    private protected ViewType WatchedView => _viewType;

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        (CheckStart() ? PageIcon.Done : PageIcon.Close).Draw(defaultButtonSize);
        Summary.DuvoLabel().Write();
    }
}

public sealed partial class ViewClosedTutorialTrigger
{
    private protected override string Summary => $"{base.Summary} is closed";
}

public sealed partial class ViewCareerTutorialTrigger
{
    private protected override string Summary => $"When view is {WatchedView}. With job: {_jobKey}";
}
