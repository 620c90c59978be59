namespace Game.Economy.Player;

public sealed partial class PlayerService
{
    public Type SaveType => typeof(PlayerSave);

    public object GetSave() => new PlayerSave
    {
        Health = HealthStat.Value,
        Happiness = HappinessStat.Value,
        MinHealth = HealthStat.MinFraction,
        MinHappiness = HappinessStat.MinFraction,
        Respect = Respect.Value,
        Knowledge = Knowledge.Value,
        Level = Level.Value,
        Gender = _gender,
        Name = _name,
        HealthViewEnabled = HealthStat.ViewEnabled.Value,
        HappinessViewEnabled = HappinessStat.ViewEnabled.Value,
        LevelViewEnabled = SecondJobReached.Value,
        MoneyTimeEnabled = MoneyTimeDetailsEnabled,
    };

    public void LoadSave(object save)
    {
        var saved = (PlayerSave)save;
        (Respect.Value, Knowledge.Value) = (AtLeastZero(saved.Respect), AtLeastZero(saved.Knowledge));
        Level.Value = Math.Max(1, Math.Max(LevelsData.GetLevel(Respect.Value), Math.Min(saved.Level, LevelsData.MaxLevel)));
        (_gender, _name) = (saved.Gender, saved.Name ?? "");
        (HappinessStat.MinFraction, HealthStat.MinFraction) = (saved.MinHappiness, saved.MinHealth);
        (HappinessStat.Value, HealthStat.Value) = (saved.Happiness, saved.Health);
        (HappinessStat.ViewEnabled.Value, HealthStat.ViewEnabled.Value) = (saved.HappinessViewEnabled, saved.HealthViewEnabled);
        SecondJobReached.Value = saved.LevelViewEnabled;
        MoneyTimeDetailsEnabled = saved.MoneyTimeEnabled;
        SetDirty();
    }

    public void LoadDefaults()
    {
        HappinessStat.Value = resources.Get(Const.Settings.Default.DefaultHappiness);
        HealthStat.Value = resources.Get(Const.Settings.Default.DefaultHealth);
        Respect.Value = Knowledge.Value = 0;
        SetDirty();
    }

    public Task Reset()
    {
        _profileActivated = _healthDeclineEnabled = _happinessDeclineEnabled = false;
        (_name, _gender) = ("", Gender.none);
        Level.Value = 1;
        SecondJobReached.Value = HealthStat.ViewEnabled.Value = HappinessStat.ViewEnabled.Value = false;

        // Before the defaults, which the old minimums would lift.
        HealthStat.MinFraction = HappinessStat.MinFraction = 0;
        LoadDefaults();
        SubscribeGameEvents();
        return Task.CompletedTask;
    }
}
