namespace Engine.Tests.Gui;

using Gui = Engine.Gui.Gui;

/// <summary>What the user holds, on a page whose rows come and go meanwhile.</summary>
public sealed class GuiHoldTests : WorldTest
{
    private readonly List<string> _names = ["Ann", "Bob", "Cid"];
    private readonly Dictionary<string, string> _notes = [];
    private readonly Dictionary<string, float> _shares = [];
    private readonly List<string> _deleted = [];
    private Func<string, string> _label = name => name;

    public GuiHoldTests()
    {
        foreach (var name in new[] { "Ann", "Bob", "Cid", "Dan", "Eve" }) _shares[name] = 0.5f;
        Show(new GuiPage(() =>
        {
            foreach (var name in _names.ToArray())
            {
                Gui.BeginHorizontal();
                Gui.Label(_label(name));
                _notes[name] = Gui.TextField(_notes.GetValueOrDefault(name, $"note of {name}"));
                _shares[name] = Gui.HorizontalSlider(_shares[name], 0, 1);
                if (Gui.Button(new GuiContent(Sprite.White, "Delete"))) _deleted.Add(name);
                Gui.EndHorizontal();
            }
        }));
        World.Step();
    }

    [Theory]
    [InlineData("Dan Ann Bob Cid")]
    [InlineData("Bob Cid")]
    [InlineData("Bob")]
    [InlineData("Cid Bob Ann")]
    [InlineData("Cid Dan Eve Ann Bob")]
    public void It_stays_with_its_label(string names)
    {
        World.TapGui("note of Bob");
        World.Type("a");
        var delete = Centre(ButtonOf("Bob"));
        Change(names);
        World.Type("b");
        World.Step();
        World.Type("c");
        Assert.Equal("abc", _notes["Bob"]);
        Assert.All(_notes.Where(note => note.Key != "Bob"), note => Assert.Equal($"note of {note.Key}", note.Value));

        // Released before and after the new rows are shown.
        Change("Ann Bob Cid");
        World.Step();
        Pointer.Press(delete);
        World.Step();
        Change(names);
        Pointer.Release(delete);
        World.Step();
        Assert.Equal(["Bob"], _deleted);

        Change("Ann Bob Cid");
        World.Step();
        Pointer.Press(delete);
        World.Step();
        Change(names);
        World.Run(0.1);
        Pointer.Move(Centre(ButtonOf("Bob")));
        Pointer.Release(Centre(ButtonOf("Bob")));
        World.Step();
        Assert.Equal(["Bob", "Bob"], _deleted);
    }

    [Theory]
    [InlineData("Dan Ann Bob Cid")]
    [InlineData("Bob Cid")]
    public void A_slider_is_dragged_on_although_its_label_shows_its_value(string names)
    {
        _label = name => $"{name} [{_shares[name]}]";
        _shares["Bob"] = 0.25f;
        World.Step();
        var start = Centre(World.FindGui("(0.25)"));
        Pointer.Press(start);
        for (var step = 1; step <= 40; step++)
        {
            if (step == 10)
            {
                Assert.InRange(_shares["Bob"], 0.3f, 0.9f);
                Change(names);
            }

            Pointer.Move(start + new Vector2(15 * step, 0));
            World.Step();
        }

        Assert.Equal(1, _shares["Bob"]);
        Assert.All(_shares.Where(share => share.Key != "Bob"), share => Assert.Equal(0.5f, share.Value));
    }

    [Fact]
    public void What_is_gone_is_let_go()
    {
        World.TapGui("note of Bob");
        Change("Ann Cid");
        World.Type("x");
        Assert.False(Keyboard.WantsText);

        Change("Ann Bob Cid");
        World.Step();
        var delete = Centre(ButtonOf("Bob"));
        Pointer.Press(delete);
        World.Step();
        Change("Ann Cid");
        World.Run(0.1);
        Pointer.Release(delete);
        World.Step();
        Assert.Empty(_deleted);
        Assert.Equal("note of Bob", _notes["Bob"]);
        Assert.Equal(["Ann  [note of Ann]  (0.5)  <Delete>", "Cid  [note of Cid]  (0.5)  <Delete>"], World.GuiLines());
    }

    [Fact]
    public void A_field_with_the_keyboard_shows_its_own_text_and_only_a_key_that_changes_it_writes()
    {
        var money = 98_000;
        _names.Clear();
        Show(new GuiPage(() => money = int.TryParse(Gui.TextField($"{money}"), out var typed) ? typed : money));
        World.Step();
        World.TapGui("98000");
        money += 100;
        World.Step();
        World.Type("7");
        Assert.Equal(7, money);

        money += 100;
        World.Press(Key.Left);
        Assert.Equal(107, money);
        World.Press(Key.End);
        World.Type("5");
        Assert.Equal(75, money);

        money += 100;
        World.Press(Key.Enter);
        Assert.Equal(["[175]"], World.GuiLines());
    }

    private static Vector2 Centre(GameObject control) => control.CanvasRect.Centre;

    private void Change(string names)
    {
        World.Enter();
        _names.Clear();
        _names.AddRange(names.Split(' '));
    }

    private GameObject ButtonOf(string name) =>
        World.FindGuiPictures(null).FindAll(static found => found.Tooltip == "Delete")[_names.IndexOf(name)].Button;
}
