using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Editors;

public sealed class ButtonTests : InspectorTest
{
    private int _done;

    [Fact]
    public void What_cannot_be_undone_needs_a_yes()
    {
        var owners = new[] { new object(), new object() };
        var flag = false;
        Page = () =>
        {
            if (Icon.Delete.ClickConfirm("icon", "Delete it?").Nl()) _done += 1;
            if ("Text".DuvoLabel().ClickConfirm("text").Nl()) _done += 10;
            if (Icon.Clear.ClickConfirm("object", owners[0]).Nl()) _done += 100;
            if (Icon.Cut.ClickConfirm("object", owners[1]).Nl()) _done += 1000;
            "Flag".DuvoLabel().ToggleIconConfirm(ref flag, "flag").Nl();
        };
        World.Step();
        var before = Lines.ToList();

        Tap("Delete it?");
        World.Step();
        Assert.Contains("<NO>  Delete it?  <YES>", Lines);
        Tap("NO");
        World.Step();
        Assert.Equal(before, Lines);
        Assert.Equal(0, _done);

        Tap("Delete it?", "YES", "Text", "YES", "Clear");
        World.Step();
        Assert.Contains("<Cut>", Lines);
        Tap("YES", "Flag");
        Assert.Equal(111, _done);
        Assert.False(flag);
        Tap("YES");
        Assert.True(flag);
    }

    [Fact]
    public void Buttons_are_named_after_what_they_do()
    {
        Page = () =>
        {
            duvo.Click(Save).Nl();
            Icon.Add.Click(Save).Nl();
            Icon.Edit.Click(InspectAll).Nl();
            "Manual".DuvoLabel().ClickLink("https://example.org/").Nl();
            "Plain".DuvoLabel().ClickLabel().Nl();
        };
        World.Step();
        Assert.Equal(["Save()", "<Save>", "<Edit>", "Manual", "Plain"], Lines);
        Tap("Save()", "Save", "Go To: https://example.org/", "Click Plain");
        Assert.Equal(2, _done);
    }

    [Fact]
    public void A_colour_tints_its_own_button_only_and_a_replaced_ground_comes_back()
    {
        var tint = Color.Black;
        var ground = Color.Black;
        Page = () =>
        {
            new Color(1, 0, 0).Click();
            SetBgColor(Color.Black);
            SetBgColor(Color.Clear);
            RestoreBGColor();
            (tint, ground) = (Gui.Color, Gui.BackgroundColor);
        };
        World.Step();
        Assert.Equal((Color.White, Color.White), (tint, ground));
    }

    [Fact]
    public void Texts_are_shown_for_copying_and_hints_go_for_good()
    {
        var big = string.Join('\n', "first", 2, 3, 4, 5, 6);
        Page = () =>
        {
            "Id".DuvoLabel().Write_ForCopy("7f", showCopyButton: true).Nl();
            big.DuvoLabel().Write_ForCopy_Big().Nl();
            "Loading".DuvoLabel().DrawProgressBar(0.456f).Nl();
            "Try this".DuvoLabel().WriteOneTimeHint("hint");
            new IOException("broken").Write();
            new IOException("deep" + new string('\n', 1000)).Write();
        };
        Type("7f", "x");
        Tap("Copy Id to clipboard");
        World.Step();
        Assert.Equal("7f", CopyPasteBuffer);
        Assert.Equal(["Id  [7f]  <Copy Id to clipboard>", ".....   Big Text Has Many Lines: first", "Loading: 45%", "Try this  <Got it>"],
        Lines.Take(4));

        Assert.Equal(["<inspector/Warning>  <Copy text to clipboard>  Log", ".....   Big Text Has Many Lines: System.IO.IOException: deep"],
            Lines.TakeLast(2));

        Tap("Got it", "Log");
        World.Step();
        Assert.DoesNotContain(Lines, line => line.StartsWith("Try this"));
        Assert.Equal(["System.IO.IOException: broken"], Errors);
    }

    private void Save() => _done++;

    private void InspectAll() => _done += 100;
}
