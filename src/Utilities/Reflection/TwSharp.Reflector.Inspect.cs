/*
 * Draws a page for exploring types, redrawn on each call of Inspect from the state kept in fields.
 * A name leads to Find, which fills the matches; a chosen match becomes the selected type, and
 * InspectSelected lists the concrete classes assignable to it. Each result is computed once and
 * kept, with null meaning that it is still to be computed, so whatever changes the input must call
 * Clear.
 */
using System.Reflection;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    /// <summary>The page that finds classes by a part of their name, and lists what derives from them.</summary>
    public sealed class Reflector : IDUVO
    {
        private readonly PlayerPrefValue.String _className = new("debClNmRefl", "");
        private readonly CollectionInspectorMeta _assembliesMeta = CollectionInspectorMeta.Fixed("Assemblies to search in");
        private readonly CollectionInspectorMeta _typesMeta = CollectionInspectorMeta.Fixed("Assignable Types");
        private List<AssemblySetting>? _assemblies;
        /// <summary>
        /// Null before a search; empty when the search found nothing.
        /// </summary>
        private List<Type>? _matches;
        private Type? _selectedType;
        /// <summary>
        /// Belongs to the selected type and to the assemblies that were switched on when it was
        /// filled.
        /// </summary>
        private List<AssignableTypeSetting>? _derivedFromSelected;
        private bool _showsAssemblies;

        /// <summary>The part of a name that is searched for, which is remembered on this device.</summary>
        public string ClassName
        {
            get => _className.GetValue();
            set
            {
                _className.SetValue(value);
                // The old results belong to the old name; null matches make the next Inspect
                // search again.
                Clear();
            }
        }

        /// <summary>The loaded assemblies that use the engine.</summary>
        public List<AssemblySetting> AllAssemblies => _assemblies ??=
        [
            .. from assembly in AppDomain.CurrentDomain.GetAssemblies()
            where UsesEngine(assembly)
            select new AssemblySetting(assembly),
        ];

        /// <summary>The names of the classes below a type, to copy.</summary>
        public static void InspectDerrived<T>()
        {
            // Looks only in the assembly of T, unlike the page, which covers the listed
            // assemblies.
            var names = GetTypesAssignableFrom<T>().Select(type => type.ToDuvoStringType()).ToList();
            ClickCopyNames(typeof(T), names);
            foreach (var name in names) name.DuvoLabel().Write_ForCopy().Nl();
        }

        /// <summary>Clears the results.</summary>
        public void Clear()
        {
            // The name and the assembly settings are kept.
            _matches = null;
            _selectedType = null;
            _derivedFromSelected = null;
        }

        public void Inspect()
        {
            if ("Assmeblies".DuvoLabel().IsFoldout(ref _showsAssemblies).Nl())
            {
                // Switching an assembly on or off changes which derived classes are listed, so the
                // results are dropped.
                if (_assembliesMeta.Edit_List(AllAssemblies).Nl()) Clear();
                // The next read of AllAssemblies rebuilds the list, which picks up assemblies
                // loaded since. The new settings start switched on.
                if ("Refresh".DuvoLabel().Click().Nl()) _assemblies = null;
                // While the foldout is open, the search below it is not drawn.
                return;
            }

            var name = ClassName;
            if ("Class Name".DuvoLabel(90).EditDelayed(ref name).Nl()) ClassName = name;
            // Searches once per name rather than on each redraw. An empty name is left out because
            // Contains("") is true for every type.
            if (_matches is null && name != "") Find(name);
            // Find may have just selected a sole match, which is then shown in the same pass.
            if (_selectedType is null) InspectMatches();
            else InspectSelected(_selectedType);
        }

        /// <summary>
        /// Compares simple names of direct references, so an assembly that reaches the engine only
        /// through another one is left out, as is the engine's own.
        /// </summary>
        private static bool UsesEngine(Assembly assembly) =>
            assembly.GetReferencedAssemblies().Any(used => used.Name == typeof(World).Assembly.GetName().Name);

        private static void ClickCopyNames(Type type, IEnumerable<string?> names)
        {
            // Join writes a null name as an empty line.
            if ("{0}s To Clipboard".F(type).DuvoLabel().Click().Nl()) SetCopyPasteBuffer(string.Join('\n', names));
        }

        /// <summary>
        /// Looks in the listed assemblies even when they are switched off; SearchIn limits only the
        /// derived classes. The match is case-sensitive and ignores the namespace, and it takes
        /// interfaces, structs and enums as well as classes.
        /// </summary>
        private void Find(string name)
        {
            // The compiler names its own classes after methods: "<Load>d__5".
            _matches =
            [
                .. from setting in AllAssemblies
                from type in setting.Assembly.GetTypes()
                where type.Name.Contains(name) && !type.Name.StartsWith('<')
                select type,
            ];
            // A sole match needs no click.
            if (_matches.Count == 1) _selectedType = _matches[0];
        }

        private void InspectMatches()
        {
            // The matches are still null while the name is empty.
            foreach (var match in _matches ?? [])
            {
                if (match.ToDuvoStringType().DuvoLabel(match.FullName).Click().Nl()) _selectedType = match;
            }
        }

        private void InspectSelected(Type selected)
        {
            if (Icon.Clear.Click("Search again").Nl())
            {
                Clear();
                // Going on would fill the derived list again right after Clear, and the next
                // selected type would then show the classes of this one.
                return;
            }

            // Includes indirect subclasses and, for an interface, the classes that implement it.
            // An open generic such as List<> does not match a class derived from List<int>.
            _derivedFromSelected ??=
            [
                .. from setting in AllAssemblies where setting.SearchIn
                from type in setting.Assembly.GetTypes()
                where type is { IsClass: true, IsAbstract: false } && type != selected && selected.IsAssignableFrom(type)
                select new AssignableTypeSetting(type),
            ];
            // An empty list is not null, so a search without results is not repeated on each
            // redraw.
            if (_derivedFromSelected.Count == 0)
            {
                "No classes are assignable from {0}".F(selected).DuvoLabel().Nl();
                return;
            }

            "Assignable From {0}".F(selected).DuvoLabel(Styles.ListLabel).Nl();
            // Copies full names, with their namespaces.
            ClickCopyNames(selected, _derivedFromSelected.Select(setting => setting.Type.FullName));
            _typesMeta.Edit_List(_derivedFromSelected).Nl();
        }

        /// <summary>Whether the classes of an assembly are listed.</summary>
        public sealed class AssemblySetting(Assembly assembly) : IGotReadOnlyName, IDUVO_ListInspect
        {
            /// <summary>
            /// A field, because ToggleIcon changes it by ref.
            /// </summary>
            private bool _searchIn = true;

            public Assembly Assembly => assembly;

            public bool SearchIn => _searchIn;

            public string GetReadOnlyName() => assembly.GetName().Name ?? "";

            public void InspectInList(ref int edited, int index)
            {
                // The row leaves edited alone, since this type has no page of its own to open.
                ToggleIcon(ref _searchIn);
                GetReadOnlyName().DuvoLabel().Write_ForCopy();
            }
        }

        /// <summary>A class that was found.</summary>
        public sealed class AssignableTypeSetting(Type type) : IGotReadOnlyName, IDUVO, IDUVO_ListInspect
        {
            public Type Type => type;

            public string GetReadOnlyName() => type.FullName ?? type.Name;

            public void InspectInList(ref int edited, int index)
            {
                string? name = GetReadOnlyName();
                // Edits only a local copy, so whatever is typed is dropped and the full name is
                // back on the next redraw.
                Edit(ref name, PLAYTIME_GUI_WIDTH);
                // Passes the row's index back to the list, to open the page that Inspect draws.
                if (Icon.Enter.Click()) edited = index;
            }

            /// <summary>Lists the base classes.</summary>
            public void Inspect()
            {
                // Starts at the direct base class and ends after Object, whose BaseType is null.
                for (var ancestor = type.BaseType; ancestor is not null; ancestor = ancestor.BaseType)
                    (ancestor.FullName ?? ancestor.Name).DuvoLabel().Write_ForCopy().Nl();
            }
        }
    }
}
