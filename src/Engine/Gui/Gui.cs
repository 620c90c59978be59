namespace Engine.Gui;

/// <summary>
/// Controls that are called anew in each pass, in the order in which they appear, and answer at once what the user did to them.
/// Positions and sizes are GUI units; they count from the upper left corner of the screen, so that the Y of a rectangle is its upper
/// edge. The screen is 1080 units wide, divided by <see cref="Scale"/>. Whatever a pass leaves open or changed (groups, colours, the
/// scale) is set right when it ends. The clipboard is <see cref="Device.Clipboard"/>.
/// </summary>
public static class Gui
{
    /// <summary>The input that this pass stands for.</summary>
    public static GuiEvent Event => Session.Event;

    /// <summary>Set by every control that the user changes. A caller may clear it; each pass begins without it.</summary>
    public static bool Changed
    {
        get => Session.Changed;
        set => Session.Changed = value;
    }

    /// <summary>Of the control that the mouse rests on, once its call has come in this pass; otherwise empty.</summary>
    public static string Tooltip => Session.Tooltip;

    /// <summary>The mouse or finger.</summary>
    public static Vector2 PointerPosition => new(Pointer.Position.X / Scale, (Screen.CanvasSize.Y - Pointer.Position.Y) / Scale);

    /// <summary>The size of a unit from the next call on. Texts and pictures stay sharp.</summary>
    public static float Scale
    {
        get => Session.Scale;
        set => Session.Scale = value;
    }

    /// <summary>Tints all of what is drawn from now on.</summary>
    public static Color Color
    {
        get => Session.Color;
        set => Session.Color = value;
    }

    /// <summary>Tints the grounds of what is drawn from now on; a clear one hides them.</summary>
    public static Color BackgroundColor
    {
        get => Session.BackgroundColor;
        set => Session.BackgroundColor = value;
    }

    /// <summary>Tints the texts and pictures of what is drawn from now on.</summary>
    public static Color ContentColor
    {
        get => Session.ContentColor;
        set => Session.ContentColor = value;
    }

    /// <summary>The styles of this world's controls.</summary>
    public static GuiSkin Skin
    {
        get => Session.Skin;
        set => Session.Skin = value;
    }

    /// <summary>The name of the control with the keyboard; empty when it has none, or no control has it.</summary>
    public static string FocusedControlName => Session.FocusedName;

    /// <summary>Whether the field that was called last has the keyboard.</summary>
    public static bool HasKeyboard => Session.HasKeyboard;

    private static GuiSession Session => World.Local<GuiSession>();

    /// <summary>Exactly as wide, unless its row has no room for that.</summary>
    public static GuiOption Width(float width) => new(GuiOptionKind.Width, width);

    public static GuiOption MinWidth(float width) => new(GuiOptionKind.MinWidth, width);

    /// <summary>As wide as its content asks, but no wider than this. Fields and sliders grow to it.</summary>
    public static GuiOption MaxWidth(float width) => new(GuiOptionKind.MaxWidth, width);

    /// <summary>Takes a share of the spare width of its row, or takes none.</summary>
    public static GuiOption ExpandWidth(bool expands = true) => new(GuiOptionKind.ExpandWidth, expands ? 1 : 0);

    public static GuiOption Height(float height) => new(GuiOptionKind.Height, height);

    public static GuiOption MinHeight(float height) => new(GuiOptionKind.MinHeight, height);

    public static GuiOption MaxHeight(float height) => new(GuiOptionKind.MaxHeight, height);

    /// <summary>What follows stands side by side. A row that is too long shrinks its fields first, then its texts.</summary>
    public static void BeginHorizontal(params ReadOnlySpan<GuiOption> options) => Session.Add(GuiBoxKind.Row, options);

    /// <summary>Ends the innermost row, and any group left open in it.</summary>
    public static void EndHorizontal() => Session.Close(GuiBoxKind.Row);

    /// <summary>What follows stands one below the other, as it does outside any group.</summary>
    public static void BeginVertical(params ReadOnlySpan<GuiOption> options) => Session.Add(GuiBoxKind.Column, options);

    /// <summary>Ends the innermost column, and any group left open in it.</summary>
    public static void EndVertical() => Session.Close(GuiBoxKind.Column);

    /// <summary>Room along the group.</summary>
    public static void Space(float length) => Session.AddSpace(length);

    /// <summary>Takes a share of the group's spare length.</summary>
    public static void FlexibleSpace() => Session.Add(GuiBoxKind.FlexibleSpace);

    /// <summary>
    /// What follows stands in this part of the screen, or of the area or window that it is called in. A style with a ground keeps the
    /// pointer from the game behind it.
    /// </summary>
    public static void BeginArea(Rect place, GuiStyle? style = null)
    {
        var area = Session.Take<GuiFrame>(GuiKind.Frame, default, style);
        area?.Lie(place.X * Scale, place.Y * Scale, place.Width * Scale, place.Height * Scale);
        Session.Begin(GuiKind.Frame, area);
    }

    /// <summary>Ends the innermost area, and any group left open in it.</summary>
    public static void EndArea() => Session.End(GuiKind.Frame);

