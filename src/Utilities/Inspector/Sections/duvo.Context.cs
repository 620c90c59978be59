using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The context to which headers now belong.</summary>
    public static partial class Context
    {
        public static StateToken IsEnteredCurrent
        {
            get => TryGet(out var context) ? context.IsCurrentEntered : StateToken.False;
            set
            {
                if (TryGet(out var context)) context.IsCurrentEntered = value;
            }
        }

        public static bool TryGet([NotNullWhen(true)] out EnterExitContext? context)
        {
            context = EnterExitContext.CurrentIndexer;
            if (context is null) "Indexer unset. wrap section in  using(EnterExitIndexes.StartContext()) {  }".DuvoLabel().WriteWarning();
            return context is not null;
        }

        /// <summary>Counts a section. Every header calls it first, and keeps the result until the section's content is drawn.</summary>
        /// <param name="canSkip">Whether another section is open, so that this one draws nothing.</param>
        public static EnterExitContext.Section IncrementDisposible(out bool canSkip)
        {
            if (TryGet(out var context))
            {
                var section = context.StartSection();
                canSkip = context.CanSkipCurrent;
                return section;
            }

            canSkip = true;
            Nl();
            if (Icon.Copy.Click("Log")) Log.Error($"Check out this Stack Trace!\n{Environment.StackTrace}");
            "You have forgotten to use Context".DuvoLabel().WriteWarning();
            return default;
        }

        /// <summary>The header of the section in progress.</summary>
        public static void Internal_isEntered(TextLabel txt, bool showLabelIfTrue = true)
        {
            if (IsEnteredCurrent) ExitClick(txt, showLabelIfTrue);
            else if (EnterHeader(txt)) IsEnteredCurrent = StateToken.True;
        }

        public static void ExitClick(TextLabel text, bool showLabelIfTrue)
        {
            if (ExitHeader(text, " L ", showLabelIfTrue)) IsEnteredCurrent = StateToken.False;
        }

        /// <summary>The header if the section can be entered; otherwise the section is left.</summary>
        public static bool Internal_isConditionally_Entered(TextLabel label, bool canEnter, bool showLabelIfTrue = true)
        {
            if (!canEnter && IsEnteredCurrent) IsEnteredCurrent = StateToken.False;
            if (canEnter) Internal_isEntered(label, showLabelIfTrue);
            return IsEnteredCurrent;
        }
    }

    // IgnoreChanges, because entering and leaving a section edits nothing.
    private static bool EnterHeader(TextLabel label, DuvoGuiStyle? style = null) =>
        (Icon.Enter.ClickUnFocus(label) | (label with { Style = style ?? Styles.EnterLabel }).ClickLabel())
        .IgnoreChanges(LatestInteractionEvent.Enter);

    private static bool ExitHeader(TextLabel label, string joint, bool showLabel)
    {
        using var background = Styles.Background.ExitLabel.SetDisposible();
        var isClicked = Icon.Exit.ClickUnFocus($"{Icon.Exit.GetTranslations()}{joint}{label}");
        if (showLabel)
        {
            label = label.GotToolTip ? label : label with { ToolTip = Icon.Exit.GetDescription() };
            isClicked |= (label with { Style = Styles.ExitLabel }).ClickLabel();
        }

        return isClicked.IgnoreChanges(LatestInteractionEvent.Exit);
    }
}
