using System.Runtime.CompilerServices;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Edits the properties of a record, which itself never changes.</summary>
    /// <param name="only">
    /// The name of the single property that can be edited; null for all. A list is a section of the page's context.
    /// </param>
    /// <returns>The changed copy, or the record itself while nothing is changed.</returns>
    public static T Edit_Record<T>(T record, string? only = null) where T : class => (T)World.Local<RecordPages>().Draw(record, only);

    /// <summary>The page of an object that is replaced when the user changes something.</summary>
    private static ChangesToken EditCopy(ref object obj)
    {
        var original = obj;
        var copy = obj;
        World.Local<DrawnPages>().Classes?.Add(obj.GetType());
        Nested_Inspect(() => copy = original is IDUVO_Copy page ? page.InspectCopy() : Edit_Record(original));
        if (ReferenceEquals(original, copy)) return ChangesToken.False;

        obj = copy;
        return SetChangedTrue_Internal();
    }

    /// <summary>Where the user is in the page of each record. A changed copy takes over the state of its original.</summary>
    private sealed class RecordPages
    {
        private readonly Dictionary<string, ConditionalWeakTable<object, RecordPage>> _pages = [];

        public object Draw(object record, string? only)
        {
            var pages = _pages.GetOrCreate(only ?? "");
            var page = pages.GetValue(record, shown => new RecordPage(shown.GetType(), only));
            var edited = page.Draw(record);
            if (!ReferenceEquals(edited, record)) pages.AddOrUpdate(edited, page);
            return edited;
        }
    }
}
