/*
 * Checks which headers are open, how that is remembered and what happens when it cannot be
 * honoured. Headers in an EnterExitContext are told apart by their order, and the open one is
 * stored under the context's name, with -1 for none. Other headers keep their state in a variable
 * passed by ref or, for plain foldouts, in one state they share. The tests redraw Page through
 * taps and steps and then compare Lines, the captured locals and Preferences.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector;

public sealed class SectionTests : InspectorTest
{
    [Fact]
    public void One_section_is_open_at_a_time_and_is_remembered_at_once()
    {
        var sections = new EnterExitContext("page");
        var states = new bool[3];
        var isEdited = false;
        Page = () =>
        {
            var changes = ChangeTrackStart();
            using (sections.StartContext())
            {
                for (var i = 0; i < 3; i++) states[i] = $"No. {i}".DuvoLabel().IsEntered().Nl();
            }

            // Gathered over all passes and expected to stay false: opening and closing sections
            // does not count as an edit.
            isEdited |= changes;
        };
        World.Step();
        Assert.Equal(["<No. 0>  No. 0", "<No. 1>  No. 1", "<No. 2>  No. 2"], Lines);
        Assert.Equal([false, false, false], states);

        Tap("No. 1");
        Assert.Equal(["<Exit No. 1>  No. 1"], Lines);
        Assert.Equal([false, true, false], states);
        // Read straight after the tap, so the index has to be stored at once and not when the page
        // closes.
        Assert.Equal(1, Preferences.GetInt("duvo/EntExit/page", -1));

        // A new context with the same name stands for a restart: it can know of the open section
        // only from the stored index.
        sections = new EnterExitContext("page");
        World.Step();
        Assert.Equal(["<Exit No. 1>  No. 1"], Lines);
        Tap("Exit No. 1");
        Assert.Equal(3, Lines.Count());
        Assert.False(isEdited);
    }

    /// <summary>
    /// With a single header, 0 is the one valid index. 3 is beyond it and gives one warning,
    /// although the page is drawn repeatedly; -7 counts as nothing entered and is silent.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(-7, false)]
    public void An_index_that_no_header_has_opens_nothing(int stored, bool isReported)
    {
        var warnings = new List<string>();
        Log.Received += entry => warnings.Add(entry.Message);
        Preferences.SetInt("duvo/EntExit/page", stored);
        var sections = new EnterExitContext("page");
        Page = () =>
        {
            using (sections.StartContext()) "Only".DuvoLabel().IsEntered().Nl();
        };
        World.Run(0.1);
        Assert.Equal(["<Only>  Only"], Lines);
        Assert.Equal(isReported ? ["Entered is outside the range, exiting"] : [], warnings);
    }

    [Fact]
    public void A_section_that_cannot_be_entered_is_left_and_a_header_outside_of_a_context_says_so()
    {
        var sections = new EnterExitContext("page");
        var canEnter = true;
        var entered = 0;
        var isOpen = true;
        var isBodyDrawn = false;
        Page = () =>
        {
            // The same condition is tried on three kinds of state: the context's index, an index
            // passed by ref and a flag passed by ref.
            using (sections.StartContext()) "Context".DuvoLabel().IsConditionally_Entered(canEnter).Nl();
            // The flag header is drawn only if the index header returns false. Once canEnter is
            // false, neither can be open, so both appear.
            isBodyDrawn = EnterInternal.IsConditionally_Entered("Index".DuvoLabel(), canEnter, ref entered, 0).Nl()
                || "Flag".DuvoLabel().IsConditionally_Entered(canEnter, ref isOpen).Nl();
            "Lost".DuvoLabel().IsEntered().Nl();
        };
        Tap("Context");
        Assert.EndsWith("You have forgotten to use Context", Lines.Last());

        canEnter = false;
        World.Run(0.1);
        Assert.False(isBodyDrawn);
        Assert.Equal(2, Lines.Count(line => line.Contains("All Done here")));
        // Two taps are enough to leave all three states closed, including the stored index of the
        // context.
        Tap("All Done here", "All Done here");
        Assert.Equal(-1, entered);
        Assert.False(isOpen);
        Assert.Equal(-1, Preferences.GetInt("duvo/EntExit/page", -1));
    }

    /// <summary>
    /// Indices are given in drawing order, and Tools takes one only while its switch is on. Last is
    /// therefore stored as 0 at first and as 1 once Tools is on.
    /// </summary>
    [Fact]
    public void A_section_behind_a_switch_counts_only_while_that_is_on()
    {
        var (sections, isOn, entered) = (new EnterExitContext("page"), false, false);
        Page = () =>
        {
            using var scope = sections.StartContext();
            "Tools".DuvoLabel().Toggle_Enter(ref isOn).Nl();
            entered = "Last".DuvoLabel().IsEntered().Nl();
        };
        Tap("Last");
        Assert.Equal((true, 0), (entered, Preferences.GetInt("duvo/EntExit/page", -1)));
        // Last has to be closed first, because an open section hides the switch of Tools.
        Tap("Exit Last", "Click Tools");
        World.Step();
        Assert.Equal(["<Tools>  <Tools>  Tools", "<Last>  Last"], Lines);
        Tap("Last");
        Assert.Equal((true, 1), (entered, Preferences.GetInt("duvo/EntExit/page", -1)));
    }

    /// <summary>
    /// One and Two share a single state, so opening Two closes One. Own keeps its state in a
    /// variable and is touched neither by that nor by FoldInNow.
    /// </summary>
    [Fact]
    public void Opening_one_foldout_closes_the_other()
    {
        var (own, changes) = (false, 0);
        Page = () =>
        {
            var tracker = ChangeTrackStart();
            if ("One".DuvoLabel().IsFoldout().Nl()) "first".DuvoLabel().Nl();
            if ("Two".DuvoLabel().IsFoldout().Nl()) "second".DuvoLabel().Nl();
            if ("Own".DuvoLabel().IsFoldout(ref own).Nl()) "third".DuvoLabel().Nl();
            if (tracker) changes++;
        };
        Tap(">One [Show]", ">Own [Show]", ">Two [Show]");
        Assert.Equal([">One [Show]", "[Hide] Two...", "second", "[Hide] Own...", "third"], Lines);
        // Of the three taps, just one may count as a change.
        Assert.Equal(1, changes);
        World.Step();
        FoldInNow();
        World.Step();
        Assert.Equal([">One [Show]", ">Two [Show]", "[Hide] Own...", "third"], Lines);
    }

    [Fact]
    public void An_open_section_is_stored_as_one_tag()
    {
        var context = new EnterExitContext { CurrentlyEntered = 2 };
        var copy = new EnterExitContext();
        copy.Decode(context.Encode().CfgData);
        Assert.True(copy.IsAnyEntered);
        Assert.Equal(context.Encode().ToString(), copy.Encode().ToString());
        // Guards the comparison above, which would also pass if Encode gave the same text for any
        // state.
        Assert.NotEqual(context.Encode().ToString(), new EnterExitContext().Encode().ToString());
    }
}
