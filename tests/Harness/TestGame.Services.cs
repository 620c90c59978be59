namespace Harness;

// Shortcuts for the services that tests use most. After a restart they return new objects.
public sealed partial class TestGame
{
    public ResourceService Tables => Get<ResourceService>();
    public IGameEventsService Events => Get<IGameEventsService>();
    public IPlayerService Player => Get<IPlayerService>();
    public IJobsService Jobs => Get<IJobsService>();
    public ISkillService Skills => Get<ISkillService>();
    public IShopService Shop => Get<IShopService>();
    public IMoneyGeneratorService Income => Get<IMoneyGeneratorService>();
    public IBoosterService Boosters => Get<IBoosterService>();
    public ITimeSkipService TimeSkips => Get<ITimeSkipService>();
    public IQuestService Goals => Get<IQuestService>();
    public ITutorialQuestService Tasks => Get<ITutorialQuestService>();
    public IStoriesService Stories => Get<IStoriesService>();
    public IAchievementsService Achievements => Get<IAchievementsService>();
    public IIAPService Products => Get<IIAPService>();
    public SimulatedVideoPlayer Video => Get<SimulatedVideoPlayer>();
    public ICurrency Money => Get<IMoneyService>().Money;
    public ICurrency Crystals => Get<IMoneyService>().PremiumMoney;

    /// <summary>Only for games with <see cref="TestSetup.WithRecordedWindows"/>.</summary>
    public RecordedWindows RecordedWindows => Get<RecordedWindows>();

    /// <summary>The game's own time, in ticks.</summary>
    public long Now => Get<ILifeCycleService>().GameDateTimeLong;

    /// <summary>Returns a list to which every sound is added when it is played, under its name without the number of the variant.</summary>
    public List<string> Listen()
    {
        var heard = new List<string>();
        Get<SoundService>().Played += clip => heard.Add(clip.Name.Split('.')[0]);
        return heard;
    }

    /// <summary>How often the event has been reported to the analytics.</summary>
    public int CountOf(EventKeyTokens token) => Get<AnalyticService>().CountOf(token.KEY);
}
