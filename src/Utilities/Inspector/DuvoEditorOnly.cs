namespace Tarnwick.Inspect;

/// <summary>Starts and ends a pass, and knows the state of the last header.</summary>
public static class DuvoEditorOnly
{
    /// <summary>Whether this is the tool mode, in which pages edit the scene and the assets instead of a running game.</summary>
    public static bool IsEditing => World.Current.Options is { HasEditor: true, IsPlaying: false };

    /// <summary>The object whose page the window draws.</summary>
    public static object? inspectedTarget => Pass.Target;

    public static IDestroyable? inspectedPlexoObject => Pass.Target as IDestroyable;

    internal static duvo.BackgroundStyle? nextBgStyle { get => Pass.NextBackground; set => Pass.NextBackground = value; }

    /// <summary>The state of the foldout or header that was drawn last.</summary>
    public static duvo.StateToken IsFoldedOutOrEntered
    {
        get => Pass.IsFoldedOutOrEntered;
        internal set => Pass.IsFoldedOutOrEntered = value;
    }

    /// <summary>Whether the next foldout is the open one.</summary>
    public static bool IsNextFoldedOut => Pass.NextFoldout == Pass.OpenFoldout;

    private static duvo.PassState Pass => World.Local<duvo.PassState>();

    public static void StartObject()
    {
        Pass.IsChanged = false;
        Pass.IsLineOpen = false;
        Pass.FoldoutCounts.Clear();
    }

    /// <summary>Closes everything that a page has left open, for example because it threw an exception.</summary>
    public static void EndObject()
    {
        duvo.Nl();
        duvo.RestoreBGColor();
        duvo.EnterExitContext.CurrentIndexer = null;
        duvo.TabContext.Open.Clear();
    }

    public static void ResetInspectionTarget(object? target)
    {
        Pass.Target = target;
        duvo.ResetInspectedChain();
    }
}
