using System.Collections;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int MostClassesWithoutSearch = 5;
    private const int ShortestName = 2;

    /// <summary>Replaces the first element that has the new one's index, or appends it.</summary>
    public static void AddOrReplaceByIGotIndex<T>(this List<T> list, T newElement) where T : IGotIndex
    {
        var number = newElement.IndexForInspector;
        var index = list.FindIndex(element => element is not null && element.IndexForInspector == number);
        if (index < 0) list.Add(newElement);
        else list[index] = newElement;
    }

    /// <summary>The first element of that name, or the default.</summary>
    public static T? GetByIGotName<T>(this List<T>? list, string? name) where T : IGotName? =>
        list is null ? default : list.Find(element => !element.IsNullOrDestroyed_Obj() && element.NameForInspector == name);

    /// <summary>The button over a list that appends an element. Lists of several classes offer those below their rows.</summary>
    private static void AddOption<T>(List<T> list, ref T? added, CollectionInspectorMeta? listMeta)
    {
        if (listMeta?[CollectionInspectParams.showAddButton] == false) return;

        if (!ElementType<T>.IsNew)
        {
            if (!typeof(T).IsAbstract || typeof(T).IsPlexoObject()) AddEmptyClick(list, listMeta);
            return;
        }

        if (ElementType<T>.HasSubclasses) return;

        // Names the new element after the searched text, because users often add what they could not find.
        var search = listMeta?.searchData ?? defaultSearchData;
        var name = search.FilteredList == list ? search.SearchedText : null;
        var hint = Msg.AddNewCollectionElement.GetText() + (name.IsNullOrEmpty() ? "" : $" Named {name}");
        if (!Icon.Add.ClickUnFocus(hint)) return;

        added = list.AddWithUniqueNameAndIndex(Activator.CreateInstance<T>(),
            name.IsNullOrEmpty() ? "New " + typeof(T).ToDuvoStringType() : name);
        collectionInspector.Lengthened = list;
    }

    /// <summary>The button that appends an empty place.</summary>
    private static void AddEmptyClick<T>(List<T> list, CollectionInspectorMeta? listMeta)
    {
        if (listMeta?[CollectionInspectParams.showAddButton] == false) return;
        if (ElementType<T>.HasSubclasses && !typeof(T).IsPlexoObject()) return;
        if (!Icon.Add.ClickUnFocus(Msg.AddNewCollectionElement)) return;

        list.Add(default!);
        collectionInspector.Lengthened = list;
    }

    /// <summary>Under a list of several classes, a foldout with a button for each.</summary>
    private static void CreateOptions<T>(List<T> list, ref T? added, CollectionInspectorMeta? listMeta)
    {
        if (listMeta?[CollectionInspectParams.showAddButton] == false) return;

        var registry = TaggedTypes<T>.DerrivedList;
        IReadOnlyList<Type>? classes = typeof(T).TryGetDerivedClasses();
        if (classes is null && registry is null)
        {
            if (!typeof(T).IsAbstract) return;
            classes = TwSharp.GetTypesAssignableFrom<T>();
        }

        if (!EditNewName<T>()) return;

        var options = World.Local<CreationState>();
        if (options.OpenFor == list) Line();
        Nl();
        $"Create new {typeof(T).ToDuvoStringType()}".DuvoLabel(Styles.ClickableText).Write();
        if (!options.IsFoldout(list)) return;

        if (classes is not null) CreateFrom(classes, list, ref added);
        if (registry is not null) CreateFrom(registry, list, ref added);
        Nl();
    }

    /// <summary>Under a list of several classes, a foldout with a button for each class of the registry.</summary>
    private static void CreateOptions<T>(List<T> list, ref T? added, TaggedTypes.DerrivedList types, CollectionInspectorMeta? listMeta)
    {
        if (listMeta?[CollectionInspectParams.showAddButton] == false || !EditNewName<T>()) return;

        if (!ElementType<T>.IsNamed) $"Create new {typeof(T).ToDuvoStringType()}".DuvoLabel().Write();
        if (!World.Local<CreationState>().IsFoldout(list)) return;

        for (var i = 0; i < types.Keys.Count; i++) CreateClick(types.DisplayNames[i], types.Types[i], list, ref added);
    }

    private static void CreateFrom<T>(IReadOnlyList<Type> classes, List<T> list, ref T? added)
    {
        var options = World.Local<CreationState>();
        var search = "";
        if (classes.Count > MostClassesWithoutSearch)
        {
            "Search".DuvoLabel(null, 60, Styles.FoldedOutLabel).Edit(ref options.Search).Nl();
            search = options.Search;
        }

        foreach (var type in classes)
        {
            if (type.Name.Contains(search)) CreateClick(type.ToDuvoStringType(), type, list, ref added);
        }
    }

    private static void CreateFrom<T>(TaggedTypes.DerrivedList registry, List<T> list, ref T? added)
    {
        var isAnyShown = false;
        for (var i = 0; i < registry.Keys.Count; i++)
        {
            if (!registry.CanAdd(i, list)) continue;

            isAnyShown = true;
            CreateClick(registry.DisplayNames[i], registry.Types[i], list, ref added);
        }

        if (isAnyShown) return;

        (registry.Keys.Count == 0
            ? $"There no types derrived from {typeof(T).FullName}"
            : "Existing types are restricted to one instance per list").DuvoLabel().WriteHint();
    }

    private static void CreateClick<T>(string name, Type type, List<T> list, ref T? added)
    {
        name.DuvoLabel().Write();
        if (!Icon.Create.ClickUnFocus("Create").Nl()) return;

        added = list.AddWithUniqueNameAndIndex((T)Activator.CreateInstance(type)!, World.Local<CreationState>().Name);
        collectionInspector.Lengthened = list;
    }

    /// <summary>The name for an element that is to be created.</summary>
    /// <returns>Whether it is long enough, or not needed.</returns>
    private static bool EditNewName<T>()
    {
        if (!ElementType<T>.IsNamed) return true;

        var options = World.Local<CreationState>();
        var hint = Msg.NameNewBeforeInstancing_1p.GetText().F(typeof(T));
        Msg.New.GetText().DuvoLabel(hint, 30, Styles.ExitLabel).Write();
        Edit(ref options.Name);
        if (options.Name.Length >= ShortestName) return true;

        Icon.Add.GetText("Input a name for a new element", 40).Write().Nl();
        return false;
    }

    /// <summary>What adding needs to know about the elements of a list.</summary>
    private static class ElementType<T>
    {
        public static readonly bool IsNew = typeof(T).IsNew();

        public static readonly bool IsNamed = typeof(T).IsAssignableTo(typeof(IGotName)) || typeof(T).IsPlexoObject();

        /// <summary>The user has to choose a class.</summary>
        public static readonly bool HasSubclasses =
            typeof(T).TryGetClassAttribute<DerivedListAttribute>() is not null || typeof(T).IsAssignableTo(typeof(IGotClassTag));
    }

    /// <summary>What the user has entered for new elements, of whichever list.</summary>
    private sealed class CreationState
    {
        public string Name = "Name";
        public string Search = "";

        /// <summary>The list whose classes are shown.</summary>
        public IList? OpenFor { get; private set; }

        public bool IsFoldout(IList list)
        {
            var isOpen = OpenFor == list;
            Icon.Add.IsFoldout("Instantiate Class Options", ref isOpen).Nl();
            if (isOpen) OpenFor = list;
            else if (OpenFor == list) OpenFor = null;
            return isOpen;
        }
    }
}
