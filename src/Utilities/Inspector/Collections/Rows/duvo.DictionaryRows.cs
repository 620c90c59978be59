/*
 * Draws a dictionary's entries as rows of key and value, and lets the user delete, rename, edit
 * and add them. Draw passes each value to InspectValueInCollection and keeps a changed value or
 * key in a pending field, so that the dictionary is not written to while its rows are enumerated.
 * After the loop it stores the value, then moves the key. A deletion is done at once and ends the
 * drawing. RefusedKey holds a rejected key for a later message, and KeyValuePairInspector presents
 * an entry to the search.
 */
using System.Collections;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The rows of a dictionary. What the user changes is applied after the last one.</summary>
    private sealed class DictionaryRows<K, V>(Dictionary<K, V> dic, bool showKey, CollectionInspectorMeta? meta) where K : notnull
    {
        private const int NarrowestKey = 50;
        private const int WidestKey = 190;
        private const int KeysMeasured = 20;
        /// <summary>
        /// A longest key of 12 letters gives 12 * 8 + 20 = 116. An empty dictionary gives 20, which
        /// is raised to 50, and from 22 letters on the width stays at 190.
        /// </summary>
        private const int LetterWidth = 8;
        private const int KeyEdges = 20;

        /// <summary>
        /// If there is a meta, its setting wins over the showKey argument.
        /// </summary>
        private readonly bool _showsKey = meta?[CollectionInspectParams.showDictionaryKey] ?? showKey;
        /// <summary>
        /// Holds the last change noted. Draw clears neither this nor _renamed, so each drawing
        /// needs a new instance, or an old change would be applied again.
        /// </summary>
        private (K Key, V Value)? _edited;
        private (string Old, string New)? _renamed;

        // By the first keys, so that the column keeps its width while the user pages.
        private int KeyWidth { get; } = Math.Clamp(
            dic.Keys.Take(KeysMeasured).Select(static key => $"{key}".Length).DefaultIfEmpty().Max() * LetterWidth + KeyEdges,
            NarrowestKey, WidestKey);

        public void Draw(ref int inspected)
        {
            var section = CreateSection(dic, meta);
            foreach (var (key, value) in section.Rows())
            {
                if (meta?[CollectionInspectParams.allowDeleting] != false && Icon.Delete.ClickConfirm("DelDicEl", (dic, key)))
                {
                    // The dictionary has changed under the enumeration, so the loop is left before
                    // another row is asked for.
                    dic.Remove(key);
                    return;
                }

                if (_showsKey) DrawKey(key, value);
                var edited = value;
                var isEdited = InspectValueInCollection(ref edited, section.Index, ref inspected, meta);
                // Cleared before the next row, or later names would be shortened by a key that is
                // not beside them.
                collectionInspector.ShownKey = null;
                if (isEdited && IsReplaced(value, edited)) _edited = (key, edited!);
                Nl();
            }

            // The pattern with parentheses does not match null, so nothing happens without a
            // pending change. The value must go first: if "a" changes from 1 to 2 and is renamed
            // "b", 2 is stored under "a" and then moved. In reverse, ContainsKey would fail and
            // the edit would be lost.
            if (_edited is var (changedKey, newValue) && dic.ContainsKey(changedKey)) dic[changedKey] = newValue;
            // Renames are noted for string keys alone, so the casts through object hold.
            if (_renamed is var (oldKey, newKey) && dic.Remove((K)(object)oldKey, out var moved)) dic[(K)(object)newKey] = moved;
            if (meta?[CollectionInspectParams.showAddButton] == false || dic is not Dictionary<string, V> texts) return;

            Nl();
            texts.AddDictionaryPairOptions(meta is null
                ? $"New {typeof(V).ToDuvoStringType()}".AddSpacesToSentence()
                : meta.ElementName ?? "");
        }

        /// <summary>
        /// A key that is not a string is just written. Without a meta, null != false is true, so a
        /// named value gets the buttons that align name and key.
        /// </summary>
        private void DrawKey(K key, V value)
        {
            if (key is not string text)
            {
                WriteKey(key);
            }
            else if (value is IGotName named && meta?[CollectionInspectParams.nameIsDictionaryKey] != false)
            {
                DrawNameAsKey(text, named);
            }
            else
            {
                DrawKeyField(text, value.GetNameForInspector() == text);
            }
        }

        private void DrawKeyField(string key, bool isAlsoName)
        {
            var typed = key;
            ChangesToken token;
            // If the name equals the key, ClickName leaves it out, and the field takes another
            // width.
            using (StartColumn(isAlsoName ? TextFieldWidth : KeyWidth)) token = EditDelayed(ref typed);
            collectionInspector.ShownKey = key;
            if (!token || typed == key) return;

            if (dic.ContainsKey((K)(object)typed))
            {
                // Storing under a taken key would overwrite the other entry, so the typed text is
                // refused and the token told to ignore it.
                World.Local<RefusedKey>().Refuse(dic, typed);
                token.IgnoreChanges();
            }
            else
            {
                _renamed = (key, typed);
            }
        }

        /// <summary>Offers to make the key and the value's name the same.</summary>
        private void DrawNameAsKey(string key, IGotName value)
        {
            try
            {
                var name = value.NameForInspector;
                if (name == key) return;

                if (name.IsNullOrEmpty())
                {
                    "NULL NAME".DuvoLabel(100).Write();
                }
                else if (dic.ContainsKey((K)(object)name))
                {
                    "Name exists as Key".DuvoLabel(150).Write();
                }
                else
                {
                    // With key "a" and name "b", this button moves the entry to "b", while the
                    // next one names the value "a".
                    if ("Key<-".DuvoLabel("Override Key with Name").ClickUnFocus()) _renamed = (key, name);
                    if (!"->Name".DuvoLabel("Override Name with Key").ClickUnFocus()) return;

                    value.NameForInspector = key;
                    // The value may be a boxed copy of a struct, so it is noted for Draw to store.
                    _edited = ((K)(object)key, (V)value);
                }
            }
            catch (Exception exception) when (!IsExitGUIException(exception))
            {
                if (Icon.Warning.Click("Log Exception")) Log.Exception(exception);
            }
        }
    }

    /// <summary>The key that an entry could not be given because another one has it; known until the dictionary is edited again.</summary>
    private sealed class RefusedKey
    {
        private IDictionary? _dictionary;
        private object? _key;

        public void Refuse(IDictionary dictionary, object key)
        {
            _dictionary = dictionary;
            _key = key;
        }

        public void Forget(IDictionary dictionary)
        {
            // Compared by reference, so editing another dictionary keeps the refusal. The key may
            // stay, because WriteFor checks the dictionary first.
            if (_dictionary == dictionary) _dictionary = null;
        }

        public void WriteFor(IDictionary dictionary)
        {
            if (_dictionary == dictionary) WriteTakenKey(_key);
        }
    }

    /// <summary>What a search sees of a dictionary's entry: both the key and the value.</summary>
    private sealed class KeyValuePairInspector<K, V>(KeyValuePair<K, V> pair) : IGotReadOnlyName, ISearchable, INeedAttention
    {
        public string GetReadOnlyName() => pair.Value is null ? pair.Key.GetNameForInspector() : pair.Value.GetNameForInspector();

        public IEnumerator SearchKeywordsEnumerator()
        {
            yield return pair.Value;
            yield return pair.Key;
        }

        /// <summary>
        /// The message "No icon" at key "oak" becomes "No icon at oak". An empty message gives
        /// null, as if nothing were wrong.
        /// </summary>
        public string? NeedAttention() =>
            NeedsAttention(pair.Value, out var message) && message != "" ? $"{message} at {pair.Key.GetNameForInspector()}" : null;
    }
}
