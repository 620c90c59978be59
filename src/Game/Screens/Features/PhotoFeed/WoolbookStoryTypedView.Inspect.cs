using Game.Screens.Features.PhotoFeed.StoryRows;

namespace Game.Screens.Features.PhotoFeed;

public sealed partial class WoolbookStoryTypedView
{
    protected override void InspectWindow()
    {
        var canPlay = Step.Value == StoryStepType.WaitingForActionResponse && _selectedAction is null && _actionViews.Count > 1;
        if (canPlay && "Play Disappear".DuvoLabel().Click().Nl()) PlayDisappear(_actionViews.Instances[1]);
    }

    /// <summary>The rows of the other answers leave and come back, because no answer was chosen.</summary>
    private void PlayDisappear(ActionView kept)
    {
        foreach (var row in _actionViews.Instances.Where(row => row != kept)) _storyCollector.Add(row.PlayDisappearAnimation());
        _storyCollector.Add(Tween.After(this, 2 * StoryMoves.Seconds, () => Step.Value = StoryStepType.ActionFill));
    }
}
