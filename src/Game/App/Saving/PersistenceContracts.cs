namespace Game.App.Saving;

/// <summary>A service that builds and restores its own save object, stored under the service's class name.</summary>
public interface IManualPersistent : ISaveLoaded
{
    Type SaveType { get; }

    object GetSave();

    void LoadSave(object save);

    /// <summary>Sets the state of a new player.</summary>
    void LoadDefaults();
}

/// <summary>A service with <see cref="PersistentAttribute"/> fields.</summary>
public interface IAutoPersistent : ISaveLoaded;

/// <summary>
/// Saves a field of an <see cref="ISaveLoaded"/> service under "Class/field". Renaming the class or the field loses the players' saved
/// values.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PersistentAttribute : Attribute;

/// <summary>
/// Marks a service that keeps its state when the game is reset. The mark itself has no effect: a reset only reaches an
/// <see cref="IResetable"/>.
/// </summary>
public interface IAlwaysSaved;

/// <summary>
/// A saved record that is immutable at any depth. The autosave copies the text of a record that equals one of the last save.
/// </summary>
public interface ISnapshot;

/// <summary>The valid range of a saved number. A save with a number outside it is treated as damaged.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class SavedRangeAttribute(double min, double max = double.MaxValue) : Attribute
{
    public bool Contains(double number) => number >= min && number <= max;
}

/// <summary>The valid range of a saved time in ticks: small enough to add two of them without an overflow.</summary>
public sealed class SavedTicksAttribute() : SavedRangeAttribute(-MaxTicks, MaxTicks)
{
    public const long MaxTicks = long.MaxValue / 2;
}
