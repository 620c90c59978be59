using System.Globalization;
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Editors;

public sealed class ValueEditorTests : InspectorTest
{
    [Fact]
    public void Numbers_are_typed_with_a_point_and_keep_their_value_while_the_text_is_none()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        Assert.Equal((12, true), AfterTyping(5, "12a", static (ref int value) => Edit(ref value)));
        Assert.Equal((-3L, true), AfterTyping(5L, "-3", static (ref long value) => Edit(ref value)));
        Assert.Equal((uint.MaxValue, true), AfterTyping(5u, "-1", static (ref uint value) => Edit(ref value)));
        Assert.Equal((1.5f, true), AfterTyping(5f, "1.5", static (ref float value) => Edit(ref value)));
        Assert.Equal((5f, true), AfterTyping(5f, "NaN", static (ref float value) => Edit(ref value)));
        Assert.Equal((1e99, false), AfterTyping(5.0, "1e999", static (ref double value) => Edit(ref value)));
        Assert.Equal((12.25, true), AfterTyping(5.0, "12.25x", static (ref double value) => Edit(ref value, 100)));
    }

    [Fact]
    public void A_field_shows_what_is_typed_until_it_loses_the_keyboard_whatever_else_changes_its_value()
    {
        var share = 0.5f;
        var other = "";
        Page = () =>
        {
            Edit(ref share).Nl();
            Edit(ref other).Nl();
        };
        Type("0.5", "1.");
        World.Run(0.1);
        Assert.Equal(["[1.]", "[]"], Lines);

        share = 7;
        World.Run(5);
        World.Type("5");
        Assert.Equal((1.5f, "[1.5]"), (share, Lines.First()));

        share = 7;
        World.Type("x");
        Assert.Equal((7, "[1.5x]"), (share, Lines.First()));
        Tap("[]");
        World.Step();
        Assert.Equal(["[7]", "[]"], Lines);
    }

    [Fact]
    public void Only_what_the_user_moves_is_written()
    {
        var precise = 0.1;
        var large = 123_456_789;
        var area = new Rect(0.1f, 0.2f, 0.3f, 0.4f);
        var angles = Quaternion.CreateFromYawPitchRoll(1, 2, 3);
        var count = 5;
        var share = 0.375f;
        var isClicked = false;
        var before = (precise, large, angles, area, count);
        Page = () =>
        {
            isClicked |= "Any change".DuvoLabel().Click().Nl();
            Edit(ref precise, 0, 1).Nl();
            Edit(ref large, 0, int.MaxValue).Nl();
            Edit(ref angles).Nl();
            Edit_01(ref area).Nl();
            ToggleInt(ref count).Nl();
            "Share".DuvoLabel().Edit(ref share, 0, 1).Nl();
        };
        Tap("Any change");
        Assert.Equal(before, (precise, large, angles, area, count));
        Assert.True(isClicked);

        var slider = World.FindGui("(0.375)").CanvasRect;
        World.Drag(slider.Centre, slider.Centre + new Vector2(2000, 0));
        Assert.Equal((before, 1), ((precise, large, angles, area, count), share));

        Tap("☑", "☐");
        Assert.Equal(1, count);
    }

    [Fact]
    public void Of_a_compound_value_only_the_typed_part_changes()
    {
        var label = "Value".DuvoLabel();
        Assert.Equal((new(1, 7), true), AfterTyping(new Vector2(1, 2), "7", (ref value) => label.Edit(ref value), "2"));
        Assert.Equal((new(1, 2, 7), true), AfterTyping(new Vector3(1, 2, 3), "7", (ref value) => label.Edit(ref value), "3"));
        Assert.Equal((new(1, 2, 7, 4), true), AfterTyping(new Vector4(1, 2, 3, 4), "7", (ref value) => label.Edit(ref value), "3"));
        Assert.Equal((new(1, 2, 7, 4), true), AfterTyping(new Vector4(1, 2, 3, 4), "7", (ref value) => Edit(ref value), "3"));
        Assert.Equal(((1, 7), true), AfterTyping((X: 1, Y: 2), "7", (ref value) => label.Edit(ref value), "2"));
        Assert.Equal((new(1, 2, 6, 5), true), AfterTyping(new Rect(1, 2, 3, 5), "7", (ref value) => label.Edit(ref value), "4"));
    }

    [Fact]
    public void A_slider_reaches_its_end_and_shows_what_lies_beyond()
    {
        var label = "Value".DuvoLabel();
        Assert.Equal("Value [3.000]  (3)", AfterSliding(3f, (ref value) => label.Edit(ref value, 0, 1)).Line);
        Assert.Equal(("Value  (0.5)", 1f), AfterSliding(0.5f, (ref value) => label.Edit_01(ref value)));
        Assert.Equal(("Value [2]  (2)", 9), AfterSliding(2, (ref value) => label.Edit(ref value, -9, 9)));
        Assert.Equal(("Value [2]  (2)", 9u), AfterSliding(2u, (ref value) => label.Edit(ref value, 0, 9)));
        Assert.Equal(("Value [2.5]  (2.5)", 9), AfterSliding(2.5, (ref value) => label.Edit(ref value, 0, 9)));
        Assert.Equal(("(0.5)", 1e300), AfterSliding(0.0, (ref value) => Edit(ref value, -1e300, 1e300)));
    }

    [Fact]
    public void An_angle_stays_as_it_is_typed()
    {
        var rotation = Quaternion.Identity;
        Page = () => Edit(ref rotation).Nl();
        Type("0", "47.35");
        Assert.Equal(["X  [47.35]  Y  [0]  Z  [0]"], Lines);
    }

    [Fact]
    public void A_slider_has_room_for_its_value_beside_the_width_of_its_label()
    {
        var anchor = new Vector2(0.5f, 0.25f);
        Page = () => "Anchor".DuvoLabel().Edit(ref anchor, 0, 1);
        World.Step();
        Assert.Equal(["Anchor [X: 0.5 Y: 0.25]", "X [0.500]  (0.5)  Y [0.250]  (0.25)"], Lines);
        Assert.InRange(World.FindGui("Y [0.250]").CanvasRect.Height, 1, World.FindGui("Anchor [X: 0.5 Y: 0.25]").CanvasRect.Height);
    }

    [Fact]
    public void After_one_change_every_later_editor_reports_one_but_buttons_only_their_own()
    {
        var number = 5;
        var answers = new List<(bool, bool, bool, bool)>();
        Page = () =>
        {
            var before = ChangeTrackStart();
            var clicked = "First".DuvoLabel().Click();
            var after = ChangeTrackStart();
            var answer = (clicked, Edit(ref number), "Last".DuvoLabel().Click(), before && !after);
            if (clicked) answers.Add(answer);
        };
        Tap("First");
        Assert.Equal([(true, true, false, true)], answers);
    }

    [Fact]
    public void A_text_too_long_for_a_field_can_be_copied_or_deleted()
    {
        var text = new string('a', 999);
        var notes = "one\ntwo";
        Page = () =>
        {
            "Text".DuvoLabel().Edit(ref text).Nl();
            "Notes".DuvoLabel().EditBig(ref notes);
        };
        World.Step();
        Assert.Equal([$"Text  [{text}]", "Notes", "[one\ntwo]"], Lines);

        var pasted = CopyPasteBuffer = new string('b', 1500);
        Tap($"[{text}]");
        Keyboard.Press(Key.Control);
        World.Press(Key.V);
        Keyboard.Release(Key.Control);
        Tap("String is too long: bbbbbbbbbb COPY");
        Assert.Equal((pasted, pasted), (text, CopyPasteBuffer));
        Tap("Delete");
        Assert.Equal(["Text  []", "Notes", "[one\ntwo]"], Lines);
    }

    [Fact]
    public void Colours_and_sides_are_edited_part_by_part()
    {
        var colour = new Color(0.2f, 0.4f, 0.6f);
        var bytes = ((byte)255, (byte)128, (byte)0, (byte)255);
        var room = new Insets(1, 2, 3, 4);
        Page = () =>
        {
            "Colour".DuvoLabel().Edit(ref colour).Nl();
            Edit(ref bytes).Nl();
            Edit(ref room).Nl();
            Icon.Red.Edit_ColorChannel(ref colour, 4);
        };
        Tap(">Colour [Show]");
        Assert.Contains("Color has no channel 4", Lines);
        var alpha = World.FindGui("(1)").CanvasRect;
        World.Drag(alpha.Centre, alpha.Centre - new Vector2(2000, 0));
        Assert.Equal(new Color(0.2f, 0.4f, 0.6f, 0), colour);

        Type("3", "7");
        Assert.Equal((new Insets(1, 2, 7, 4), (255, 128, 0, 255)), (room, bytes));
    }

    /// <param name="field">What the field says, if not the whole value.</param>
    private (T Value, bool IsChanged) AfterTyping<T>(T value, string text, Editor<T> edit, string? field = null) where T : notnull
    {
        // The field before this one may still have the keyboard.
        Page = UnFocus;
        World.Step();

        var isChanged = false;
        Page = () =>
        {
            var token = edit(ref value);
            if (Gui.Event.Type == GuiEventType.KeyDown) isChanged = token;
        };
        Type(field ?? Convert.ToString(value, CultureInfo.InvariantCulture)!, text);
        return (value, isChanged);
    }

    /// <summary>The line before and the value after the slider was moved to its right end.</summary>
    private (string Line, T Value) AfterSliding<T>(T value, Editor<T> edit)
    {
        Page = () => edit(ref value);
        World.Step();
        var line = Lines.Single();
        var slider = World.FindGui(line.Split("  ")[^1]).CanvasRect;
        World.Drag(slider.Centre, slider.Centre + new Vector2(2000, 0));
        return (line, value);
    }
}
