using System.Reflection;

namespace Game.Tests.Economy;

/// <summary>The whole game on the shipped tables, with a note of the windows asked for in place of the windows.</summary>
public abstract class EconomyTest : IDisposable
{
    private TestGame? _game;

    // Achievements would slip their own rewards into the sums.
    protected TestSetup Setup { get; } = new() { Tables = { ["achievements"] = "[]" } };

    protected List<object> Requests { get; } = [];
    protected TestGame Game => _game ??= TestGame.Playing(Setup with { Services = services => services.Use(WindowNotes.Into(Requests)) });

    protected ResourceService Tables => Game.Get<ResourceService>();
    protected IPlayerService Player => Game.Get<IPlayerService>();
    protected ICurrency Money => Game.Get<IMoneyService>().Money;
    protected ICurrency Cryptals => Game.Get<IMoneyService>().PremiumMoney;
    protected IJobsService Jobs => Game.Get<IJobsService>();
    protected ISkillService Skills => Game.Get<ISkillService>();
    protected IBoosterService Boosters => Game.Get<IBoosterService>();
    protected IMoneyGeneratorService Income => Game.Get<IMoneyGeneratorService>();
    protected ITimeSkipService TimeSkips => Game.Get<ITimeSkipService>();
    protected IGameEventsService Events => Game.Get<IGameEventsService>();
    protected long Now => Game.Get<ILifeCycleService>().GameDateTimeLong;

    public void Dispose()
    {
        _game?.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>To be called before the game is first used.</summary>
    protected void StartInJob(string id) => Setup.Save["JobsService/_currentJobId"] = $"\"{id}\"";

    protected TimerBoosterState AddTimed(BoosterType type, double value, TimeSpan length)
    {
        var booster = new TimerBoosterState("timed", value, Now + length.Ticks, length.Ticks, RewardSource.Drone);
        Boosters.AddBooster(booster, type);
        return booster;
    }

    protected void AddPermanent(BoosterType type, double value) =>
        Boosters.AddBooster(new BoosterStateBase("permanent", value, RewardSource.Premium), type);

    protected void EditSave(string key, Func<string, string> change)
    {
        var save = Game.Close().ReadSave();
        save[key] = change(save[key]);
        Game.WriteSave(save);
    }

    public class WindowNotes : DispatchProxy
    {
        private List<object> _requests = [];

        public static IViewService Into(List<object> requests)
        {
            var views = Create<IViewService, WindowNotes>();
            ((WindowNotes)views)._requests = requests;
            return views;
        }

        protected override object? Invoke(MethodInfo? method, object?[]? args)
        {
            if (method!.Name is nameof(IViewService.Show) or nameof(IViewService.QueuePopup))
                _requests.Add(method.IsGenericMethod ? Activator.CreateInstance(method.GetGenericArguments()[0])! : args![0]!);

            return method.Name switch
            {
                "get_" + nameof(IViewService.LatestTopVisibleView) => new R3.ReactiveProperty<ViewType>(),
                "get_" + nameof(IViewService.InnerStateChanged) => new R3.Subject<Void>(),
                nameof(IViewService.AddHardDelayToken) or nameof(IViewService.AddSoftDelayToken) => args![0],
                _ when method.ReturnType == typeof(Task) => Task.CompletedTask,
                _ when method.ReturnType == typeof(void) || !method.ReturnType.IsValueType => null,
                _ => Activator.CreateInstance(method.ReturnType),
            };
        }
    }
}
