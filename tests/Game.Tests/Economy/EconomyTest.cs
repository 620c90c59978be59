namespace Game.Tests.Economy;

/// <summary>The whole game on the shipped tables, with a note of the windows asked for in place of the windows.</summary>
public abstract class EconomyTest : IDisposable
{
    private TestGame? _game;

    // In the band of happiness that pays the plain wage.
    protected EconomyTest() => Setup.Settings[Const.Settings.Default.DefaultHappiness] = 70;

    protected TestSetup Setup { get; } = TestSetup.WithoutAchievements();

    /// <summary>Started at its first use, so that a test can change <see cref="Setup"/> before.</summary>
    protected TestGame Game => _game ??= TestGame.Playing(Setup.WithRecordedWindows());

    protected ResourceService Tables => Game.Tables;
    protected IPlayerService Player => Game.Player;
    protected ICurrency Money => Game.Money;
    protected ICurrency Crystals => Game.Crystals;
    protected IJobsService Jobs => Game.Jobs;
    protected ISkillService Skills => Game.Skills;
    protected IBoosterService Boosters => Game.Boosters;
    protected IMoneyGeneratorService Income => Game.Income;
    protected double Wage => Jobs.CurrentJob.CurrentValue!.BaseMoneyIncome;
    protected ITimeSkipService TimeSkips => Game.TimeSkips;
    protected IGameEventsService Events => Game.Events;

    public void Dispose()
    {
        _game?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void EditSave(string key, Func<string, string> change)
    {
        var save = Game.Close().ReadSave();
        save[key] = change(save[key]);
        Game.WriteSave(save);
    }
}
