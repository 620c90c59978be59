namespace Tarnwick.Inspect;

public static partial class duvo
{
    private delegate ChangesToken PartsEditor<TParts>(ref TParts parts);

    /// <summary>Edits a value that is calculated from the numbers that the user sees, such as a rotation from its angles.</summary>
    private static ChangesToken EditParts<TValue, TParts>(
        ref TValue value, Func<TValue, TParts> split, PartsEditor<TParts> edit, Func<TParts, TValue> join)
        where TValue : struct, IEquatable<TValue> where TParts : struct, IEquatable<TParts>
    {
        // Calculated back from the value, the numbers would differ slightly from what was typed, and change under the user's hands.
        var last = World.Local<LastParts<TValue, TParts>>();
        var parts = last.Value.Equals(value) ? last.Parts : split(value);
        var shown = parts;
        var token = edit(ref parts);
        if (parts.Equals(shown)) return token;

        value = join(parts);
        last.Value = value;
        last.Parts = parts;
        return token;
    }

    /// <summary>The value of its type that was edited last, and the parts that it was calculated from.</summary>
    private sealed class LastParts<TValue, TParts> where TValue : struct where TParts : struct
    {
        public TValue Value { get; set; }

        public TParts Parts { get; set; }
    }
}
