/*
 * Draws dropdowns that choose through something other than the element itself: its name, its
 * number, its class or its presence in the world. Names, numbers and elements of the same class go
 * through Candidates, while classes use parallel lists of types and texts. SelectType passes the
 * object to SelectType_Obj, which replaces it when a different class is chosen. SelectInScene
 * keeps the objects it found in a SceneObjects taken from World.Local, so later calls can use them
 * again.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Chooses one of the elements' editable names.</summary>
    public static ChangesToken Select_iGotName<T>([NotNullIfNotNull(nameof(val))] ref string? val, List<T>? lst) where T : IGotName =>
        SelectName(ref val, lst, static element => element.NameForInspector);

    public static ChangesToken Select_iGotName<T>(this TextLabel label, [NotNullIfNotNull(nameof(name))] ref string? name, List<T>? lst)
        where T : IGotName
    {
        label.Write();
        return Select_iGotName(ref name, lst);
    }

    /// <summary>Chooses one of the elements' fixed names.</summary>
    public static ChangesToken Select_iGotDisplayName<T>([NotNullIfNotNull(nameof(val))] ref string? val, List<T>? lst)
        where T : IGotReadOnlyName =>
        SelectName(ref val, lst, static element => element.GetReadOnlyName());

    public static ChangesToken Select_iGotDisplayName<T>(this TextLabel label, [NotNullIfNotNull(nameof(name))] ref string? name,
        List<T>? lst) where T : IGotReadOnlyName
    {
        label.Write();
        return Select_iGotDisplayName(ref name, lst);
    }

    /// <summary>Chooses the stable number of an element; a number field when there are none.</summary>
    public static ChangesToken Select_iGotIndex<T>(ref int ind, List<T>? lst, bool showIndex = false) where T : IGotIndex
    {
        // With no elements there are no numbers to offer, so the number is typed.
        if (lst.IsNullOrEmpty()) return Edit(ref ind);

        var choice = new Candidates<T>();
        foreach (var element in lst)
        {
            if (element.IsNullOrDestroyed_Obj()) continue;

            var number = element.IndexForInspector;
            var name = element.GetNameForInspector();
            // Stores the element's own number in place of its list position, so ChoosePosition
            // returns that number. If two elements have the numbers 7 and 3, choosing the second
            // sets ind to 3 and not to 1.
            choice.Add(number, showIndex ? $"{number}: {name}" : name, isCurrent: number == ind);
        }

        return choice.ChoosePosition(ref ind);
    }

    public static ChangesToken Select_iGotIndex<T>(this TextLabel label, ref int ind, List<T>? lst, bool showIndex = false)
        where T : IGotIndex
    {
        label.Write();
        return Select_iGotIndex(ref ind, lst, showIndex);
    }

    /// <summary>Chooses among those elements of a list that are of the value's class.</summary>
    public static ChangesToken Select_SameClass<T, G>(ref T? val, List<G> lst, bool showIndex = false, bool allowInsert = true)
        where T : class where G : class
    {
        var changes = ChangeTrackStart();
        var choice = new Candidates<G>(showIndex);
        for (var i = 0; i < lst.Count; i++)
        {
            // Only elements that are a T get an entry, but each keeps its position in the whole
            // list, which is what the index below refers to.
            if (!lst[i].IsDefaultOrNull() && lst[i] is T) choice.Add(i, lst[i], isCurrent: lst[i].Equals(val));
        }

        // Insertion is offered only for a value that has no entry. It must also be a G, or the
        // list could not hold it.
        var isKnown = choice.Current != -1;
        // Each candidate passed the type test above, so the cast gives the element itself.
        if (choice.Choose(val, out var index)) val = lst[index] as T;
        else if (!isKnown && allowInsert && val is G insertable && !val.IsNullOrDestroyed_Obj() && Icon.Insert.Click("Insert into list"))
            lst.AddIfNew(insertable);
        return changes;
    }

    /// <summary>Replaces the object by one of another class that takes over its state.</summary>
    public static ChangesToken SelectType<T>(this TextLabel text, ref T? el) where T : class
    {
        text.Write();
        // A ref T cannot be passed as a ref object, so the object travels in a local and is
        // written back only after a change.
        object? obj = el;
        if (!SelectType_Obj(ref obj, TaggedTypes<T>.DerrivedList)) return ChangesToken.False;

        el = obj as T;
        return ChangesToken.True;
    }

    public static ChangesToken SelectType_Obj(ref object? obj, TaggedTypes.DerrivedList? cfg)
    {
        if (cfg is null)
        {
            "No Types Holder".DuvoLabel().WriteWarning();
            return ChangesToken.False;
        }

        // Starts as the object's present class, or null if there is no object. The line below
        // compares the chosen class with it, so the object is replaced only when the class really
        // differs; without an object, any chosen class counts as different.
        var type = obj?.GetType();
        if (!cfg.Inspect_Select(ref type).Nl() || type is null || type == obj?.GetType()) return ChangesToken.False;

        TaggedTypesExtensions.ChangeType(ref obj, type);
        return ChangesToken.True;
    }

    /// <summary>Chooses one of the classes.</summary>
    /// <param name="textForCurrent">The text for a current class that is not in the list.</param>
    public static ChangesToken Select(ref Type? val, List<Type> lst, string textForCurrent, bool showIndex = false,
        bool stripSlashes = false, bool dotsToSlashes = true)
    {
        CheckLine();
        // Null entries are dropped first, so indexes below refer to this list and not to lst.
        var types = lst.Where(static type => type is not null).ToList();
        var names = types.Select((type, i) => CompileSelectionName(i, type, showIndex, stripSlashes, dotsToSlashes)).ToList();
        var index = val is null ? -1 : types.LastIndexOf(val);
        // The extra text has no class behind it. It stands at index types.Count, and the test
        // below rejects that index: with two classes, 0 and 1 can be chosen but 2 cannot.
        if (index == -1 && val is not null) names.Add(textForCurrent);
        if (!Select(ref index, names.ToArray()) || index >= types.Count) return ChangesToken.False;

        val = types[index];
        return ChangesToken.True;
    }

    /// <summary>Chooses one of the world's loaded objects of a type. They are looked for once, until the list is refreshed.</summary>
    public static ChangesToken SelectInScene<T>(this TextLabel label, ref T? obj) where T : Component
    {
        // The lists found so far, by component type. A type that is missing here is searched for
        // below, inactive objects included.
        var known = World.Local<SceneObjects>().ByType;
        if (!known.TryGetValue(typeof(T), out var found))
            known[typeof(T)] = found = World.Current.Root.GetAllInChildren<T>(includeInactive: true);

        var changes = ChangeTrackStart();
        // The cast holds because the list stored under typeof(T) is the one found for that same T.
        label.ApproxWidth().Select(ref obj, (List<T>)found);
        // Forgets only the list of this type, after it was drawn. The next call finds no entry and
        // searches the world again.
        if (Icon.Refresh.Click("Refresh List")) known.Remove(typeof(T));
        return changes;
    }

    /// <summary>Shows only a note, because flags cannot be edited here.</summary>
    public static ChangesToken SelectFlags(ref int no, string[] from, int width = -1) => NoteAboutFlags();

    private static ChangesToken NoteAboutFlags()
    {
        "Flags Only in Editor for now".DuvoLabel().Write();
        return ChangesToken.False;
    }

    /// <summary>
    /// Serves both kinds of names through getName. Elements that are missing or have no name get no
    /// entry, and a null list draws nothing. Names are listed unaltered, without turning dots into
    /// slashes. Of several equal names the last is marked as current.
    /// </summary>
    private static ChangesToken SelectName<T>([NotNullIfNotNull(nameof(val))] ref string? val, List<T>? lst, Func<T, string?> getName)
    {
        if (lst is null) return ChangesToken.False;

        var choice = new Candidates<T>();
        for (var i = 0; i < lst.Count; i++)
        {
            if (!lst[i].IsNullOrDestroyed_Obj() && getName(lst[i]) is { } name) choice.Add(i, name, isCurrent: name == val);
        }

        if (!choice.Choose(val, out var index)) return ChangesToken.False;

        // The index is a position in lst, so the name comes from the element and not from the
        // entry's text.
        val = getName(lst[index]);
        return ChangesToken.True;
    }

    private sealed class SceneObjects
    {
        /// <summary>
        /// The value under a type T must be a List of T, since SelectInScene casts it back. IList
        /// lets lists of different types share the dictionary.
        /// </summary>
        public Dictionary<Type, IList> ByType { get; } = [];
    }
}
