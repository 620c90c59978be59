namespace Game.App.Saving;

/// <summary>A service that builds and restores its own save object, stored under the service's class name.</summary>
public interface IManualPersistent : ISaveLoaded
{
    Type SaveType { get; }

    object GetSave();

    void LoadSave(object save);

    /// <summary>Sets the state of a player without a save.</summary>
    void LoadDefaults();
}

/// <summary>Declared by services that keep <see cref="PersistentAttribute"/> fields.</summary>
public interface IAutoPersistent : ISaveLoaded;

/// <summary>Saves a field under "Class/field": renaming either loses what players have stored.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PersistentAttribute : Attribute;

/// <summary>Marks a service whose state outlives a game reset.</summary>
public interface IAlwaysSaved;

/// <summary>
/// A saved record in which nothing can change, at any depth. The autosave does not write it again while it equals one of the last save.
/// </summary>
public interface ISnapshot;

/// <summary>The numbers that the game can write into a saved member; a save that holds another there is damaged.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class SavedRangeAttribute(double least, double most = double.MaxValue) : Attribute
{
    public bool Holds(double number) => number >= least && number <= most;
}

/// <summary>A saved moment or length in ticks, small enough that two of them can be added.</summary>
public sealed class SavedTicksAttribute() : SavedRangeAttribute(-Most, Most)
{
    public const long Most = long.MaxValue / 2;
}
