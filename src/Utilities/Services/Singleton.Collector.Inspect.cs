/*
 * Draws the table of services for developers, along with warnings for missing ones and progress
 * bars for those that are loading. ServicesPage shows either a list, narrowed by category or
 * search, or the page of one opened service. Rows report a click by writing their position into a
 * ref variable, which Inspect stores at the end, so the choice is kept in the player preferences.
 * Positions refer to the registration order of the table, which both the list and the opened page
 * read.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class Singleton
{
    public static partial class Collector
    {
        /// <summary>For the page of a service that needs another one: a warning while that is missing.</summary>
        public static StateToken InspectionWarningIfMissing<T>()
        {
            if (!Singleton.Get<T>().IsMissing()) return StateToken.False;

            "Service {0} is needed".F(typeof(T)).DuvoLabel().WriteWarning();
            return StateToken.True;
        }

        /// <summary>All services by category, each with its page.</summary>
        public static void Inspect() => World.Local<ServicesPage>().Inspect();

        public static void Inspect_LoadingProgress()
        {
            // Loops over a copy, because drawing runs service code that may register or remove
            // services, and changing the table would break the enumeration.
            foreach (var (key, service) in Services.ToList())
            {
                if (service is ILoadingProgressForInspector loading)
                    Nested_Inspect(() => WriteProgress(key.ToDuvoStringType(), loading)).Nl();
            }
        }

        private static void WriteProgress(string name, ILoadingProgressForInspector loading)
        {
            var state = "";
            // Both values go in by ref, so a service that leaves progress alone gets a half-filled
            // bar.
            var progress = 0.5f;
            if (loading.IsLoading(ref state, ref progress)) $"{name} ({state})".DuvoLabel().DrawProgressBar(progress);
        }

        private sealed class ServicesPage
        {
            /// <summary>
            /// Position of the opened service in the table, or -1 while the list is shown.
            /// </summary>
            private readonly PlayerPrefValue.Int _opened = new("tw_SrvInsp", -1);
            private readonly PlayerPrefValue.String _category = new("tw_SrvCat", "");
            private readonly LoopLock _serviceLoop = new();
            private string? _search = "";

            public void Inspect()
            {
                // A service's page may draw this page again; without the lock the two would call
                // each other endlessly. The lock is held until Inspect returns.
                if (!_serviceLoop.Unlocked)
                {
                    "Recursion detected.".DuvoLabel().Nl();
                    return;
                }

                using var loop = _serviceLoop.Lock();
                var category = _category.GetValue();
                if (category != "" && ClickHeader(category)) _category.SetValue("");

                // The drawing methods change this local copy, and the preference is written only
                // when it differs.
                var opened = _opened.GetValue();
                if (opened == -1) InspectList(ref opened);
                else InspectOpened(ref opened);
                Inspect_LoadingProgress();
                if (opened != _opened.GetValue()) _opened.SetValue(opened);
            }

            private static ChangesToken ClickHeader(string name) =>
                (Icon.Exit.Click("Back") | name.DuvoLabel(Styles.ExitLabel).ClickLabel()).Nl();

            private static void InspectOpened(ref int opened)
            {
                // A stored position can lie past the end, such as 7 with five services registered;
                // this then gives null instead of throwing.
                var service = Services.Values.ElementAtOrDefault(opened);
                if (ClickHeader(service.GetNameForInspector())) opened = -1;
                else if (service.IsMissing()) "NULL".DuvoLabel().Nl();
                else if (IsBeingDrawn(service)) "You are on its page.".DuvoLabel().WriteHint();
                else service.Try_Nested_Inspect();
            }

            private static string CategoryOf(object service) => (service as ITwSingleton)?.InspectedCategory ?? Categories.DEFAULT;

            private void InspectList(ref int opened)
            {
                var chosen = _category.GetValue();
                if (chosen == "") InspectSearch();

                // Without a chosen category, those of Categories.ROOT are listed below the categories.
                var isSearching = chosen == "" && !_search.IsNullOrEmpty();
                if (chosen == "" && !isSearching) InspectCategories();

                // Allows one row per concrete class. A service registered under an interface at
                // position 2 and under its own type at 3 gets a single row, with index 2.
                var types = new HashSet<Type>();
                // Numbered before filtering, so that the index still fits the whole table when the
                // service is opened.
                foreach (var (index, (key, service)) in Services.ToList().Index())
                {
                    if (!(isSearching ? Try_SearchMatch_Obj(service, _search!) : CategoryOf(service) == chosen)) continue;

                    // Checked before GetType, which would throw on a null service.
                    if (service.IsMissing()) "Service {0} destroyed".F(key).DuvoLabel().WriteWarning();
                    else if (types.Add(service.GetType())) InspectRow(service, ref opened, index);
                }
            }

            private void InspectSearch()
            {
                "Search".DuvoLabel(50).Edit(ref _search);
                if (Icon.Clear.Click("Show all").Nl()) _search = "";
            }

            private void InspectCategories()
            {
                // Built from the registered services, so a category without any is not offered.
                // ROOT is left out, because its services are listed directly.
                foreach (var category in Services.Values.Select(CategoryOf).Distinct().Where(name => name != Categories.ROOT))
                {
                    if ((Icon.Enter.Click(category) | category.DuvoLabel().ClickLabel()).Nl()) _category.SetValue(category);
                }
            }

            private static void InspectRow(object service, ref int opened, int index)
            {
                // A service with its own row sets opened itself; for others a click on the name or
                // the icon does it.
                if (service is IDUVO_ListInspect row) row.InspectInList(ref opened, index);
                else if (service.GetNameForInspector().DuvoLabel().ClickLabel() | Icon.Enter.Click()) opened = index;
                Nl();
            }
        }
    }
}
