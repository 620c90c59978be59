/*
 * Draws the debug inspector of a quest, both as a page and as a row in a list, and lets a
 * developer edit its state, progress and rewards. State edits go through ChangeState, which uses
 * the normal Reset, Start and Complete steps where they exist, so that subscriptions match the new
 * state.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Quests;

public abstract partial class QuestBase : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    string IGotReadOnlyName.GetReadOnlyName() => $"[{State.Value}] {Prototype.GetNameForInspector()}";

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered) InspectProgress();
        $"Trigger ({Trigger.GetNameForInspector()})".DuvoLabel().Enter_Inspect(Trigger).Nl();
        var edited = Edit_Record(Prototype, nameof(Prototype.Rewards));
        // The edited row is a new record, so it must be assigned back to Prototype; its rewards
        // pass through Complete first.
        if (edited != Prototype) Prototype = edited with { Rewards = RewardPrototype.Complete(edited.Rewards) };
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        var isLocked = State.Value == QuestState.Closed && !CanStart();
        if (isLocked) PageIcon.Lock.Draw(Trigger.GetNameForInspector(), defaultButtonSize);
        else StateIcon().Draw(State.Value == QuestState.Completed ? "Ready to Claim the Reward" : $"{State.Value}", defaultButtonSize);
        // The single | evaluates both operands, so the label is still drawn when the button was
        // clicked.
        if (PageIcon.Enter.Click("Inspect") | this.GetNameForInspector().DuvoLabel(Styles.ListLabel).ClickLabel()) edited = index;
    }

    private PageIcon StateIcon() => State.Value switch
    {
        QuestState.Closed => PageIcon.Unlock,
        QuestState.InProgress => PageIcon.Wait,
        QuestState.Completed => PageIcon.Active,
        QuestState.Claimed => PageIcon.Done,
        _ => PageIcon.Warning,
    };

    private void InspectProgress()
    {
        GetType().Name.DuvoLabel().Nl();
        $"Tier: {Prototype.Tier}  Id: {Prototype.ID}".DuvoLabel().Nl();
        var state = State.Value;
        "Quest State".DuvoLabel(100).Edit_Enum(ref state).Nl();
        if (state != State.Value) ChangeState(state);
        if (Goal <= 0) return;

        var progress = Progress;
        $"Progress ({ProgressString})".DuvoLabel(180).Write();
        // The upper limit grows with the progress, so a value of 12 with a goal of 10 is not cut
        // to 10.
        Edit(ref progress, 0, Math.Max(Goal, progress)).Nl();
        // Sets the value directly instead of through Update, so reaching the goal here does not
        // complete the quest.
        if (progress != Progress) Progress = progress;
    }

    private void ChangeState(QuestState state)
    {
        // Start logs an error unless the quest is Closed, so Reset must come first; it also clears
        // the progress.
        if (state is QuestState.Closed or QuestState.InProgress) Reset();
        if (state == QuestState.InProgress)
        {
            // It may be completed at once, for example if the player has the job already.
            Start();
            return;
        }

        if (state == QuestState.Completed) Complete();
        // Claimed and Failed reach this point without Reset or Complete, so the subscriptions end
        // here. Setting Claimed this way pays no reward and reports no claim.
        _sources.Stop();
        State.Value = state;
    }
}
