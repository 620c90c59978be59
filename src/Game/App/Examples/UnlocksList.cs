/*
 * Stores unlocked ids in a list; the setter checks before adding, so one Remove is enough to lock
 * a record.
 */
namespace Game.App.Examples;

/// <summary>Remembers which records are unlocked.</summary>
public sealed class UnlocksList
{
    private readonly List<string> _unlocks = [];

    public bool this[IId record]
    {
        get => _unlocks.Contains(record.ID);
        set
        {
            if (!value) _unlocks.Remove(record.ID);
            else if (!this[record]) _unlocks.Add(record.ID);
        }
    }
}
