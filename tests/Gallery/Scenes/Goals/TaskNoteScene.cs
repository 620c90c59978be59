using Gallery.Scenes.MainMenu;

namespace Gallery.Scenes.Goals;

internal sealed class TaskNoteScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("done", () => Tasks.GetCurrentQuest()!.Complete()),
        new("collected", () => Game.Tap("Collect"), 3),
        new("with a time limit", FinishOpening, 3),
    ];

    private ITutorialQuestService Tasks => Game.Get<ITutorialQuestService>();

    private void FinishOpening()
    {
        while (!Tasks.IsClaimed(TutorialQuestService.ComebackQuestId) && Tasks.GetCurrentQuest() is { } task)
        {
            task.Complete();
            Tasks.Claim(task);
        }

        // The end of the opening asks for a rating.
        Game.RunUntil(() => Game.TopWindow == ViewType.RateWindowView);
        Game.Settle().Escape();
    }
}
