/*
 * Draws the pages and list rows of the two holders. JsonSerializable decodes its object on demand
 * and shows that object's own page, below an optional view in which class and JSON can be edited.
 * Simple shows the live object it holds and can swap it for one of another class. In a list row,
 * setting edited to the row's index asks the list to open that element.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class TypedInstance
{
    public abstract partial class JsonSerializable<T> : IDUVO, IDUVO_ListInspect
    {
        private const int TypeWidth = 40;
        private const int StoredTypeWidth = 90;
        private const int JsonHeight = 100;

        public virtual void Inspect()
        {
            if (Icon.Debug.Click("Class and JSON")) _debugJson = !_debugJson;
            Nl();
            if (_debugJson) InspectJson();

            if (TryGetDecoded(out var instance)) instance.Try_Nested_Inspect();
            else "Couldn't load".DuvoLabel().WriteWarning();
        }

        public virtual void InspectInList(ref int edited, int index)
        {
            // The class is looked up first, because decoding with an unknown one logs an error and
            // would be tried again at every drawing.
            if (CachedTypes.TryGet(Type, out _) && TryGetDecoded(out var instance))
            {
                if (instance is IDUVO_ListInspect row) row.InspectInList(ref edited, index);
                else if (instance.GetNameForInspector().DuvoLabel().ClickLabel()) edited = index;
            }
            else if (CachedTypes.TryGet(Type, out _))
            {
                // The class is known but there is no object. A failed decoding is not repeated by
                // itself, so this button is the way to retry.
                if (Icon.Load.Click()) FromJson();
                if (Type.DuvoLabel().ClickLabel()) edited = index;
            }
            else
            {
                // Sets only the class name; the JSON stays, for a later FromJson to fill the new
                // class from.
                SelectType(Type.DuvoLabel(StoredTypeWidth), type => InstanceType = type);
            }

            if (Icon.Enter.Click()) edited = index;
        }

        private void InspectJson()
        {
            if (Icon.Save.Click("Write the object's JSON").Nl())
            {
                ToJson();
                // The next access builds a new object from the JSON, so the page shows what
                // storing preserves.
                _isDecoded = false;
            }

            SelectType("Type".DuvoLabel(TypeWidth), ChangeType);
            // Copied only after the choice of class, because ChangeType may rewrite Data; an
            // earlier copy would look like an edit and bring the old text back.
            var json = Data;
            "Json Data".DuvoLabel().EditBig(ref json, JsonHeight).Nl();
            if (json == Data) return;

            // Set before decoding, which reads it. Half-typed JSON leaves no object, so ToJson
            // does not overwrite the text.
            Data = json;
            FromJson();
        }

        private void SelectType(TextLabel label, Action<Type> choose)
        {
            var type = InstanceType;
            label.Select(ref type, [.. PossibleTypes], allowInsert: false).Nl();
            if (type is not null && type != InstanceType) choose(type);
        }
    }

    public abstract partial class Simple<T> : IDUVO, IDUVO_ListInspect
    {
        /// <summary>A choice of the possible classes, which replaces the object.</summary>
        public ChangesToken SelectType(ref string typeName)
        {
            var possible = TwSharp.GetTypesAssignableFrom<T>();
            // A lambda cannot capture a ref parameter, hence the copy.
            var name = typeName;
            var type = possible.FirstOrDefault(candidate => candidate.Name == name);
            var changes = Select(ref type, [.. possible], allowInsert: false);
            if (type is null || type.Name == typeName) return changes;

            typeName = type.Name;
            // Clear makes GetInstance try even a name that failed before. If no object results,
            // the previous one is put back, although typeName already holds the new name.
            var present = _instance;
            Clear();
            GetInstance(typeName);
            _instance ??= present;
            return changes;
        }

        public virtual void Inspect() => (_instance as IDUVO)?.Inspect();

        public virtual void InspectInList(ref int edited, int index)
        {
            if (_instance is IDUVO_ListInspect row)
            {
                row.Enter_Inspect_AsList(ref edited, index);
                return;
            }

            (_instance is null ? "NULL" : _instance.GetNameForInspector()).DuvoLabel().Write();
            if (Icon.Enter.Click()) edited = index;
        }
    }
}
