using System.Reflection;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    public static ChangesTracker ChangeTrackStart() => new();

    /// <summary>Runs the action if something changed.</summary>
    public static ChangesToken OnChanged(this ChangesToken token, Action? action)
    {
        if (token) action?.Invoke();
        return token;
    }

    /// <summary>Clears the changed flag again, for clicks that only open or close something.</summary>
    public static ChangesToken IgnoreChanges(this ChangesToken token)
    {
        if (token) globChanged = false;
        return token;
    }

    public static ChangesToken IgnoreChanges(this ChangesToken token, LatestInteractionEvent latestEvent)
    {
        if (token) GameView.LatestEvent = latestEvent;
        return token.IgnoreChanges();
    }

    /// <summary>Ignores changes until the result is disposed. Earlier ones still count.</summary>
    internal static IgnoredChanges IgnoreChangesWithin() => new(globChanged);

    /// <summary>Has an asset written to its file; the game saves everything else by itself.</summary>
    public static T SetToDirty_Obj<T>(this T obj)
    {
        (obj as IStoredAsset)?.Store();
        return obj;
    }

    /// <summary>Whether the page has only ended the pass early.</summary>
    public static bool IsExitGUIException(Exception? exception)
    {
        while (exception is TargetInvocationException { InnerException: { } inner }) exception = inner;
        return exception is ExitGUIException;
    }

    /// <inheritdoc cref="IgnoreChangesWithin"/>
    internal readonly struct IgnoredChanges(bool wasChanged) : IDisposable
    {
        public void Dispose()
        {
            if (globChanged && !wasChanged) GameView.LatestEvent = LatestInteractionEvent.Click;
            globChanged = wasChanged;
        }
    }

    internal static ChangesToken FeedChanges_Internal(this bool isChanged, LatestInteractionEvent latestEvent)
    {
        if (!isChanged) return ChangesToken.False;

        GameView.LatestEvent = latestEvent;
        return SetChangedTrue_Internal();
    }

    internal static ChangesToken SetChangedTrue_Internal()
    {
        globChanged = true;
        return ChangesToken.True;
    }

    /// <summary>Starts the one control of a value editor.</summary>
    private static void _START()
    {
        CheckLine();
        Pass.WasChangedBefore = Gui.Changed;
    }

    /// <summary>True also when something changed earlier in the pass.</summary>
    /// <param name="isOwn">Whether the editor's own control was changed. Only then may the editor write its value.</param>
    private static ChangesToken _END(out bool isOwn)
    {
        isOwn = Gui.Changed && !Pass.WasChangedBefore;
        return new ChangesToken(globChanged |= isOwn);
    }
}

/// <summary>Thrown by a page to end the pass early. It is not an error and is not logged.</summary>
public sealed class ExitGUIException : Exception;
