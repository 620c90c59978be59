namespace Game.Data;

/// <summary>A row of the table "generalSettings"; code reads it through a key of <see cref="Const.Settings"/>.</summary>
public sealed partial record GeneralSettingPrototype : IId
{
    public string ID { get; init; } = null!;

    public string Name { get; init; } = "";

    /// <summary>A long, double, string or bool; arrays and objects are JSON tokens.</summary>
    public object? Value { get; init; }

    public override string ToString() => $"{Name} = {Value}";
}
