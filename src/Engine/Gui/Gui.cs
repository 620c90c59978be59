namespace Engine.Gui;

/// <summary>
/// An immediate-mode GUI. A <see cref="GuiPage"/> calls its controls again in each pass, in the order in which they appear; each call
/// returns what the user did to the control. Rectangles are in GUI units and count from the upper left corner of the screen, so their
/// Y is the upper edge. The screen is 1080 / <see cref="Scale"/> units wide. At the end of a pass, open groups are closed, and
/// colours and scale are reset. The clipboard is <see cref="Device.Clipboard"/>.
/// </summary>
public static class Gui
{
    /// <summary>The event for which this pass runs.</summary>
    public static GuiEvent Event => Context.Event;

    /// <summary>True after a call whose control the user has changed in this pass. Callers may reset it.</summary>
    public static bool Changed
    {
        get => Context.Changed;
        set => Context.Changed = value;
    }

    /// <summary>The tooltip of the control under the mouse, if that has been called already in this pass. Otherwise empty.</summary>
    public static string Tooltip => Context.Tooltip;

    /// <summary>In GUI units from the upper left corner of the screen.</summary>
    public static Vector2 PointerPosition => new(Pointer.Position.X / Scale, (Screen.CanvasSize.Y - Pointer.Position.Y) / Scale);

    /// <summary>Canvas units per GUI unit, for the calls that follow. Texts and pictures stay sharp.</summary>
    public static float Scale
    {
        get => Context.Scale;
        set => Context.Scale = value;
    }

    /// <summary>Multiplies all colours of the controls that follow.</summary>
    public static Color Color
    {
        get => Context.Color;
        set => Context.Color = value;
    }

    /// <summary>Multiplies the background colours of the controls that follow. A transparent one hides the backgrounds.</summary>
    public static Color BackgroundColor
    {
        get => Context.BackgroundColor;
        set => Context.BackgroundColor = value;
    }

    /// <summary>Multiplies the text and picture colours of the controls that follow.</summary>
    public static Color ContentColor
    {
        get => Context.ContentColor;
        set => Context.ContentColor = value;
    }

    /// <summary>The default styles. Each world has its own.</summary>
    public static GuiSkin Skin
    {
        get => Context.Skin;
        set => Context.Skin = value;
    }

    /// <summary>The name of the field with the focus; empty if it has no name, or no field has the focus.</summary>
    public static string FocusedControlName => Context.FocusedName;

    /// <summary>Whether the field that was called last has the focus.</summary>
    public static bool HasKeyboard => Context.LastField?.HasFocus == true;

    /// <summary>
    /// Tells rows with the same labels apart: a number for what the controls that follow are about, such as the element of a list. A
    /// control that the user holds stays with its subject when rows appear or disappear above it.
    /// </summary>
    public static int Subject
    {
        get => Context.Subject;
        set => Context.Subject = value;
    }

    private static GuiContext Context => World.Local<GuiContext>();

    /// <summary>
    /// Adds an object that stays above the game and behind all pages and earlier objects. Like the pages, captures leave it out.
    /// </summary>
    public static void AddBehindPages(GameObject content) => World.Local<GuiLayer>().AddBehindPages(content);

    /// <summary>Whether the object belongs to the pages, not to the game.</summary>
    public static bool Owns(GameObject target) => World.Local<GuiLayer>().Contains(target);

    /// <summary>A fixed width. It shrinks only when the row is too long and nothing else in it can shrink.</summary>
    public static GuiOption Width(float width) => new(GuiOptionKind.Width, width);

    public static GuiOption MinWidth(float width) => new(GuiOptionKind.MinWidth, width);

    /// <summary>The width of the content, up to this limit. Fields and sliders expand up to it.</summary>
    public static GuiOption MaxWidth(float width) => new(GuiOptionKind.MaxWidth, width);

    /// <summary>Whether the control takes a share of the spare width of its row.</summary>
    public static GuiOption ExpandWidth(bool expands = true) => new(GuiOptionKind.ExpandWidth, expands ? 1 : 0);

