namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int CheckBoxWidth = 30;

    /// <summary>A check box.</summary>
    public static ChangesToken Toggle(ref bool val)
    {
        _START();
        var shown = Gui.Toggle(val, default, Gui.MaxWidth(CheckBoxWidth));
        var token = _END(out var isOwn);
        if (isOwn) val = shown;
        return token;
    }

    public static ChangesToken Toggle(this TextLabel text, ref bool val)
    {
        text.TryWrite();
        return Toggle(ref val);
    }

    public static ChangesToken Toggle(this Texture? image, ref bool val)
    {
        image.Draw(25);
        return Toggle(ref val);
    }

    /// <summary>A check box for a number: above 0 is on, and changing it writes 1 or 0.</summary>
    public static ChangesToken ToggleInt(ref int val)
    {
        var isOn = val > 0;
        var token = Toggle(ref isOn);
        if (isOn != val > 0) val = isOn ? 1 : 0;
        return token;
    }

    public static ChangesToken ToggleInt(this TextLabel text, ref int val)
    {
        text.TryWrite();
        return ToggleInt(ref val);
    }

    /// <summary>A button with one picture for on and another for off.</summary>
    public static ChangesToken Toggle(ref bool val, Sprite? trueSprite, Sprite? falseSprite, string? tip, int width = defaultButtonSize)
    {
        if (!(val ? trueSprite : falseSprite).Click(tip, width)) return ChangesToken.False;

        val = !val;
        return ChangesToken.True;
    }

    public static ChangesToken Toggle(ref bool val, Texture? trueTexture, Texture? falseTexture, string? tip,
        int width = defaultButtonSize) =>
        Toggle(ref val, trueTexture.ToSprite(), falseTexture.ToSprite(), tip, width);

    public static ChangesToken Toggle(ref bool val, Icon TrueIcon, Icon FalseIcon, string? tip = null, int width = defaultButtonSize) =>
        Toggle(ref val, TrueIcon.GetIcon(), FalseIcon.GetIcon(), tip, width);

    /// <summary>All picture buttons look alike, so that the style has no effect.</summary>
    public static ChangesToken Toggle(ref bool val, Icon TrueIcon, Icon FalseIcon, string? tip, int width, DuvoGuiStyle? style) =>
        Toggle(ref val, TrueIcon, FalseIcon, tip, width);

    /// <summary>The usual switch: a large tick or an empty box.</summary>
    public static ChangesToken ToggleIcon(ref bool val, string toolTip = "Toggle On/Off")
    {
        using (SetBgColorDisposable(Color.Clear)) return Toggle(ref val, Icon.True, Icon.False, toolTip);
    }

    /// <summary>A tick or an empty box with a text beside it. A click on either switches.</summary>
    public static ChangesToken ToggleIcon(this TextLabel label, ref bool val, bool hideTextWhenTrue = false)
    {
        var changes = ChangeTrackStart();
        ToggleIcon(ref val, label.TooltipOrLabel);
        if (!(val && hideTextWhenTrue) && (label with { Style = Styles.ToggleLabel(val) }).ClickLabel()) val = !val;
        return changes;
    }

    /// <summary>A switch that asks before it switches.</summary>
    /// <param name="tip">The tooltip, which is also the question.</param>
    public static ChangesToken ToggleIconConfirm(this TextLabel label, ref bool val, string confirmationTag, string? tip = null,
        bool hideTextWhenTrue = false)
    {
        var changes = ChangeTrackStart();
        using (SetBgColorDisposable(Color.Clear))
        {
            if ((val ? Icon.True : Icon.False).ClickConfirm(confirmationTag, tip ?? "")) val = !val;
        }

        if (!ConfirmationDialogue.Pending.IsRequestedFor(confirmationTag) && !(val && hideTextWhenTrue))
            (label with { Style = Styles.ToggleLabel(val) }).ClickLabelConfirm(confirmationTag);
        return changes;
    }
}
