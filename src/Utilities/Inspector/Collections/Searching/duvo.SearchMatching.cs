using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Whether an object's names, keywords, warning or text contain the word, which is read as a regular expression.</summary>
    public static bool Try_SearchMatch_Obj(object? obj, string searchText) => IsFoundBy(obj, [searchText]);

    /// <summary>Whether any of the objects contains the word.</summary>
    public static bool SearchMatch_ObjectList(IEnumerable list, string searchText) =>
        list.Cast<object?>().Any(element => Try_SearchMatch_Obj(element, searchText));

    /// <summary>Whether an object contains all of the words, no matter where.</summary>
    internal static bool IsFoundBy(object? element, string[] words) =>
        !element.IsNullOrDestroyed_Obj() && new WordSearch(words).Find(element);

    /// <summary>Looks for words in one element.</summary>
    private sealed class WordSearch(string[] words)
    {
        private const int MostNested = 16;

        private static readonly ConcurrentDictionary<Type, PropertyInfo[]?> RecordProperties = new();

        private readonly List<string> _missing = [.. words];
        private HashSet<object>? _visited;
        private int _depth;

        public bool Find(object element)
        {
            var owner = element.TryGetGameObjectFromObj();
            return FindIn(element.TryGetInterfaceFrom<IGotName>()?.NameForInspector)
                || FindIn(element.TryGetInterfaceFrom<IGotReadOnlyName>()?.GetReadOnlyName())
                || FindIn(owner?.Name)
                || FindInKeywords(element.TryGetInterfaceFrom<ISearchable>())
                || FindIn(element.TryGetInterfaceFrom<INeedAttention>()?.NeedAttention())
                || (owner is null && FindInText(element));
        }

        // The text of a record also names its properties, and that of a sequence only says what it holds.
        private bool FindInText(object element)
        {
            if (element is not string and (IEnumerable or IEnumerator)) return false;

            var properties = RecordProperties.GetOrAdd(element.GetType(), PropertiesOfRecord);
            return properties is null
                ? FindIn(element.ToString())
                : FindInSequence(properties.Select(property => property.GetValue(element)).GetEnumerator());
        }

        /// <returns>Null if the type is no record, or writes its text itself.</returns>
        private static PropertyInfo[]? PropertiesOfRecord(Type type)
        {
            var hasGeneratedText = type.GetMethod(nameof(ToString), Type.EmptyTypes)!.IsDefined(typeof(CompilerGeneratedAttribute));
            if (!hasGeneratedText) return null;

            var properties = type.GetProperties(BindingFlags.Instance | BindingFlags.Public);
            return Array.FindAll(properties, static property => property.GetIndexParameters().Length == 0);
        }

        private bool FindIn(string? text)
        {
            if (!text.IsNullOrEmpty()) _missing.RemoveAll(word => word.IsSubstringOf(text));
            return _missing.Count == 0;
        }

        private bool FindInKeywords(ISearchable? element) =>
            element is not null && IsNew(element) && FindInSequence(element.SearchKeywordsEnumerator());

        private bool FindInSequence(IEnumerator keywords)
        {
            if (_depth >= MostNested) return false;

            _depth++;
            while (_missing.Count > 0 && keywords.MoveNext())
            {
                if (keywords.Current is { } keyword) FindInKeyword(keyword);
            }

            _depth--;
            return _missing.Count == 0;
        }

        private void FindInKeyword(object keyword)
        {
            if (keyword is string text)
            {
                FindIn(text);
                return;
            }

            if (keyword.IsNullOrDestroyed_Obj() || Find(keyword)) return;

            // A sequence of keywords can contain itself, so each is searched only once.
            var nested = keyword as IEnumerator ?? (keyword as IEnumerable)?.GetEnumerator();
            if (nested is not null && IsNew(keyword)) FindInSequence(nested);
        }

        private bool IsNew(object source) => (_visited ??= new HashSet<object>(ReferenceEqualityComparer.Instance)).Add(source);
    }
}