    public static GuiOption Height(float height) => new(GuiOptionKind.Height, height);

    public static GuiOption MinHeight(float height) => new(GuiOptionKind.MinHeight, height);

    public static GuiOption MaxHeight(float height) => new(GuiOptionKind.MaxHeight, height);

    /// <summary>Starts a row. If its controls are too wide for it, fields and sliders shrink first, then texts.</summary>
    public static void BeginHorizontal(params ReadOnlySpan<GuiOption> options) => Context.BeginGroup(GuiNodeKind.Row, options);

    /// <summary>Ends the innermost row and all groups inside it.</summary>
    public static void EndHorizontal() => Context.EndGroup(GuiNodeKind.Row);

    /// <summary>Starts a column. Outside all groups, controls are in a column as well.</summary>
    public static void BeginVertical(params ReadOnlySpan<GuiOption> options) => Context.BeginGroup(GuiNodeKind.Column, options);

    /// <summary>Ends the innermost column and all groups inside it.</summary>
    public static void EndVertical() => Context.EndGroup(GuiNodeKind.Column);

    /// <summary>Empty space along the row or column.</summary>
    public static void Space(float length) => Context.AddSpace(length);

    /// <summary>Empty space that takes a share of the spare length of the row or column.</summary>
    public static void FlexibleSpace() => Context.AddFlexibleSpace();

    /// <summary>
    /// Places the controls that follow in this rectangle of the screen, or of the area or window around it. If the style has a
    /// background, clicks on the area do not reach the game.
    /// </summary>
    public static void BeginArea(Rect rect, GuiStyle? style = null)
    {
        var area = Context.GetControl<GuiContainer>(GuiControlKind.Area, default, style);
        area?.SetRect(rect.X * Scale, rect.Y * Scale, rect.Width * Scale, rect.Height * Scale);
        Context.BeginContainer(GuiControlKind.Area, area);
    }

    /// <summary>Ends the innermost area and all groups inside it.</summary>
    public static void EndArea() => Context.EndContainer(GuiControlKind.Area);

    /// <summary>Starts an area that scrolls vertically, with the wheel, by dragging or with its scroll bar.</summary>
    /// <param name="offset">The offset that the last call returned, or another one to jump there.</param>
    /// <returns>The current offset.</returns>
    public static Vector2 BeginScrollView(Vector2 offset, params ReadOnlySpan<GuiOption> options)
    {
        var view = Context.GetControl<GuiScrollView>(GuiControlKind.ScrollView, default, style: null, options);
        Context.BeginContainer(GuiControlKind.ScrollView, view);
        return view is null ? offset : new Vector2(0, view.UpdateOffset(offset.Y));
    }

    /// <summary>Ends the innermost scroll view and all groups inside it.</summary>
    public static void EndScrollView() => Context.EndContainer(GuiControlKind.ScrollView);

    /// <summary>A window with a title. It covers what was called before it.</summary>
    /// <param name="id">Identifies the window, so that the order of windows may change.</param>
    /// <returns>The rectangle after the user has moved the window.</returns>
    public static Rect Window(int id, Rect rect, Action draw, string title, params ReadOnlySpan<GuiOption> options)
    {
        var window = Context.GetWindow(id, ref rect, options);
        Context.BeginContainer(GuiControlKind.Window, window);
        try
        {
            Label(title, Skin.WindowTitle);
            draw();
        }
        finally
        {
            Context.EndContainer(GuiControlKind.Window);
        }

        return rect;
    }

    /// <summary>The part of the current window by which the user can drag it, from the upper left corner of the window.</summary>
    public static void DragWindow(Rect area) => Context.Window?.SetDragArea(area);

    public static void Label(GuiContent content, params ReadOnlySpan<GuiOption> options) =>
        Context.GetControl<GuiControl>(GuiControlKind.Label, content, Skin.Label, options);

    /// <summary>A coloured box with or without content.</summary>
    public static void Box(GuiContent content, params ReadOnlySpan<GuiOption> options) =>
        Context.GetControl<GuiControl>(GuiControlKind.Label, content, Skin.Box, options);