    /// <summary>What follows can be scrolled downwards by wheel, drag and bar, and is laid out in the width of the view.</summary>
    /// <param name="offset">How far it is scrolled: the last answer, or another value to jump there.</param>
    /// <returns>How far it is scrolled now.</returns>
    public static Vector2 BeginScrollView(Vector2 offset, params ReadOnlySpan<GuiOption> options)
    {
        var view = Session.Take<GuiScrollView>(GuiKind.ScrollView, default, null, options);
        Session.Begin(GuiKind.ScrollView, view);
        return view is null ? offset : new Vector2(0, view.Answer(offset.Y));
    }

    /// <summary>Ends the innermost scroll view, and any group left open in it.</summary>
    public static void EndScrollView() => Session.End(GuiKind.ScrollView);

    /// <summary>A window with its title, drawn at once and above what was drawn before it.</summary>
    /// <param name="id">Tells this window from others, whatever order they come in.</param>
    /// <returns>Where the user has moved it.</returns>
    public static Rect Window(int id, Rect place, Action draw, string title, params ReadOnlySpan<GuiOption> options)
    {
        var window = Session.TakeWindow(id, ref place, options);
        Session.Begin(GuiKind.Window, window);
        try
        {
            Label(title, Skin.WindowTitle);
            draw();
        }
        finally
        {
            Session.End(GuiKind.Window);
        }

        return place;
    }

    /// <summary>The part of the window being drawn, counted from its upper left corner, by which it can be dragged.</summary>
    public static void DragWindow(Rect strip) => Session.Window?.DragBy(strip);

    public static void Label(GuiContent content, params ReadOnlySpan<GuiOption> options) =>
        Session.Take<GuiControl>(GuiKind.Plain, content, Skin.Label, options);

    /// <summary>A frame with a text, or an empty one.</summary>
    public static void Box(GuiContent content, params ReadOnlySpan<GuiOption> options) =>
        Session.Take<GuiControl>(GuiKind.Plain, content, Skin.Box, options);

    /// <summary>A picture without a ground, all of it, as large as the options say or as it was drawn.</summary>
    public static void Picture(GuiContent content, params ReadOnlySpan<GuiOption> options) =>
        Session.Take<GuiControl>(GuiKind.Plain, content, null, options);

    /// <returns>Whether it was clicked.</returns>
    public static bool Button(GuiContent content, params ReadOnlySpan<GuiOption> options) =>
        Session.IsClicked(Session.Take<GuiButton>(GuiKind.Button, content, Skin.Button, options));

    /// <summary>A check box, with a caption unless the content is empty.</summary>
    /// <returns>Whether it is ticked now.</returns>
    public static bool Toggle(bool isOn, GuiContent content = default, params ReadOnlySpan<GuiOption> options)
    {
        var toggle = Session.Take<GuiToggle>(GuiKind.Toggle, content, Skin.Toggle, options);
        if (Session.IsClicked(toggle)) isOn = !isOn;
        toggle?.IsOn = isOn;
        return isOn;
    }

    /// <summary>A row of buttons of which one is chosen.</summary>
    /// <returns>The index of the one chosen now.</returns>
    public static int Toolbar(int selected, IReadOnlyList<string> names, params ReadOnlySpan<GuiOption> options)
    {
        BeginHorizontal(options);
        for (var i = 0; i < names.Count; i++)
        {
            var tab = Session.Take<GuiTab>(GuiKind.Tab, names[i], Skin.Tab);
            if (Session.IsClicked(tab)) selected = i;
            tab?.IsOn = i == selected;
        }

        EndHorizontal();
        return selected;
    }

    /// <returns>The value as the user has moved it; exactly the given one otherwise, even outside the limits.</returns>
    public static float HorizontalSlider(float value, float min, float max, params ReadOnlySpan<GuiOption> options)
    {
        var slider = Session.Take<GuiSlider>(GuiKind.Slider, default, Skin.Slider, options);
        if (Session.DragOf(slider) is { } dragged && GuiSlider.ValueAt(dragged.X, min, max) is var moved && moved != value)
            (value, Changed) = (moved, true);
        slider?.Show(value, min, max);
        return value;
    }

    /// <summary>One line of text to edit. It shows the given text, also while it is being typed in.</summary>
    /// <returns>The text with what was typed.</returns>
    public static string TextField(string text, params ReadOnlySpan<GuiOption> options) =>
        Session.Edit<GuiTextBox>(GuiKind.Field, text, Skin.Field, options);

    /// <summary>Text of any length and with any line ends to edit, scrolling when it is higher than it may be.</summary>
    /// <returns>The text with what was typed.</returns>
    public static string TextArea(string text, params ReadOnlySpan<GuiOption> options) =>
        Session.Edit<GuiTextArea>(GuiKind.Area, text, Skin.Field, options);

    /// <summary>Names the next control for <see cref="FocusControl"/>.</summary>
    public static void SetNextControlName(string name) => Session.NameNext(name);

    /// <summary>Gives the keyboard to the field of that name; a name that no field has takes it from whichever has it.</summary>
    public static void FocusControl(string name) => Session.FocusOn(name);
}
