namespace Game.App.Helpers;

/// <summary>A value of an enumeration whose members are strings.</summary>
public partial class BaseEnum(string name) : IComparable
{
    public string Name => name;

    public int CompareTo(object? other) => other is BaseEnum value ? string.CompareOrdinal(Name, value.Name) : -1;

    public override bool Equals(object? other) => CompareTo(other) == 0;

    public override int GetHashCode() => Name.GetHashCode();

    public override string ToString() => Name;
}
