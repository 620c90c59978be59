namespace Gallery.Scenes.Goals;

internal sealed class TaskNoteScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("done", () => Game.Tasks.GetCurrentQuest()!.Complete()),
        new("collected", () => Game.Tap("Collect"), 3),
        new("with a time limit", FinishOpening, 3),
    ];

    private void FinishOpening()
    {
        while (!Game.Tasks.IsClaimed(RowIds.Tasks.ComeBackInTwoHours) && Game.Tasks.GetCurrentQuest() is { } task)
        {
            task.Complete();
            Game.Tasks.Claim(task);
        }

        // The end of the opening asks for a rating.
        Game.AwaitWindow(ViewType.RateWindowView).Settle().Escape();
    }
}
