namespace Game.Screens.Main.Shop;

/// <summary>What an item asks for before it can be bought, a line for each condition. Without any it is hidden.</summary>
public sealed class ShopCellUnlockConditionsList() : ListFillerBase<UnlockCondition>(static () => new())
{
    public void Fill(IReadOnlyList<UnlockConditionData> conditions)
    {
        Initialize();
        Show(conditions, (line, condition) => line.Fill(condition));
        Active = conditions.Count > 0;
    }

    protected override GameObject Layout() => new Column { Name = "Conditions" };
}

/// <summary>A condition with its tick or cross.</summary>
public sealed class UnlockCondition : Component
{
    private readonly IconLabel _line = new(null, default, Style.Note.OneLine);

    public void Fill(UnlockConditionData condition) =>
        (_line.Text, _line.Icon.Key) = (condition.Task, condition.IsCompleted ? "success" : "fail");

    protected override GameObject Layout() => _line;
}
