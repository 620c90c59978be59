namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A section with an engine object's page, and a button that empties the reference.</summary>
    /// <param name="selectFrom">Offered while the reference is empty.</param>
    public static ChangesToken Edit_Enter_Inspect<T>(this TextLabel label, ref T? obj, List<T>? selectFrom = null,
        bool showLabelIfEntered = true) where T : class, IDestroyable
    {
        using var section = Context.IncrementDisposible(out var canSkip);
        if (canSkip) return ChangesToken.False;

        var changes = ChangeTrackStart();
        if (obj.IsNullOrDestroyed_Obj())
        {
            label.EditEmpty(ref obj, selectFrom);
            return changes;
        }

        if (obj is IDUVO_ListInspect row)
        {
            Context.Internal_Enter_Inspect_AsList(row, label);
        }
        else
        {
            var page = obj.TryGetInterfaceFrom<IDUVO>();
            if (Context.Internal_isConditionally_Entered(label, page is not null, showLabelIfEntered)) page.Nested_Inspect();
            else ClickHighlight(obj);
        }

        if (!Context.IsEnteredCurrent) ClickClear(ref obj, $"Del {label}{obj.GetHashCode()}");
        return changes;
    }

    public static ChangesToken Edit_Enter_Inspect<T>(this TextLabel label, ref T? obj, ref int entered, int thisOne,
        List<T>? selectFrom = null, bool showLabelIfEntered = true) where T : class, IDestroyable
    {
        if (!EnterInternal.OptionsDrawn(ref entered, thisOne)) return ChangesToken.False;

        var changes = ChangeTrackStart();
        if (obj.IsNullOrDestroyed_Obj())
        {
            label.EditEmpty(ref obj, selectFrom);
            return changes;
        }

        if (obj is IDUVO_ListInspect row)
        {
            row.Enter_Inspect_AsList(ref entered, thisOne, label);
        }
        else
        {
            var page = obj.TryGetInterfaceFrom<IDUVO>();
            var isEntered = EnterInternal.IsConditionally_Entered(label, page is not null, ref entered, thisOne, showLabelIfEntered);
            if (isEntered) page.Nested_Inspect();
            else ClickHighlight(obj);
        }

        if (entered == -1) ClickClear(ref obj, $"Del {label}{thisOne}");
        return changes;
    }

    /// <summary>An engine object's page, or a caption while there is none.</summary>
    public static ChangesToken Edit_Inspect<T>(this TextLabel label, ref T? obj, bool showLabelIfEntered = true)
        where T : class, IDestroyable =>
        obj.IsNullOrDestroyed_Obj() ? label.Edit(ref obj, allowSceneObjects: false) : obj.Try_Nested_Inspect();

    private static void EditEmpty<T>(this TextLabel label, ref T? obj, List<T>? selectFrom) where T : class, IDestroyable
    {
        if (selectFrom.IsNullOrEmpty()) label.Edit(ref obj, allowSceneObjects: false);
        else label.Select_or_edit(ref obj, selectFrom);
    }

    private static void ClickClear<T>(ref T? obj, string confirmationTag) where T : class
    {
        if (Icon.Clear.ClickConfirm(confirmationTag, Msg.MakeElementNull.GetText())) obj = null;
    }
}
