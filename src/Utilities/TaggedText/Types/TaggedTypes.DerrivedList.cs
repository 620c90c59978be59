/*
 * Finds the tagged classes of a base once, when a member first needs them, and keeps them in
 * parallel lists: one index gives a class, its tag, its display name and whether duplicates are
 * barred. Readers go through EnsureBuilt, which takes the candidates set through Types, or else
 * searches below CoreType, and passes those with a Tag to Add. The constructor registers the list
 * under its base for later lookups.
 */
using System.Collections;

namespace Tarnwick.Utils;

public static partial class TaggedTypes
{
    /// <summary>The concrete subclasses of a base that have a <see cref="Tag"/>, in declaration order; found at the first read.</summary>
    public sealed class DerrivedList
    {
        private readonly List<string> _keys = [];
        private readonly List<Type> _types = [];
        private readonly List<string> _displayNames = [];
        private readonly Dictionary<string, Type> _dictionary = [];
        private readonly CountlessBool _disallowMultiplePerList = new();
        private IReadOnlyList<Type>? _candidates;
        private bool _built;

        public DerrivedList(Type type)
        {
            CoreType = type;
            RegisterType(this, type);
        }

        public Type CoreType { get; set; }

        public IReadOnlyDictionary<string, Type> TaggedTypes => EnsureBuilt()._dictionary;

        public IReadOnlyList<string> Keys => EnsureBuilt()._keys;

        public IReadOnlyList<string> DisplayNames => EnsureBuilt()._displayNames;

        /// <summary>Setting it before the first read replaces the search for subclasses.</summary>
        public IReadOnlyList<Type> Types { get => EnsureBuilt()._types; set => _candidates = value; }

        /// <summary>
        /// Keys is evaluated before the argument, so _types is filled by the time it is searched.
        /// </summary>
        public string? GetTag(Type type) => Keys.TryGet(_types.IndexOf(type));

        public bool CanAdd(int typeIndex, IList toList) =>
            !EnsureBuilt()._disallowMultiplePerList[typeIndex] || !toList.Cast<object?>().ContainsInstanceOfType(_types[typeIndex]);

        /// <summary>A dropdown of the classes.</summary>
        public duvo.ChangesToken Inspect_Select(ref Type? type)
        {
            var changes = duvo.ChangeTrackStart();
            var index = type is null ? -1 : EnsureBuilt()._types.IndexOf(type);
            if (duvo.Select(ref index, DisplayNames)) type = _types[index];
            return changes;
        }

        public IEnumerator<Type> GetEnumerator() => Types.GetEnumerator();

        private DerrivedList EnsureBuilt()
        {
            if (_built) return this;

            // Set before the search, so that a read during it returns at once instead of starting
            // a second build.
            _built = true;
            foreach (var type in _candidates ?? CoreType.FindAllChildTypes())
            {
                if (type.TryGetClassAttribute<Tag>() is { } tag) Add(type, tag);
            }

            return this;
        }

        private void Add(Type type, Tag tag)
        {
            // The first class with a tag keeps it; a later one is logged and enters none of the
            // lists, which keeps their indexes in step.
            if (!_dictionary.TryAdd(tag.ClassTag, type))
            {
                Log.Error($"Class {tag.DisplayName} and class {_dictionary[tag.ClassTag].FullName} both share the same tag {tag.ClassTag}");
                return;
            }

            // The count is the index that the class is about to get, 2 for the third one, so this
            // must precede _types.Add.
            _disallowMultiplePerList[_types.Count] = !tag.AllowDuplicates;
            _displayNames.Add(tag.DisplayName);
            _keys.Add(tag.ClassTag);
            _types.Add(type);
        }
    }
}
