namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A row of tabs. The chosen one is the first unless <paramref name="tab"/> names another.</summary>
    public static ChangesToken Tabs(ref string? tab, IReadOnlyList<string> options)
    {
        if (options.Count == 0) return ChangesToken.False;

        var selected = 0;
        for (var i = options.Count - 1; i >= 0; i--)
        {
            if (options[i] == tab) selected = i;
        }

        CheckLine();
        var chosen = Gui.Toolbar(selected, options);
        tab = options[chosen];
        return (chosen != selected).FeedChanges_Internal(LatestInteractionEvent.Enter);
    }

    /// <summary>Adds a tab to the innermost <see cref="TabContext"/>.</summary>
    public static void AddTab(string tabName, Action inspect)
    {
        if (TabContext.Open.TryPeek(out var tabs)) tabs.Add(tabName, inspect);
        else $"NO TAB CONTEXT FOR {tabName}".DuvoLabel().Nl();
    }

    public static void AddTab(string tabName, IDUVO? iduvo) => AddTab(tabName, () => iduvo.Nested_Inspect());

    public static void AddTab(IDUVO? iduvo) => AddTab(iduvo.GetNameForInspector(), iduvo);

    /// <summary>
    /// Remembers which tab of a page is chosen. Within <see cref="StartContext"/> the page adds its tabs; at the end they are drawn, with
    /// the content of the chosen one below.
    /// </summary>
    public sealed class TabContext
    {
        private string? _tab;

        internal static Stack<TabCollector> Open => World.Local<OpenTabs>().Stack;

        public TabCollector StartContext()
        {
            var tabs = new TabCollector(this);
            Open.Push(tabs);
            return tabs;
        }

        /// <summary>The tabs of one pass.</summary>
        public sealed class TabCollector : IDisposable
        {
            private readonly TabContext _context;
            private readonly List<string> _names = [];
            private readonly List<Action> _actions = [];

            internal TabCollector(TabContext context) => _context = context;

            public void Add(string name, Action action)
            {
                _names.Add(name);
                _actions.Add(action);
            }

            public void Dispose()
            {
                // Leaves the stack before the page is drawn, so that the page can open a TabContext of its own.
                while (Open.TryPop(out var tabs) && tabs != this) { }
                if (_names.Count == 0) return;

                Tabs(ref _context._tab, _names).Nl();
                _actions[_names.IndexOf(_context._tab!)]();
            }
        }

        private sealed class OpenTabs
        {
            public Stack<TabCollector> Stack { get; } = [];
        }
    }
}
