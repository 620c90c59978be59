/*
 * Drives the selectors and tabs as a user would: a test assigns Page, taps or types by the text on
 * screen, and then compares Lines or the variable that was passed by ref. A selector is folded at
 * first, shown as ">value [Show]", so it has to be opened before an option can be tapped. The page
 * is drawn again and again, so what is open, searched for or chosen has to outlast a single pass.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector;

public sealed class ChoiceTests : InspectorTest
{
    [Fact]
    public void An_element_is_chosen_from_a_list_that_a_foreign_value_can_join()
    {
        var city = "Rome";
        var cities = new List<string> { "a/b.Oslo", "Paris", "", "Paris" };
        // Only the text after the last slash is shown, while the full string is stored on
        // choosing. The empty entry appears as its index, "2:", equal entries keep a row each, and
        // Rome, which is missing from the list, gets a row of its own and an offer to insert it.
        Page = () => Select(ref city, cities, stripSlashes: true).Nl();
        Tap(">[Rome] [Show]");
        World.Step();
        Assert.Equal(["[Hide] [Rome]...", "b.Oslo", "Paris", "2:", "Paris", "[[Rome]]", "<Insert into list>"], Lines);

        Tap("Insert into list");
        Assert.Equal("Rome", cities[^1]);
        Tap("b.Oslo");
        Assert.Equal("a/b.Oslo", city);
        World.Step();
        Assert.DoesNotContain("<Insert into list>", Lines);
    }

    [Fact]
    public void A_component_is_chosen_among_those_of_its_class_or_removed()
    {
        // The variable is of type Group, so the Image is left out of the options.
        List<Component> components = [new Image(), new Group()];
        Group? group = null;
        Page = () => "Class".DuvoLabel().Select_SameClass_or_edit(ref group, components).Nl();
        Tap(">-1 ... (foldout to select) [Show]");
        World.Step();
        Assert.Equal(["Class  [Hide] -1 ... ...  Group"], Lines);

        Tap("Group");
        Assert.Same(components[1], group);
        Tap("Delete");
        Assert.Null(group);
    }

    [Fact]
    public void A_long_list_is_searched_and_a_pattern_that_takes_too_long_matches_nothing_from_then_on()
    {
        var size = 3;
        var sizes = Enumerable.Range(1, 9).ToArray();
        Page = () => Select(ref size, sizes).Nl();
        Tap(">3 [Show]");
        World.Step();
        Assert.Equal("Search  []", Lines.ElementAt(1));
        // A lone "[" is not a valid pattern. It matches no option, leaves just the current choice
        // visible, and is logged once although the page is drawn repeatedly during the next 0.1
        // seconds.
        Type("[]", "[");
        Assert.Equal(["[Hide] 3...", "Search  [[]", "[3]"], Lines);
        World.Run(0.1);
        Assert.Single(Errors);

        // The typed text is now "[78]", a valid pattern that matches 7 and 8, so the search
        // recovers from the earlier error.
        World.Type("78]");
        Tap("8");
        Assert.Equal(8, size);

        // Nested repetition makes the regex engine try a huge number of ways to split the 40
        // letters before the "!" rules out a match. After the time limit the pattern is given up
        // for good: it fails even on "a", which it would match.
        Assert.False("(a+)+$".IsSubstringOf(new string('a', 40) + "!"));
        Assert.False("(a+)+$".IsSubstringOf("a"));
    }

    [Fact]
    public void Every_kind_of_choice_offers_what_it_should()
    {
        var booster = ColorChanel.B;
        var layer = 5;
        var pow = 8;
        var range = 3;
        var name = "Ann";
        var index = 7;
        var key = "hp";
        var text = "b";
        List<Named> people = [new("Ann", 7), new("Bob", 3)];
        (string Closed, string Chosen, Action Draw)[] cases =
        [
            ("B", "A", () => Edit_Enum(ref booster)),
            ("5: ", "6: 6: ", () => "Layer".DuvoLabel().Edit_Layer(ref layer)),
            ("8", "16", () => SelectPow2(ref pow, 3, int.MaxValue)),
            ("3", "4", () => Select(ref range, 2, 4)),
            ("Ann", "Bob", () => Select_iGotName(ref name, people)),
            ("7: Ann", "3: Bob", () => Select_iGotIndex(ref index, people, showIndex: true)),
            ("HP bar", "x: Speed", () => Select(ref key, new Dictionary<string, string> { ["hp"] = "HP bar", ["x"] = "Speed" })),
            ("b", "0: a", () => Select(ref text, new List<string> { "a", "", "b" })),
        ];
        // Each case pairs the folded text with the option to tap. The variables are compared after
        // the loop, so a case must not disturb the result of another.
        foreach (var (closed, chosen, draw) in cases)
        {
            Page = () =>
            {
                draw();
                Nl();
            };
            Tap($">{closed} [Show]", chosen);
            // Drawing a page that only folds in closes whatever the case left open, so the next
            // one starts from its ">... [Show]" line.
            Page = FoldInNow;
            World.Step();
        }

        Assert.Equal((ColorChanel.A, 6, 16, 4), (booster, layer, pow, range));
        Assert.Equal(("Bob", 3, "x", "a"), (name, index, key, text));

        // Nothing folds the selector from outside here, so it has to close by itself once b is
        // chosen.
        Page = () => Select(ref text, new List<string> { "a", "b" }).Nl();
        Tap(">a [Show]", "1: b");
        World.Step();
        Assert.Equal([">b [Show]"], Lines);
    }

    [Fact]
    public void Tabs_show_the_page_of_the_chosen_one()
    {
        var tabs = new TabContext();
        var inner = new TabContext();
        Page = () =>
        {
            // The first page is drawn below the whole row of tabs although its AddTab runs before
            // that of Two, so the chosen page has to wait until the tabs are known. The inner
            // context is opened from within such a page and must end without leaving a context
            // behind, or Lost would be taken for a tab.
            using (tabs.StartContext())
            {
                AddTab("One", () => "first page".DuvoLabel().Nl());
                AddTab("Two", () =>
                {
                    using (inner.StartContext()) AddTab("Inner", () => "inner page".DuvoLabel().Nl());
                });
            }

            AddTab("Lost", () => { });
        };
        World.Step();
        Assert.Equal(["•One  Two", "first page", "NO TAB CONTEXT FOR Lost"], Lines);
        Tap("Two");
        Assert.Equal(["One  •Two", "•Inner", "inner page", "NO TAB CONTEXT FOR Lost"], Lines);
    }

    private sealed class Named(string name, int index) : IGotName, IGotIndex
    {
        public string NameForInspector { get; set; } = name;

        public int IndexForInspector { get; set; } = index;
    }
}
