/*
 * Lets a user copy one element and paste it into others, with one buffer for each declared element
 * type. Copy stores plain values as they are and other objects as JSON, so later edits to the
 * source don't reach the buffer. PasteInto then replaces a plain value, or overwrites the fields
 * of the existing object.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Copies the values of one element into others of the same type.</summary>
    public static class CopyPaste
    {
        private static Dictionary<Type, Buffer> Buffers => World.Local<CopiedValues>().ByType;

        /// <summary>Buttons in an element's row. Only types marked as serializable have them.</summary>
        public static ChangesToken InspectOptionsFor<T>(ref T? el)
        {
            var changes = ChangeTrackStart();
            // Tests the declared type T, not the element's own class; enums pass without the
            // attribute.
            if (!typeof(T).IsDefined(typeof(SerializableAttribute), inherit: false) && !typeof(T).IsEnum) return changes;

            if (Buffers.TryGetValue(typeof(T), out var buffer) && Icon.Paste.Click("Paste " + buffer.SourceName)) buffer.PasteInto(ref el);
            // Copying leaves the element untouched, so its click is kept out of the returned
            // changes.
            if (Icon.Copy.Click().IgnoreChanges(LatestInteractionEvent.Click)) Copy(el);
            return changes;
        }

        /// <summary>The line under a collection that tells what was copied.</summary>
        public static ChangesToken InspectOptions<T>(CollectionInspectorMeta? meta = null)
        {
            // Without a meta the comparison is false, so the line is shown.
            if (meta?[CollectionInspectParams.showCopyPasteOptions] == false) return ChangesToken.False;
            if (!Buffers.TryGetValue(typeof(T), out var buffer)) return ChangesToken.False;

            Nl();
            $"Copy Paste: {buffer.SourceName}".DuvoLabel().Write();
            if (Icon.Clear.Click()) Buffers.Remove(typeof(T));
            Nl();
            // Clearing drops only the buffer, not anything in the collection, so no change is
            // reported.
            return ChangesToken.False;
        }

        private static void Copy<T>(T? el)
        {
            try
            {
                // ToJson throws for an object whose state isn't in public fields. The assignment
                // is then skipped, and an earlier buffer of this type survives.
                Buffers[typeof(T)] = new Buffer(el.GetNameForInspector(), el, PlainValues.IsPlain(el) ? "" : PlainValues.ToJson(el!));
            }
            catch (Exception exception)
            {
                Log.Error($"{el.GetNameForInspector()} cannot be copied: {exception}");
            }
        }

        private sealed class CopiedValues
        {
            public Dictionary<Type, Buffer> ByType { get; } = [];
        }

        /// <param name="Json">Empty for a value that is pasted as it is.</param>
        private sealed record Buffer(string SourceName, object? Value, string Json)
        {
            public void PasteInto<T>(ref T? el)
            {
                if (Json == "")
                {
                    el = (T?)Value;
                }
                else if (el is not null)
                {
                    object target = el;
                    // Writes into the existing instance, so other references to it see the pasted
                    // values too.
                    PlainJson.Overwrite(Json, target);
                    el = (T)target;
                }
            }
        }
    }
}
