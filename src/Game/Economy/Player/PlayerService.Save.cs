namespace Game.Economy.Player;

public sealed partial class PlayerService
{
    /// <summary>The entry of the save with <see cref="IsCharacterCreated"/>.</summary>
    internal const string CharacterCreatedKey = $"{nameof(PlayerService)}/{nameof(_profileActivated)}";

    public Type SaveType => typeof(PlayerSave);

    public object GetSave() => new PlayerSave
    {
        Health = HealthStat.Value,
        Happiness = HappinessStat.Value,
        MinHealth = HealthStat.MinFraction,
        MinHappiness = HappinessStat.MinFraction,
        Respect = Respect.Value,
        Knowledge = Knowledge.Value,
        Level = _level.Value,
        Gender = _gender,
        Name = _name,
        HealthViewEnabled = HealthStat.ViewEnabled.Value,
        HappinessViewEnabled = HappinessStat.ViewEnabled.Value,
        LevelViewEnabled = _secondJobReached.Value,
        MoneyTimeEnabled = MoneyTimeDetailsEnabled,
    };

    public void LoadSave(object save)
    {
        var saved = (PlayerSave)save;
        Respect.Value = AtLeastZero(saved.Respect);
        Knowledge.Value = AtLeastZero(saved.Knowledge);
        _level.Value = Math.Max(1, Math.Max(LevelsData.GetLevel(Respect.Value), Math.Min(saved.Level, LevelsData.MaxLevel)));
        _gender = saved.Gender;
        _name = saved.Name ?? "";
        HappinessStat.MinFraction = saved.MinHappiness;
        HappinessStat.Value = saved.Happiness;
        HappinessStat.ViewEnabled.Value = saved.HappinessViewEnabled;
        HealthStat.MinFraction = saved.MinHealth;
        HealthStat.Value = saved.Health;
        HealthStat.ViewEnabled.Value = saved.HealthViewEnabled;
        _secondJobReached.Value = saved.LevelViewEnabled;
        MoneyTimeDetailsEnabled = saved.MoneyTimeEnabled;
        SetDirty();
    }

    public void LoadDefaults()
    {
        HappinessStat.Value = resources.Get(Const.Settings.Default.DefaultHappiness);
        HealthStat.Value = resources.Get(Const.Settings.Default.DefaultHealth);
        Respect.Value = 0;
        Knowledge.Value = 0;
        SetDirty();
    }

    public Task Reset()
    {
        _profileActivated = false;
        _healthDeclineEnabled = false;
        _happinessDeclineEnabled = false;
        _name = "";
        _gender = Gender.none;
        _level.Value = 1;
        _levelUpRequested = false;
        _secondJobReached.Value = false;
        HealthStat.ViewEnabled.Value = false;
        HappinessStat.ViewEnabled.Value = false;

        // Reset before LoadDefaults, because the old minimums could raise the default values.
        HealthStat.MinFraction = 0;
        HappinessStat.MinFraction = 0;
        LoadDefaults();
        SubscribeGameEvents();
        return Task.CompletedTask;
    }
}
