/*
 * Draws a split JSON list as rows that fold out, and lets the user pick one property whose value
 * labels the folded object rows. Inspect offers that choice only when the first element is an
 * object with properties, then draws the rows, with NameOf making each label from the choice.
 * Foldout states are kept by index, so they belong to positions rather than to elements.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public sealed partial class EncodedJsonInspector
{
    public sealed partial class JsonList
    {
        private readonly Countless<bool> _foldedOut = new();

        /// <summary>The property that stands for a folded element, or an empty text.</summary>
        private string _previewValue = "";
        private bool _previewFoldout;

        private CollectionInspectorMeta Section => field ??= new();

        public override void Inspect()
        {
            using var path = AddToPath(GetReadOnlyName());
            if (values is [JsonClass { Properties.Count: > 0 } first, ..]) InspectPreviewChoice(first);

            using var indent = Indent();
            // A property name that ends in s loses it: "items" gives labels such as [item 3],
            // while "data" gives [3].
            var element = InspectedPath.Property is [.. var singular, 's'] ? singular + " " : "";
            var section = new CollectionSection<JsonBase>(values, Section);
            foreach (var value in section.Rows())
            {
                var i = section.Index;
                var isFoldedOut = _foldedOut[i];
                if (value.HasNestedData) NameOf(i, element, isFoldedOut).DuvoLabel().IsFoldout(ref isFoldedOut).Nl();
                _foldedOut[i] = isFoldedOut;

                // A foreach variable can't be passed by ref, so a local takes whatever node
                // InspectNode leaves there, and the list stores it at the same index.
                var decoded = value;
                InspectNode(ref decoded, $"[{i}]", isFoldedOut);
                values[i] = decoded;
            }
        }

        private string NameOf(int index, string element, bool isFoldedOut)
        {
            if (_previewValue == "" || isFoldedOut || values[index] is not JsonClass properties) return $"[{element}{index}]";

            // An element without the chosen property shows "missing". Text values keep their
            // quotes, so a label may read "Sword" (title).
            var preview = properties.TryGetPropertByName(_previewValue)?.Data.GetReadOnlyName() ?? "missing";
            return $"{preview} ({_previewValue})";
        }

        private void InspectPreviewChoice(JsonClass first)
        {
            if (Icon.Config.Click("Select value to preview", SmallIcon).Nl()) _previewFoldout = !_previewFoldout;
            if (!_previewFoldout) return;

            "Select value to preview:".DuvoLabel().Nl();
            if (_previewValue != "" && "NO PREVIEW VALUE".DuvoLabel().Click().Nl()) Choose("");
            foreach (var property in first.Properties)
            {
                if (property.Name == _previewValue)
                {
                    if (Icon.Next.Click()) _previewFoldout = false;
                    $"CURRENT: {property.Name}".DuvoLabel().Nl();
                }
                else if (property.Name.DuvoLabel().Click().Nl())
                {
                    Choose(property.Name);
                }
            }
        }

        private void Choose(string previewValue)
        {
            _previewValue = previewValue;
            _previewFoldout = false;
        }
    }
}
