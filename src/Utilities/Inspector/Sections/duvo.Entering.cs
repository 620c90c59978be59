namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A section with an object's page.</summary>
    public static ChangesToken Enter_Inspect(this TextLabel label, IDUVO? val)
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        if (canSkip) return ChangesToken.False;

        var changes = ChangeTrackStart();
        Context.Internal_isEntered(val is null ? label with { Label = $"NULL ({label})" } : label);
        if (Context.IsEnteredCurrent) val.Nested_Inspect();
        return changes;
    }

    public static ChangesToken Enter_Inspect(this TextLabel label, IDUVO? val, ref int entered, int thisOne)
    {
        if (val is null) label = label with { Label = $"{label} (NULL)" };
        return label.IsEntered(ref entered, thisOne) ? val.Nested_Inspect() : ChangesToken.False;
    }

    /// <summary>A section with an object's page, under the object's own name or behind its row for lists.</summary>
    public static ChangesToken Enter_Inspect<T>(this T? var) where T : class, IDUVO
    {
        if (var is IDUVO_ListInspect row) return row.Enter_Inspect_AsList();

        using var section = Context.IncrementDisposible(out var canSkip);
        if (canSkip) return ChangesToken.False;

        var changes = ChangeTrackStart();
        Context.Internal_isEntered(var.GetNameForInspector().DuvoLabel());
        if (Context.IsEnteredCurrent) var.Nested_Inspect();
        return changes;
    }

    /// <summary>A section with the page of any value. One without a page is only named.</summary>
    public static ChangesToken Try_enter_Inspect(this TextLabel label, object? target, ref int entered, int thisOne)
    {
        if (target is IDUVO_ListInspect row) return row.Enter_Inspect_AsList(ref entered, thisOne);
        if (target is IDUVO page) return page.GetNameForInspector().DuvoLabel().Enter_Inspect(page, ref entered, thisOne);
        if (!EnterInternal.OptionsDrawn(ref entered, thisOne)) return ChangesToken.False;

        if (entered == thisOne && Icon.Back.Click().IgnoreChanges(LatestInteractionEvent.Exit)) entered = -1;
        $"{label} : {(target is null ? "NULL" : "No IDUVO")}".DuvoLabel().Write();
        return ChangesToken.False;
    }

    /// <summary>A section whose header is the object's own row.</summary>
    public static ChangesToken Enter_Inspect_AsList(this IDUVO_ListInspect? var, string? exitLabel = null)
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        if (canSkip) return ChangesToken.False;

        var changes = ChangeTrackStart();
        Context.Internal_Enter_Inspect_AsList(var, exitLabel);
        return changes;
    }

    public static ChangesToken Enter_Inspect_AsList(this IDUVO_ListInspect? var, ref int entered, int thisOne, string? exitLabel = null)
    {
        if (!EnterInternal.OptionsDrawn(ref entered, thisOne)) return ChangesToken.False;

        var changes = ChangeTrackStart();
        if (var.IsNullOrDestroyed_Obj())
        {
            entered = -1;
        }
        else if (entered == thisOne)
        {
            if (ExitHeader(ExitLabelFor(var, exitLabel), " L ", showLabel: true)) entered = -1;
            var.Try_Nested_Inspect();
        }
        else
        {
            var.InspectInList(ref entered, thisOne);
            new ChangesToken(entered == thisOne).IgnoreChanges(LatestInteractionEvent.Enter);
        }

        DuvoEditorOnly.IsFoldedOutOrEntered = new StateToken(entered == thisOne);
        return changes;
    }

    private static TextLabel ExitLabelFor(object target, string? exitLabel) =>
        (exitLabel.IsNullOrEmpty() ? target.GetNameForInspector() : exitLabel).DuvoLabel();

    public static partial class Context
    {
        /// <summary>The object's row, or its page while the section in progress is open.</summary>
        public static void Internal_Enter_Inspect_AsList(IDUVO_ListInspect? var, string? exitLabel = null)
        {
            if (!TryGet(out var context)) return;

            if (var.IsNullOrDestroyed_Obj())
            {
                if (context.IsCurrentEntered) context.IsCurrentEntered = StateToken.False;
            }
            else if (context.IsCurrentEntered)
            {
                ExitClick(ExitLabelFor(var, exitLabel), showLabelIfTrue: true);
                var.Try_Nested_Inspect();
            }
            else
            {
                var entered = context.CurrentlyEntered;
                if (!Nested_Inspect(() => var.InspectInList(ref entered, context.CurrentIndex))) return;

                context.CurrentlyEntered = entered;
                new ChangesToken(context.IsCurrentEntered).IgnoreChanges(LatestInteractionEvent.Enter);
            }
        }
    }
}
