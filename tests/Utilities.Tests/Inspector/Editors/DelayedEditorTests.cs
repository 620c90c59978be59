using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Editors;

public sealed class DelayedEditorTests : InspectorTest
{
    private readonly List<bool> _commits = [];

    [Fact]
    public void Typed_text_waits_for_return_which_changes_the_value_once()
    {
        var count = 7;
        var share = 0.5f;
        var name = "Ann";
        Page = () =>
        {
            _commits.Add(EditDelayed(ref count).Nl());
            _commits.Add(EditDelayed(ref share).Nl());
            _commits.Add(EditDelayed(ref name).Nl());
        };
        Type("7", "42");
        Type("0.5", "1.");
        Type("Ann", "Bob");
        Assert.Equal(7, count);
        Assert.Equal(0.5f, share);
        Assert.Equal("Ann", name);
        Assert.DoesNotContain(true, _commits);
        Assert.Equal(["[42]", "[1.]", "[Bob]"], Lines);

        World.Type("by");
        World.Press(Key.Enter);
        World.Press(Key.Enter);
        Assert.Equal((42, 1, "Bobby", 3), (count, share, name, _commits.Count(isCommit => isCommit)));
    }

    [Fact]
    public void An_edit_belongs_to_one_field_and_ends_when_its_value_changes_elsewhere()
    {
        var names = new[] { "Ann", "Ann" };
        Page = () =>
        {
            EditDelayed(ref names[0]).Nl();
            NameNextForFocus("second");
            "Other".DuvoLabel().EditDelayed(ref names[1]).Nl();
        };
        Tap("second");
        World.Type("Bob");
        Assert.Equal(["[Ann]", "Other  [Bob]"], Lines);

        names[1] = "Cid";
        World.Step();
        Assert.Equal(["[Ann]", "Other  [Cid]"], Lines);
        World.Press(Key.Enter);
        Assert.Equal(["Ann", "Cid"], names);
    }

    [Fact]
    public void A_typed_number_waits_for_return_until_the_next_number_while_a_left_text_is_forgotten()
    {
        var money = 5.0;
        var debt = 6.0;
        var name = "Ann";
        var hint = "";
        Page = () =>
        {
            if (hint != "") hint.DuvoLabel().EditDelayed(ref hint).Nl();
            "Money".DuvoLabel().EditDelayed(ref money).Nl();
            "Debt".DuvoLabel().EditDelayed(ref debt).Nl();
            "Name".DuvoLabel().EditDelayed(ref name).Nl();
        };
        Type("5", "20");
        money = 7;
        Type("Ann", "Bob");
        hint = "Poor";
        Tap("Debt");
        World.Step();
        Assert.Equal(["Poor  [Poor]", "Money  [20]  <Done>", "Debt  [6]", "Name  [Ann]"], Lines);

        Type("6", "3");
        Assert.Equal(["Money  [7]", "Debt  [3]  <Done>"], Lines.Skip(1).Take(2));
        World.Press(Key.Enter);
        Assert.Equal((7, 3, "Ann"), (money, debt, name));
    }

    [Fact]
    public void A_typed_number_does_not_appear_in_a_field_of_the_next_page()
    {
        var money = 5.0;
        var name = "Ann";
        var isLeft = false;
        Page = () =>
        {
            if (isLeft) "Name".DuvoLabel().Edit(ref name).Nl();
            else "Money".DuvoLabel().EditDelayed(ref money).Nl();
            if ("Next".DuvoLabel().Click().Nl()) isLeft = true;
        };
        Type("5", "20");
        Tap("Next");
        World.Step();
        Assert.Equal("Name  [Ann]", Lines.First());
    }

    [Fact]
    public void Another_change_in_the_pass_neither_starts_an_edit_nor_is_lost_to_one()
    {
        var from = 2;
        var to = 8;
        var clicks = 0;
        Page = () =>
        {
            var changes = ChangeTrackStart();
            "Click".DuvoLabel().Click().Nl();
            _commits.Add("Range".DuvoLabel().Edit_Range(ref from, ref to).Nl());
            if (changes) clicks++;
        };
        Tap("Click");
        Assert.Equal(1, clicks);

        Type("2", "10");
        World.Press(Key.Enter);
        Assert.Equal(10, from);
        Assert.Equal(10, to);
        Assert.Contains(true, _commits);
        Type("10", "4");
        World.Press(Key.Enter);
        Assert.Equal((4, 10), (from, to));
    }

    [Fact]
    public void A_fraction_can_also_be_committed_by_a_button_that_shows_while_there_is_something_to_commit()
    {
        var money = 5.5;
        Page = () => EditDelayed(ref money).Nl();
        Type("5.5", "7");
        Assert.Equal(["[7]  <Done>"], Lines);
        World.Press(Key.Backspace);
        World.Type("5.5");
        Assert.Equal(["[5.5]"], Lines);

        World.Type("5");
        Tap("Done");
        World.Step();
        Assert.Equal((5.55, "[5.55]"), (money, Assert.Single(Lines)));
    }
}
