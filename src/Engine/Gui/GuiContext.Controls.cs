namespace Engine.Gui;

// The part that the controls call.
internal sealed partial class GuiContext
{
    private readonly GuiStyle _emptyStyle = new();

    // A container is null in the passes before it is shown for the first time: nobody can have clicked anything in it.
    private readonly List<(GuiControlKind Kind, GuiContainer? Container)> _openContainers = [];

    // The last text in the current row.
    private string? _textBefore;

    /// <summary>The innermost open window.</summary>
    public GuiWindow? Window => _openContainers.FindLast(static open => open.Kind == GuiControlKind.Window).Container as GuiWindow;

    private GuiContainer? InnermostContainer => _page is null
        ? throw new InvalidOperationException("The GUI can only be called while a GuiPage draws.")
        : _openContainers[^1].Container;

    /// <summary>Finds the control that belongs to this call. In the last pass it is created if necessary, and updated.</summary>
    /// <returns>Null in a pass for an event when the control has not been shown yet.</returns>
    public T? GetControl<T>(GuiControlKind kind, in GuiContent content, GuiStyle? style, ReadOnlySpan<GuiOption> options = default)
        where T : GuiControl, new()
    {
        if (InnermostContainer is not { } container) return null;

        var calls = container.CallsOf(kind);
        var label = new GuiLabel(content.Text ?? content.Tooltip ?? content.Picture?.Name, _textBefore, Subject);
        if (kind == GuiControlKind.Label) _textBefore = label.Text;
        var place = calls.Add(label);
        var control = (T?)FindHeld(calls, label, place);
        control = IsRepaint ? container.Show(kind, place, _page!, control) : control ?? (T?)calls.ControlAt(place);
        if (control is not { Active: true }) return null;

        if (control.IsHovered && !string.IsNullOrEmpty(content.Tooltip)) Tooltip = content.Tooltip;
        if (!IsRepaint) return control;

        var sizes = ReadOptions(options, ref style);
        control.Update(content, style ?? _emptyStyle, Scale, new GuiTints(Color, BackgroundColor, ContentColor), sizes);
        if (kind is not (GuiControlKind.Area or GuiControlKind.Window)) container!.LayoutBuilder.Add(control.LayoutNode);
        return control;
    }

    public bool IsClicked(GuiControl? control)
    {
        if (control is null || _input.Target != control || Event.Type != GuiEventType.Click) return false;
        Changed = true;
        return true;
    }

    /// <summary>The position to which the user has dragged the control, or null when this pass is not about that.</summary>
    public Vector2? GetDragPosition(GuiControl? control) =>
        control is not null && _input.Target == control && Event.Type == GuiEventType.Drag ? _input.Position : null;

    /// <param name="rect">Is changed by a drag, and by options that limit its width.</param>
    public GuiWindow? GetWindow(int id, ref Rect rect, ReadOnlySpan<GuiOption> options)
    {
        InnermostContainer?.SelectWindow(id);
        if (GetControl<GuiWindow>(GuiControlKind.Window, default, Skin.Window, options) is not { } window) return null;

        window.Id = id;
        if (GetDragPosition(window) is { } position)
        {
            rect.X = position.X / Scale;
            rect.Y = -position.Y / Scale;
            Changed = true;
        }

        if (!IsRepaint) return window;
        var sizes = window.LayoutNode.Options;
        var width = sizes.Width ?? Math.Max(sizes.MinWidth, Math.Min(rect.Width * Scale, sizes.MaxWidth ?? float.PositiveInfinity));
        rect.Width = width / Scale;
        window.SetRect(rect.X * Scale, rect.Y * Scale, width, rect.Height * Scale);
        return window;
    }

    public void BeginContainer(GuiControlKind kind, GuiContainer? container)
    {
        container?.Begin();
        _openContainers.Add((kind, container));
    }

    /// <summary>Ends the innermost container of this kind and all containers inside it. Without one, nothing happens.</summary>
    public void EndContainer(GuiControlKind kind)
    {
        var index = _openContainers.Count - 1;
        while (index > 0 && _openContainers[index].Kind != kind) index--;
        while (index > 0 && _openContainers.Count > index) EndInnermostContainer();
    }

    public void BeginGroup(GuiNodeKind kind, ReadOnlySpan<GuiOption> options)
    {
        if (kind == GuiNodeKind.Row) _textBefore = null;
        GuiStyle? ignoredStyle = null;
        if (IsRepaint) InnermostContainer!.LayoutBuilder.BeginGroup(kind, ReadOptions(options, ref ignoredStyle));
    }

    public void EndGroup(GuiNodeKind kind)
    {
        if (IsRepaint) InnermostContainer!.LayoutBuilder.EndGroup(kind);
    }

    public void AddSpace(float length)
    {
        if (IsRepaint) InnermostContainer!.LayoutBuilder.AddSpace(length * Scale);
    }

    public void AddFlexibleSpace()
    {
        if (IsRepaint) InnermostContainer!.LayoutBuilder.AddFlexibleSpace();
    }

    private GuiControl? FindHeld(GuiCalls calls, in GuiLabel label, int place)
    {
        foreach (var hold in _page!.Holds)
            if (hold.Matches(calls, label, place)) return hold.Control;
        return null;
    }

    private void EndInnermostContainer()
    {
        if (IsRepaint) InnermostContainer!.HideUncalled();
        _openContainers.RemoveAt(_openContainers.Count - 1);
    }

    private GuiSizeOptions ReadOptions(ReadOnlySpan<GuiOption> options, ref GuiStyle? style)
    {
        var sizes = default(GuiSizeOptions);
        foreach (var option in options)
        {
            var length = option.Value * Scale;
            switch (option.Kind)
            {
                case GuiOptionKind.Style: style = option.Style ?? style; break;
                case GuiOptionKind.Width: sizes.Width = length; break;
                case GuiOptionKind.MinWidth: sizes.MinWidth = length; break;
                case GuiOptionKind.MaxWidth: sizes.MaxWidth = length; break;
                case GuiOptionKind.ExpandWidth: sizes.ExpandWidth = option.Value > 0; break;
                case GuiOptionKind.Height: sizes.Height = length; break;
                case GuiOptionKind.MinHeight: sizes.MinHeight = length; break;
                case GuiOptionKind.MaxHeight: sizes.MaxHeight = length; break;
            }
        }

        return sizes;
    }
}
