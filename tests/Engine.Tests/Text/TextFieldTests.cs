namespace Engine.Tests.Text;

public sealed class TextFieldTests : WorldTest
{
    private readonly TextField _field;

    public TextFieldTests()
    {
        _field = Show(new TextField(new TextStyle(40)) { Place = Place.Centre(600, 100), Text = "Rich Someday" });
        World.Tap(_field);
    }

    [Theory]
    [InlineData("'x", "x")]
    [InlineData("End Backspace Home Delete", "ich Someda")]
    [InlineData("Left Right 'x", "Rxich Someday")]
    [InlineData("End Shift+Left Shift+Left 'x", "Rich Somedx")]
    [InlineData("End Control+Backspace", "Rich ")]
    [InlineData("Control+X Control+V Control+V", "Rich SomedayRich Someday")]
    [InlineData("'e\u0301😀 Backspace Left 'x", "xe\u0301")]
    [InlineData("Delete Backspace Left Delete", "")]
    [InlineData("Enter 'x", "Rich Someday")]
    public void Keys_edit_the_text(string keys, string expected)
    {
        foreach (var key in keys.Split(' '))
        {
            if (key.StartsWith('\'')) World.Type(key[1..]);
            else Press([.. key.Split('+').Select(Enum.Parse<Key>)]);
        }

        Assert.Equal(expected, _field.Text);
    }

    [Fact]
    public void The_filter_gets_typed_and_pasted_characters_with_the_text_without_the_selection()
    {
        _field.Filter = (text, _, added) => text.Length < 5 && char.IsLetter(added) ? added : '\0';
        World.Type("1");
        Assert.Equal("Rich Someday", _field.Text);

        Device.Clipboard = "<b>A\nda\uFFFE 42 Lovelace";
        Press(Key.Control, Key.V);
        Assert.Equal("bAdaL", _field.Text);
    }

    [Fact]
    public void A_drag_selects_text_and_a_click_outside_ends_the_focus()
    {
        var start = new Vector2(_field.GameObject.CanvasRect.Left + 1, _field.GameObject.CanvasRect.Centre.Y);
        World.Run(1);
        World.Drag(start, start + new Vector2(Label.Measure("Rich", new TextStyle(40)).X, 0));
        World.Type("Poor");
        Assert.True(Keyboard.WantsText);

        World.TapAt(new Vector2(10, 10));
        World.Type("x");
        Assert.Equal("Poor Someday", _field.Text);
        Assert.False(Keyboard.WantsText);
    }

    [Fact]
    public void A_press_waits_for_what_was_typed_before_it_but_not_for_what_follows()
    {
        Keyboard.Type("Poor");
        Pointer.Press(new Vector2(10, 10));
        World.Step();
        World.Type("x");

        Assert.Equal("Poor", _field.Text);
        Assert.False(Keyboard.WantsText);
    }

    private void Press(params Key[] keys)
    {
        foreach (var key in keys) Keyboard.Press(key);
        foreach (var key in keys) Keyboard.Release(key);
        World.Step();
    }
}
