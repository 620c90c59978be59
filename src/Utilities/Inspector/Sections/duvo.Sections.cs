namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The header of a section. While another section of the context is open, it draws nothing and returns false.</summary>
    public static StateToken IsEntered(this TextLabel label, bool showLabelIfTrue = true, DuvoGuiStyle? enterLabelStyle = null)
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        if (canSkip) return StateToken.False;

        if (Context.IsEnteredCurrent)
        {
            if (ExitHeader(label, " ", showLabelIfTrue)) Context.IsEnteredCurrent = StateToken.False;
        }
        else if (EnterHeader(label, enterLabelStyle))
        {
            Context.IsEnteredCurrent = StateToken.True;
        }

        return Context.IsEnteredCurrent;
    }

    /// <summary>The header of a section that may be closed to the user: then it is hidden, and the section is left.</summary>
    public static StateToken IsConditionally_Entered(this TextLabel exitLabel, bool canEnter, bool showLabelIfTrue = true)
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        return new StateToken(!canSkip && Context.Internal_isConditionally_Entered(exitLabel, canEnter, showLabelIfTrue));
    }

    /// <summary>A switch; while it is on, a section follows.</summary>
    public static StateToken Toggle_Enter(this TextLabel exitLabel, ref bool toggle)
    {
        exitLabel.ToggleIcon(ref toggle, hideTextWhenTrue: true);
        return toggle ? exitLabel.IsEntered() : StateToken.False;
    }

    /// <summary>The header of a section whose page keeps the number of the open one itself.</summary>
    /// <param name="entered">The number of the open section, or -1.</param>
    public static StateToken IsEntered(this TextLabel txt, ref int entered, int thisOne, bool showLabelIfTrue = true,
        DuvoGuiStyle? enterLabelStyle = null)
    {
        if (!EnterInternal.OptionsDrawn(ref entered, thisOne)) return StateToken.False;

        if (entered == thisOne)
        {
            if (ExitHeader(txt, " ", showLabelIfTrue)) entered = -1;
        }
        else if (EnterHeader(txt, enterLabelStyle))
        {
            entered = thisOne;
        }

        return DuvoEditorOnly.IsFoldedOutOrEntered = new StateToken(entered == thisOne);
    }

    /// <summary>The header of a page's only section. While that cannot be entered, it is hidden and the section is left.</summary>
    public static StateToken IsConditionally_Entered(this TextLabel label, bool canEnter, ref bool entered, bool showLabelIfTrue = true)
    {
        if (canEnter) return EnterInternal.IsEntered(label, ref entered, showLabelIfTrue);

        if (entered && AllDoneHere()) entered = false;
        return DuvoEditorOnly.IsFoldedOutOrEntered = StateToken.False;
    }

    /// <summary>Runs the action while the section is open.</summary>
    public static StateToken If_Entered(this StateToken value, Action? action)
    {
        if (value) action?.Invoke();
        return value;
    }

    private static bool AllDoneHere() =>
        (Icon.Back.ClickUnFocus() | "All Done here".DuvoLabel().ClickText(14)).IgnoreChanges(LatestInteractionEvent.Exit);

    /// <summary>The basic headers, from which other controls are built.</summary>
    public static class EnterInternal
    {
        /// <summary>Whether no other section is open.</summary>
        public static bool OptionsDrawn(ref int entered, int thisOne) => entered == -1 || entered == thisOne;

        public static StateToken IsConditionally_Entered(TextLabel label, bool canEnter, ref int entered, int thisOne,
            bool showLabelIfEntered = true, DuvoGuiStyle? enterLabelStyle = null)
        {
            if (!OptionsDrawn(ref entered, thisOne)) return StateToken.False;
            if (canEnter) return label.IsEntered(ref entered, thisOne, showLabelIfEntered, enterLabelStyle);

            if (entered == thisOne && AllDoneHere()) entered = -1;
            return DuvoEditorOnly.IsFoldedOutOrEntered = StateToken.False;
        }

        public static StateToken IsEntered(TextLabel txt, ref bool state, bool showLabelIfTrue = true) =>
            IsEntered(Icon.Enter, txt, ref state, showLabelIfTrue);

        /// <param name="ico">Shown while the section is closed.</param>
        public static StateToken IsEntered(Icon ico, TextLabel txt, ref bool state, bool showLabelIfTrue = true)
        {
            var hint = $"{(state ? Icon.Exit : Icon.Enter).GetTranslations()} {txt}";
            if ((state ? Icon.Exit : ico).ClickUnFocus(hint).IgnoreChanges(LatestInteractionEvent.Exit)) state = !state;

            var label = txt with { Style = state ? Styles.ExitLabel : Styles.EnterLabel };
            if ((!state || showLabelIfTrue) && label.ClickLabel().IgnoreChanges(LatestInteractionEvent.Exit)) state = !state;
            return DuvoEditorOnly.IsFoldedOutOrEntered = new StateToken(state);
        }
    }
}
