namespace Game.Screens.Features.Tasks;

public sealed partial class TutorialQuestView
{
    private int _eventCount;

    /// <summary>The last thing that happened to the note, for developers.</summary>
    private string DebugEvent
    {
        get;
        set
        {
            field = value;
            _eventCount++;
        }
    } = "";

    public override void Inspect()
    {
        $"Quest Collector Connections: {_questCollector.Count}".DuvoLabel().Nl();
        $"Latest event : {DebugEvent} ({_eventCount})".DuvoLabel().Nl();
        if (PageIcon.Refresh.Click("Show the current task")) UpdateCurrentQuest();
        if (_currentQuest is { } current && "Update View".DuvoLabel().Click()) SetViewState(current.State.Value);
        duvo.Nl();
        if (_currentQuest is not { } quest) return;

        $"Current Quest: {quest.GetType().Name}".DuvoLabel().Nl();
        (quest as IDUVO)?.Nested_Inspect().Nl();
    }
}
