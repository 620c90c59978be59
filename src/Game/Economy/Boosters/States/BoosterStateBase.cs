namespace Game.Economy.Boosters.States;

/// <summary>A booster that the player has. Objects of this base class last until the game is reset.</summary>
public partial class BoosterStateBase
{
    public BoosterStateBase() { }

    public BoosterStateBase(string? id, double value, RewardSource source)
    {
        Id = id ?? "";
        Value = value;
        Source = source;
    }

    public string Id { get; private set; } = "";

    /// <summary>An amount for each cycle, or a factor. Zero is stored as 1, so that no booster can make a product 0.</summary>
    public double Value
    {
        get;
        protected set => field = value == 0 || !double.IsFinite(value) ? 1 : value;
    } = 1;

    public RewardSource Source { get; private set; }

    public virtual void Load(BoosterStateBaseSave save)
    {
        Id = save.Id ?? "";
        Value = save.Value;
        Source = (RewardSource)save.Source;
    }

    public virtual BoosterStateBaseSave GetSave() => Fill(new BoosterStateBaseSave());

    protected T Fill<T>(T save) where T : BoosterStateBaseSave
    {
        save.Id = Id;
        save.Value = Value;
        save.Type = BoosterKinds.NameOf(this);
        save.Source = (int)Source;
        return save;
    }
}

/// <summary>A permanent booster like <see cref="BoosterStateBase"/>, under another name in the save.</summary>
public sealed class PersistentBoosterState : BoosterStateBase
{
    public PersistentBoosterState() { }

    public PersistentBoosterState(string? id, double value, RewardSource source) : base(id, value, source) { }
}
