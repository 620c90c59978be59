namespace Game.Data;

/// <summary>A row of the table "generalSettings"; code reads it through a key of <see cref="Const.Settings"/>.</summary>
public sealed record GeneralSettingPrototype : IId
{
    public string ID { get; init; } = null!;

    public string Name { get; init; } = "";

    /// <summary>A long, double, text or bool; arrays and objects stay JSON.</summary>
    public object? Value { get; init; }

    public override string ToString() => $"{Name} = {Value}";
}
