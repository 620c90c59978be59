namespace Game.Economy.Boosters.States;

/// <summary>A booster that the player holds; this base kind lasts until the game is reset.</summary>
public class BoosterStateBase
{
    public BoosterStateBase() { }

    public BoosterStateBase(string? id, double value, RewardSource source) => (Id, Value, Source) = (id ?? "", value, source);

    public string Id { get; private set; } = "";

    /// <summary>An amount for each cycle, or a factor. Zero is stored as 1, so that no booster can wipe out a product.</summary>
    public double Value
    {
        get;
        protected set => field = value == 0 || !double.IsFinite(value) ? 1 : value;
    } = 1;

    public RewardSource Source { get; private set; }

    public virtual void Load(BoosterStateBaseSave save) => (Id, Value, Source) = (save.Id ?? "", save.Value, (RewardSource)save.Source);

    public virtual BoosterStateBaseSave GetSave() => Fill(new BoosterStateBaseSave());

    protected T Fill<T>(T save) where T : BoosterStateBaseSave
    {
        (save.Id, save.Value, save.Type, save.Source) = (Id, Value, BoosterKinds.NameOf(this), (int)Source);
        return save;
    }
}

/// <summary>A permanent booster that says so by its kind.</summary>
public sealed class PersistentBoosterState : BoosterStateBase
{
    public PersistentBoosterState() { }

    public PersistentBoosterState(string? id, double value, RewardSource source) : base(id, value, source) { }
}