    /// <summary>A picture in its original size, or smaller if the options limit it.</summary>
    public static void Picture(GuiContent content, params ReadOnlySpan<GuiOption> options) =>
        Context.GetControl<GuiControl>(GuiControlKind.Label, content, style: null, options);

    /// <returns>Whether it was clicked.</returns>
    public static bool Button(GuiContent content, params ReadOnlySpan<GuiOption> options) =>
        Context.IsClicked(Context.GetControl<GuiButton>(GuiControlKind.Button, content, Skin.Button, options));

    /// <summary>A check box with an optional caption.</summary>
    /// <returns>The new state.</returns>
    public static bool Toggle(bool isOn, GuiContent content = default, params ReadOnlySpan<GuiOption> options)
    {
        var toggle = Context.GetControl<GuiToggle>(GuiControlKind.Toggle, content, Skin.Toggle, options);
        if (Context.IsClicked(toggle)) isOn = !isOn;
        toggle?.IsOn = isOn;
        return isOn;
    }

    /// <summary>A row of buttons of which one is selected.</summary>
    /// <returns>The new index.</returns>
    public static int Toolbar(int selected, IReadOnlyList<string> names, params ReadOnlySpan<GuiOption> options)
    {
        BeginHorizontal(options);
        for (var i = 0; i < names.Count; i++)
        {
            var tab = Context.GetControl<GuiTab>(GuiControlKind.Tab, names[i], Skin.Tab);
            if (Context.IsClicked(tab)) selected = i;
            tab?.IsOn = i == selected;
        }

        EndHorizontal();
        return selected;
    }

    /// <returns>The given value, even if it is outside the limits, until the user moves the slider.</returns>
    public static float HorizontalSlider(float value, float min, float max, params ReadOnlySpan<GuiOption> options)
    {
        var slider = Context.GetControl<GuiSlider>(GuiControlKind.Slider, default, Skin.Slider, options);
        if (Context.GetDragPosition(slider) is { } position)
        {
            var newValue = GuiSlider.ValueAt(position.X, min, max);
            Changed |= newValue != value;
            value = newValue;
        }

        slider?.SetValue(value, min, max);
        return value;
    }

    /// <summary>A field for one line of text. While it has the keyboard, it shows its own text, even if the caller's changes.</summary>
    /// <returns>The given text or, after a key that has changed what the field shows, that.</returns>
    public static string TextField(string text, params ReadOnlySpan<GuiOption> options) =>
        Context.EditText<GuiTextField>(GuiControlKind.TextField, text, options);

    /// <summary>A field for several lines of text. It scrolls when the text needs more than the allowed height.</summary>
    /// <inheritdoc cref="TextField"/>
    public static string TextArea(string text, params ReadOnlySpan<GuiOption> options) =>
        Context.EditText<GuiTextArea>(GuiControlKind.TextArea, text, options);

    /// <summary>
    /// A field for one line of text that the caller takes over only when it is complete. Until <see cref="EndTyping"/> the field goes on
    /// showing it, also without the keyboard.
    /// </summary>
    /// <param name="draft">Only one of the fields that share it keeps a text: the one in which the user has typed last.</param>
    /// <returns>What the user has typed; null while the field shows the given text.</returns>
    public static string? DraftField(string text, GuiDraft draft, params ReadOnlySpan<GuiOption> options)
    {
        Context.EditText<GuiTextField>(GuiControlKind.TextField, text, options, draft);
        return draft.Field is { } field && field == Context.LastField ? field.Text : null;
    }

    /// <summary>Makes the field that was called last show the caller's text again.</summary>
    public static void EndTyping() => Context.LastField?.EndTyping();

    /// <summary>Gives the next field a name for <see cref="FocusControl"/>.</summary>
    public static void SetNextFieldName(string name) => Context.SetNextName(name);

    /// <summary>Gives the focus to the field of this name. If there is none, no field has the focus afterwards.</summary>
    public static void FocusControl(string name) => Context.RequestFocus(name);
}
