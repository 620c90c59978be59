namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int MostNested = 4;
    private const int StackTraceLines = 10;

    private static InspectionChain Chain => World.Local<InspectionChain>();

    /// <summary>Draws another object's page within this one. If it throws an exception, that is shown in its place.</summary>
    public static ChangesToken Nested_Inspect<T>(this T? inspected, bool fromNewLine = true, bool writeWhenNeedsAttention = true)
        where T : class, IDUVO
    {
        if (fromNewLine) Nl();
        if (inspected.IsNullOrDestroyed_Obj())
        {
            "NULL".DuvoLabel().Write();
            return ChangesToken.False;
        }

        var token = Nested_Inspect_Internal(ref inspected, fromNewLine, writeWhenNeedsAttention);
        if (token) inspected.SetToDirty_Obj();
        return token;
    }

    public static ChangesToken Nested_Inspect<T>(ref T inspected, bool fromNewLine = true, bool writeWhenNeedsAttention = true)
        where T : struct, IDUVO =>
        Nested_Inspect_Internal(ref inspected, fromNewLine, writeWhenNeedsAttention);

    public static ChangesToken Nested_Inspect<T>(this TextLabel text, ref T inspected, bool fromNewLine = true,
        bool writeWhenNeedsAttention = true) where T : struct, IDUVO
    {
        text.Write();
        return Nested_Inspect(ref inspected, fromNewLine, writeWhenNeedsAttention);
    }

    /// <summary>Runs an action that draws. If it throws an exception, that is shown in its place.</summary>
    /// <param name="target">Marked as changed when the action changed something.</param>
    public static ChangesToken Nested_Inspect(Action function, IDestroyable? target = null)
    {
        var changes = ChangeTrackStart();
        try
        {
            function();
            if (changes && !target.IsNullOrDestroyed_Obj()) TwPlexo.SetToDirty(target);
        }
        catch (Exception exception) when (!IsExitGUIException(exception))
        {
            TwLog.ChillLogger.LogExceptionExpOnly(exception, function.Method.Name);
            exception.Write();
        }

        return changes;
    }

    /// <summary>Draws the page of an object that has one; otherwise the value itself as far as possible.</summary>
    public static ChangesToken Nested_Inspect(ref object? obj) =>
        (obj is IDUVO inspected ? inspected.Nested_Inspect() : TryDefaultInspect(ref obj)).Nl();

    /// <inheritdoc cref="Nested_Inspect(ref object?)"/>
    public static ChangesToken Try_Nested_Inspect(this object? obj) => Nested_Inspect(ref obj);

    /// <summary>A text can be edited, and a record too, which is replaced then. For other values there is only a note.</summary>
    public static ChangesToken TryDefaultInspect(ref object? obj)
    {
        if (obj is string text)
        {
            var token = EditBig(ref text, 40);
            if (token) obj = text;
            return token;
        }

        Nl();
        if (obj is IDUVO_Copy || PlainValues.IsRecord(obj?.GetType())) return EditCopy(ref obj!);
        if (obj is not null) $"Nothing to inspect inside {obj.GetNameForInspector()}".DuvoLabel().WriteHint();
        return ChangesToken.False;
    }

    public static ChangesToken OnSceneDraw_Nested(this IDUVO_Handles handles)
    {
        var changes = ChangeTrackStart();
        handles.OnSceneDraw();
        return changes;
    }

    /// <summary>Whether the caller draws a part of that object's page.</summary>
    internal static bool IsBeingDrawn(object? page) =>
        page is IDUVO inspected && (page == Pass.Target || Chain.Depths.ContainsKey(inspected));

    internal static void ResetInspectedChain() => Chain.Depths.Clear();

    internal static ChangesToken Nested_Inspect_Internal<T>(ref T inspected, bool fromNewLine = true, bool writeWhenNeedsAttention = true)
        where T : IDUVO
    {
        if (fromNewLine) Nl();
        var changes = ChangeTrackStart();
        var wasFoldedOut = DuvoEditorOnly.IsFoldedOutOrEntered;
        IDUVO key = inspected;
        var depth = Chain.Depths.GetValueOrDefault(key);
        if (depth >= MostNested)
        {
            "3rd recursion".DuvoLabel().WriteWarning();
            return changes;
        }

        World.Local<DrawnPages>().Classes?.Add(key.GetType());
        using var subject = StartSubject(IdOf(key is ValueType ? key.GetType() : (object)key));
        Chain.Depths[key] = depth + 1;
        try
        {
            Pass.NestedWarning = null;
            DrawGuarded(ref inspected, "InspEx", static (ref T page) => page.Inspect());
            if (writeWhenNeedsAttention)
                DrawGuarded(ref inspected, "IndAtt", static (ref T page) => Nested_Inspect_Attention_MessageOnly(page));
        }
        finally
        {
            RestoreBGColor();
            if (depth == 0) Chain.Depths.Remove(key);
            else Chain.Depths[key] = depth;
            DuvoEditorOnly.IsFoldedOutOrEntered = wasFoldedOut;
        }

        return changes;
    }

    private static void DrawGuarded<T>(ref T page, string logKey, PageDrawing<T> draw) where T : IDUVO
    {
        try
        {
            draw(ref page);
        }
        catch (Exception exception) when (!IsExitGUIException(exception))
        {
            TwLog.ChillLogger.LogExceptionExpOnly(exception, logKey + page.GetType().FullName);
            Nl();
            if (Icon.Debug.Click("Log Exception")) Log.Error(exception.ToString());
            if (Icon.Copy.Click("Copy to clipboard")) CopyPasteBuffer = exception.StackTrace ?? "";
            exception.ToString().DuvoLabel().Write_ForCopy_Big(showCopyButton: true, lines: StackTraceLines).Nl();
        }
    }

    private delegate void PageDrawing<T>(ref T page);

    /// <summary>How often each page is being drawn within itself, because a page can contain itself through others.</summary>
    private sealed class InspectionChain
    {
        public Dictionary<IDUVO, int> Depths { get; } = [];
    }
}
