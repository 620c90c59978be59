/*
 * Draws a JSON text as a tree whose nodes can be folded out, edited and decoded in place. Inspect
 * starts at the root, InspectNode chooses between a single line and a full page, and properties
 * call it again for the data they hold. Nodes go by ref, so that a decoded text can be replaced by
 * its result in whatever holds it. Meanwhile the names of the enclosing nodes gather in a list
 * that each pass clears first, from which Locate builds the place of an error.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public sealed partial class EncodedJsonInspector : IDUVO
{
    private const int SmallIcon = 15;
    private const int ShortestShownDestination = 6;

    private static PathNames InspectedPath => World.Local<PathNames>();

    public void Inspect()
    {
        if (Icon.Delete.Click("Forget the text"))
        {
            // With the flag reset, the button for decoding everything is offered again for the
            // next text.
            TriedToDecodeAll = false;
            JsonDestination = "";
            _rootJson = new JsonString("");
        }

        if (!TriedToDecodeAll && "Decode All".DuvoLabel().Click()) TryToDecodeAll();
        Nl();
        if (JsonDestination.Length >= ShortestShownDestination) JsonDestination.DuvoLabel().Nl();

        InspectedPath.Names.Clear();
        // The root has no foldout of its own, so it counts as open. Otherwise a plain text would
        // get only a line and other nodes would not be drawn.
        InspectNode(ref _rootJson, "", isFoldedOut: true);
    }

    /// <summary>Draws a node in one line or, folded out, as a page. A text that is decoded is replaced.</summary>
    private static void InspectNode(ref JsonBase node, string name, bool isFoldedOut)
    {
        // Only a folded text that is plain data gets a line. Other folded nodes draw nothing here,
        // as JsonProperty has already drawn their header.
        if (node is JsonString { DataOnly: true } value && !isFoldedOut)
        {
            value.InspectLine(name);
            return;
        }

        if (!isFoldedOut) return;

        // A failed decoding gives null and keeps the node. A successful one is drawn right away in
        // this pass.
        if (node is JsonString { DataOnly: false } text && "Decode 1 layer".DuvoLabel().Click().Nl()) node = text.TryDecodeString() ?? node;
        node.Inspect();
    }

    /// <summary>
    /// Disposing removes the last name, whichever it is, so scopes must end in reverse order. A
    /// using declaration ensures that, even when a page throws.
    /// </summary>
    private static IDisposable AddToPath(string name)
    {
        var path = InspectedPath.Names;
        path.Add(name);
        return TwSharp.DisposableAction(() => path.RemoveAt(path.Count - 1));
    }

    /// <summary>The nodes that are being drawn.</summary>
    internal sealed class PathNames
    {
        /// <summary>The outermost first.</summary>
        public List<string> Names { get; } = [];

        /// <summary>The innermost property.</summary>
        public string Property { get; set; } = "";

        /// <summary>An error message with the place where it happened.</summary>
        public string Locate(string message) => Names.Count == 0 ? message : $"{string.Join('/', Names)}/:\n{message}";
    }

    public abstract partial class JsonBase : IDUVO
    {
        public abstract void Inspect();
    }

    public sealed partial class JsonString
    {
        private const int LongestShown = 500;
        private const int LongestNameShown = 7;
        private const int BoxHeight = 100;

        public override void Inspect()
        {
            // A text of 500 characters can still be edited; one of 501 can only be copied.
            if (Data.Length > LongestShown)
            {
                $"String is too long to show: {Data.Length} chars".DuvoLabel().WriteHint(startNewLineAfter: false);
                if (Icon.Copy.Click("TO Copy Paste Buffer").Nl()) SetCopyPasteBuffer(Data);
                return;
            }

            // The breaks are only for reading: {"a":1,"b":2} takes three lines. Replace removes
            // line breaks before it compares, so showing a text does not count as an edit.
            var text = DataOnly ? Data : Data.Replace("{", "{\n").Replace(",", ",\n");
            if (DataOnly) Edit(ref text).Nl();
            else EditBig(ref text, BoxHeight).Nl();
            Replace(text);
        }

        /// <summary>The text after the name of its property.</summary>
        internal void InspectLine(string name)
        {
            var text = Data;
            name.DuvoLabel().ApproxWidth().Edit(ref text);
            Replace(text);
            // Names of eight or more letters get a button that copies the name, not the value.
            if (name.Length > LongestNameShown && Icon.Copy.Click("Copy name to clipboard", SmallIcon)) SetCopyPasteBuffer(name);
            Nl();
        }

        private void Replace(string text)
        {
            var edited = WithoutLineBreaks(text);
            if (edited == Data) return;

            // Whatever was typed may be a collection now.
            DataOnly = false;
            // From the next drawing on, InspectNode treats this as undecoded text: it loses its
            // one-line field and, when folded out, offers decoding.
            Data = edited;
        }
    }

    public sealed partial class JsonProperty
    {
        /// <summary>
        /// Lives in the node, so it lasts between passes. A newly decoded property starts folded.
        /// </summary>
        private bool _foldedOut;

        public override void Inspect()
        {
            if (Data.GetCount() == 0)
            {
                $"{name} {Data.GetReadOnlyName()}".DuvoLabel().Nl();
                return;
            }

            if (Data.HasNestedData) $"{name} {Data.GetReadOnlyName()}".DuvoLabel().IsFoldout(ref _foldedOut).Nl();
            using var path = AddToPath(GetReadOnlyName());
            InspectedPath.Property = name;
            // InspectNode may put a decoded node into this local, so it has to be written back
            // below, or the decoding would be lost.
            var data = Data;
            InspectNode(ref data, name, _foldedOut);
            Data = data;
        }
    }

    public sealed partial class JsonClass
    {
        /// <summary>
        /// Made at the first drawing and then kept, while the CollectionSection around it is new in
        /// every pass.
        /// </summary>
        private CollectionInspectorMeta Section => field ??= new();

        public override void Inspect()
        {
            using var path = AddToPath(GetReadOnlyName());
            using var indent = Indent();
            foreach (var property in new CollectionSection<JsonProperty>(properties, Section).Rows()) property.Nested_Inspect();
        }
    }
}
