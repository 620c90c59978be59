namespace Game.Screens.Main.Shop;

/// <summary>The conditions for buying an item, one on each line. Hidden if there are none.</summary>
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

/// <summary>A condition, with a tick if it is met and a cross if not.</summary>
public sealed class UnlockCondition : Component
{
    private readonly IconLabel _line = new(null, default, Style.Note.OneLine);

    public void Fill(UnlockConditionData condition)
    {
        _line.Text = condition.Task;
        _line.Icon.Key = condition.IsCompleted ? "success" : "fail";
    }

    protected override GameObject Layout() => _line;
}
