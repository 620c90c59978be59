/*
 * Checks how pages drawn inside other pages behave when they fail, recurse, hold null or edit what
 * they are given. Each test assigns Page, drives the world with taps, typing or time, and then
 * compares Lines, Errors and its own locals. Those locals are captured by the Page lambda, so they
 * carry state into the drawing and results back out. The small types at the end supply the objects
 * to draw; Drawn turns any lambda into a page.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector;

public sealed class NestedPageTests : InspectorTest
{
    [Fact]
    public void A_page_that_fails_shows_why_and_harms_no_other()
    {
        // The first two start with values other than those expected, so the final assert can pass
        // only if the outer page ran on after the failure and overwrote them.
        var (ground, isFoldedOut, isHeaderOpen) = (Color.Black, true, true);
        var broken = new Drawn(() =>
        {
            "before".DuvoLabel().Write();
            // The colour, the context and the opened header are left behind on purpose by the
            // throw below. The outer page must then see a white background and no foldout, or the
            // failure has leaked into it.
            SetBgColor(Color.Clear);
            new EnterExitContext().StartContext();
            EnterInternal.IsEntered("Header".DuvoLabel(), ref isHeaderOpen);
            throw new IOException("no disk");
        });
        Page = () =>
        {
            broken.Nested_Inspect();
            (ground, isFoldedOut) = (Gui.BackgroundColor, IsFoldedOut);
            new Drawn(() => "after".DuvoLabel().Nl()).Nested_Inspect();
            ((Drawn?)null).Nested_Inspect().Nl();
        };
        World.Run(20 * World.FrameSeconds);
        Assert.Equal((Color.White, false), (ground, isFoldedOut));
        Assert.Contains(Lines, line => line.StartsWith("before"));
        Assert.Contains(Lines, line => line.Contains("System.IO.IOException: no disk"));
        Assert.Equal(["after", "NULL"], Lines.TakeLast(2));
        // The page fails throughout 20 frames, yet at most 10 errors may be logged, so repeated
        // failures are not reported once per frame.
        Assert.InRange(Errors.Count, 5, 10);

        Tap("Copy to clipboard");
        Assert.Contains("NestedPageTests", CopyPasteBuffer);
    }

    [Fact]
    public void A_whole_page_that_fails_in_every_pass_leaves_nothing_open_and_one_that_ends_early_is_no_fault()
    {
        // Read by the lambda at each pass, so flipping it later changes the exception without
        // replacing Page. ExitGUIException must log nothing, while the IOException is logged once
        // for the whole 0.1 seconds.
        var isEndedEarly = true;
        var tabs = new TabContext();
        Page = () =>
        {
            "drawn".DuvoLabel().Write();
            tabs.StartContext();
            new EnterExitContext().StartContext();
            SetBgColor(Color.Black);
            throw isEndedEarly ? new ExitGUIException() : new IOException("no disk");
        };
        World.Run(0.1);
        Assert.Empty(Errors);
        isEndedEarly = false;
        World.Run(0.1);
        Assert.Single(Errors);

        // This page opens no context itself. If the failed one had left a tab or section context
        // open, the tab and the header would be accepted instead of drawing their complaints.
        Page = () =>
        {
            // A failed assert would end the page before the tab is added, so the check of the
            // first line below would fail too.
            Assert.False(BgColorReplaced);
            AddTab("Lost", () => { });
            "Header".DuvoLabel().IsEntered();
        };
        World.Run(0.1);
        Assert.Equal("NO TAB CONTEXT FOR Lost", Lines.First());
        Assert.EndsWith("You have forgotten to use Context", Lines.Last());
    }

    [Fact]
    public void A_page_that_reaches_itself_is_drawn_four_times()
    {
        var (outer, inner, isOuterBack) = (new EnterExitContext(), new EnterExitContext(), false);
        // The lambda below captures the variable, not its value, so null is replaced by the time
        // the page is first drawn.
        Drawn self = null!;
        self = new Drawn(() =>
        {
            // Disposed when this level returns, which has to bring back the context of the level
            // above, and finally outer.
            using var sections = inner.StartContext();
            "again".DuvoLabel().Nl();
            self.Nested_Inspect();
        });
        Page = () =>
        {
            using var sections = outer.StartContext();
            self.Nested_Inspect();
            isOuterBack = Context.TryGet(out var context) && context == outer;
        };
        World.Run(0.1);
        // The label is drawn before the page calls itself, so four levels give four labels, and
        // the fifth call draws the message instead.
        Assert.Equal(["again", "again", "again", "again", "3rd recursion"], Lines);
        Assert.True(isOuterBack);
    }

    [Fact]
    public void A_page_that_is_closed_within_itself_goes_on_with_its_other_sections()
    {
        // One context serves each level of the recursion, so entering Mirror once opens it on all
        // four levels, and closing it on any level closes it for the rest.
        var sections = new EnterExitContext();
        Drawn self = null!;
        self = new Drawn(() =>
        {
            using var context = sections.StartContext();
            "Mirror".DuvoLabel().Enter_Inspect(self).Nl();
            "Other".DuvoLabel().Enter_Inspect(self).Nl();
        });
        Page = () => self.Nested_Inspect();
        Tap("Mirror");
        World.Run(0.1);
        Assert.Equal([.. Enumerable.Repeat("<Exit L Mirror>  Mirror", 4), "3rd recursion"], Lines);

        // The last exit picture belongs to the innermost level. Closing there changes the shared
        // context while the outer levels are still being drawn, which must neither log an error
        // nor hide the Other header on the next step.
        World.TapGui(World.FindGuiPictures(Icon.Exit.GetIcon()!.Name)[^1].Button);
        World.Step();
        Assert.Equal(["<Mirror>  Mirror", "<Other>  Other"], Lines);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Objects_are_entered_by_their_names_or_rows_and_tell_of_their_problems()
    {
        var sections = new EnterExitContext();
        var garage = new Garage();
        var none = (Group?)new Group { Name = "Box" };
        var text = (object?)"text";
        Page = () =>
        {
            using (sections.StartContext())
            {
                "Missing".DuvoLabel().Enter_Inspect(null).Nl();
                // Draws the row from Garage.InspectInList instead of a plain header; its click is
                // what enters the garage.
                garage.Enter_Inspect_AsList().Nl();
                "Group".DuvoLabel().Edit_Enter_Inspect(ref none).Nl();
            }

            Nested_Inspect(ref text);
        };
        World.Step();
        Assert.Equal(["<NULL (Missing)>  NULL (Missing)", "Open the garage", "<Null this element.>", "[text]"], Lines);

        Tap("Open the garage");
        World.Step();
        Assert.Equal(["<Exit L Garage>  Garage", "2 cars", "No wheels", "[text]"], Lines);

        // The garage has to be left first, since an open section hides its sibling headers.
        // Setting null then asks for a confirmation, which YES answers.
        Tap("Exit L Garage", "Null this element.", "YES");
        World.Step();
        Assert.Null(none);
        Assert.Contains("Group [NULL]", Lines);

        // The typed text is added to the old one. A string cannot change in place, so the result
        // reaches the variable through the ref parameter.
        Type("text", "new");
        Assert.Equal("textnew", text);
    }

    [Fact]
    public void Any_value_is_entered_as_far_as_it_can_be()
    {
        var (entered, isEdited) = (-1, false);
        Page = () =>
        {
            // The tracker is read after the rows are drawn, and isEdited gathers it over the
            // passes. It must stay false, because entering an object is not an edit.
            var changes = ChangeTrackStart();
            "Row".DuvoLabel().Try_enter_Inspect(new Garage(), ref entered, 0).Nl();
            "Page".DuvoLabel().Try_enter_Inspect(this, ref entered, 1).Nl();
            "Number".DuvoLabel().Try_enter_Inspect(7, ref entered, 2).Nl();
            "Nothing".DuvoLabel().Try_enter_Inspect(null, ref entered, 3).Nl();
            isEdited |= changes;
        };
        World.Step();
        Assert.Equal(["Open the garage", "<Nested page tests>  Nested page tests", "Number : No IDUVO", "Nothing : NULL"], Lines);

        Tap("Open the garage");
        World.Step();
        Assert.Equal(["<Exit L Garage>  Garage", "2 cars", "No wheels"], Lines);
        Assert.Equal((0, false), (entered, isEdited));
    }

    [Fact]
    public void A_reference_is_entered_emptied_and_chosen_again()
    {
        var spare = new Shed();
        var (shed, entered) = ((Shed?)spare, -1);
        Page = () =>
        {
            "Shed".DuvoLabel().Edit_Enter_Inspect(ref shed, ref entered, 1, [spare]).Nl();
            // Drawn only while nothing is entered, so the open shed shows just its header and its
            // content.
            if (entered == -1) "Page".DuvoLabel().Edit_Inspect(ref shed).Nl();
        };
        Tap("Shed");
        World.Step();
        Assert.Equal((1, "<Exit Shed>  Shed|4 rakes"), (entered, string.Join('|', Lines)));

        Tap("Exit Shed", "Null this element.", "YES");
        World.Step();
        Assert.Equal(["Shed  >-1 ... (foldout to select) [Show]", "Page [NULL]"], Lines);

        // Once the reference is null, the header offers the list passed to it. Choosing from there
        // must give back the same instance, not a new one.
        Tap(">-1 ... (foldout to select) [Show]", "Shed");
        Assert.Same(spare, shed);
    }

    [Fact]
    public void A_page_that_is_a_value_is_changed_in_place()
    {
        // A struct would be copied if passed by value and the typed 5 would be lost, so the page
        // is drawn by ref.
        var size = new Size { Metres = 3 };
        Page = () => "Size".DuvoLabel().Nested_Inspect(ref size).Nl();
        Type("3", "5");
        Assert.Equal((5, "Size|Metres  [5]"), (size.Metres, string.Join('|', Lines)));
    }

    [Fact]
    public void A_problem_can_be_copied_and_shows_on_the_button_that_leads_to_it()
    {
        var (garage, none) = (new Garage(), (INeedAttention?)null);
        Page = () =>
        {
            garage.isAttentionWrite().Nl();
            // Leaves no line, as null is allowed here: the five calls give four lines. The last
            // call forbids null and turns its button into a complaint that includes the hint.
            none.isAttentionWrite(canBeNull: true).Nl();
            garage.Click_Enter_Attention(Icon.Edit, "Repair").Nl();
            none.Click_Enter_Attention(Icon.Edit).Nl();
            none.Click_Enter_Attention(hint: "Garage", canBeNull: false).Nl();
        };
        Tap("Copy to Clipboard");
        Assert.Equal("No wheels", CopyPasteBuffer);
        Assert.Equal(["<Copy to Clipboard>  No wheels", "<No wheels>  <Repair>", "<Edit>", "<Object is null; Garage>"], Lines);
    }

    [Fact]
    public void Names_are_edited_in_place()
    {
        var (person, box) = (new Person(), new GameObject("Box"));
        Page = () =>
        {
            person.Try_NameInspect().Nl();
            box.Try_NameInspect().Nl();
            7.Try_NameInspect(out var couldInspect).Nl();
            // An exception thrown in a page is caught and logged, so it is the empty Errors at the
            // end that makes a failure here count.
            Assert.False(couldInspect);
        };
        Type("Ann", "Bob");
        World.Press(Key.Enter);
        Type("Box", "Crate");
        World.Press(Key.Enter);
        Assert.Equal(("Bob", "Crate"), (person.NameForInspector, box.Name));
        Assert.Empty(Errors);
    }

    private sealed class Person : IGotName
    {
        public string NameForInspector { get; set; } = "Ann";
    }

    private sealed class Shed : Component, IDUVO
    {
        public void Inspect() => "4 rakes".DuvoLabel().Nl();
    }

    private struct Size : IDUVO
    {
        public int Metres;

        public void Inspect() => "Metres".DuvoLabel().Edit(ref Metres).Nl();
    }

    private sealed class Drawn(Action draw) : IDUVO
    {
        public void Inspect() => draw();
    }

    private sealed class Garage : IDUVO, IDUVO_ListInspect, INeedAttention
    {
        public void Inspect() => "2 cars".DuvoLabel().Nl();

        /// <summary>
        /// The click writes the row's own index to edited, which the caller reads as the entered
        /// element.
        /// </summary>
        public void InspectInList(ref int edited, int index)
        {
            if ("Open the garage".DuvoLabel().Click()) edited = index;
        }

        public string NeedAttention() => "No wheels";
    }
}
