using Game.Screens.Features.PhotoFeed;
using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Stories;

public abstract partial class StoriesService
{
    private EnterExitContext DataSections => field ??= new EnterExitContext();

    private CollectionInspectorMeta StoriesMeta => field ??= new("Stories Prototypes", showAddButton: false);

    private protected void InspectData()
    {
        InspectedStories.Current.All = Stories;
        using var context = DataSections.StartContext();
        if (!DataSections.IsAnyEntered)
        {
            $"Unlocked: {_unlockedStories.Count} Completed: {_completedStories.Count} Total: {Stories.Count}".DuvoLabel().Nl();
            if ("Test Create All Rewards".DuvoLabel("Find rewards and conditions that are written wrongly").Click().Nl()) TestAnswers();
        }

        var changes = ChangeTrackStart();
        StoriesMeta.Enter_Dictionary(resources.StoriesPrototype.Data).Nl();
        InspectIds("Completed Stories", _completedStories);
        InspectIds("Unlocked Stories", _unlockedStories);
        InspectIds("Unlocked Triggers", _storyUnlockTriggers);
        InspectIds("Notifications", _unlockedStoriesNotificationsShown);
        if (changes) _version.Value++;
    }

    /// <summary>Creates the rewards of all answers without paying them, so that faults of the table appear in the log.</summary>
    private void TestAnswers()
    {
        foreach (var story in Stories)
        {
            foreach (var answer in story.Actions)
            {
                Log.Guard(() => answer.Rewards.ForEach(reward => Rewards.GetReward(reward)), story.ID);
                Log.Guard(() => answer.ActionConditions.ForEach(static condition => condition.IsMet()), story.ID);
            }
        }
    }

    private static void InspectIds(string name, List<string> ids)
    {
        if (name.DuvoLabel().AddCount(ids).IsEntered().Nl()) name.DuvoLabel().Edit_List(ids).Nl();
    }
}

public sealed partial class BizlarkStoriesService : IDUVO
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    private BizlarkStoriesScriptableObject Authoring => field ??= new BizlarkStoriesScriptableObject();

    [Inject] private IViewService Views { get; set; } = null!;

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered) InspectStories();
        if ("Data".DuvoLabel().IsEntered().Nl()) InspectData();
        "Wool Stories".DuvoLabel("Write new stories").Enter_Inspect(Authoring).Nl();
    }

    private void InspectStories()
    {
        if (GetNext() is { } next && "Trigger next".DuvoLabel("Show the next story").Click().Nl())
            Views.Show(new WoolbookStoryTypedView.Data(next)).Forget();
        if ("Reset".DuvoLabel("Forget all answers").Click().Nl()) Reset();
        foreach (var story in Stories)
        {
            if (IsCompleted(story.ID)) PageIcon.Done.Draw("Answered", defaultButtonSize);
            else if (CanShow(story)) PageIcon.Wait.Draw("Can be shown", defaultButtonSize);
            else PageIcon.Lock.Draw("Not unlocked yet", defaultButtonSize);
            var author = LocalizationUtils.GetLocalizedString(story.Name);
            $"{author}:{LocalizationUtils.GetLocalizedString(story.Hashtag)} | {story.ID}".DuvoLabel().Nl();
        }
    }
}
