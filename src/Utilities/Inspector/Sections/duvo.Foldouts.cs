namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int OpenFoldoutSize = 30;

    /// <summary>The state of the foldout or header that was drawn last.</summary>
    public static bool IsFoldedOut => DuvoEditorOnly.IsFoldedOutOrEntered;

    /// <summary>A foldout for the controls that follow. The inspector has at most one of these foldouts open.</summary>
    public static StateToken IsFoldout(this TextLabel txt)
    {
        var foldout = Pass.NextFoldout;
        Pass.FoldoutCounts[foldout.Subject] = foldout.Number + 1;
        var wasOpen = Pass.OpenFoldout == foldout;
        var selected = wasOpen ? foldout.Number : -1;
        var state = txt.IsFoldout(ref selected, foldout.Number);
        if (state != wasOpen) Pass.OpenFoldout = state ? foldout : null;
        return state;
    }

    /// <summary>A foldout that is open while <paramref name="selected"/> equals <paramref name="current"/>.</summary>
    public static StateToken IsFoldout(this TextLabel txt, ref int selected, int current)
    {
        var isOpen = selected == current;
        if (FoldoutButton(txt, isOpen).IgnoreChanges(LatestInteractionEvent.Enter)) selected = isOpen ? -1 : current;
        return DuvoEditorOnly.IsFoldedOutOrEntered = new StateToken(selected == current);
    }

    /// <summary>A foldout that reports a change when it is opened or closed.</summary>
    public static StateToken IsFoldout(this TextLabel txt, ref bool state)
    {
        if (FoldoutButton(txt, state)) state = !state;
        return DuvoEditorOnly.IsFoldedOutOrEntered = new StateToken(state);
    }

    public static StateToken IsFoldout(this Icon ico, string text, ref bool state) => ico.GetIcon().IsFoldout(text, ref state);

    public static StateToken IsFoldout(this Texture? texture, string text, ref bool state) => texture.ToSprite().IsFoldout(text, ref state);

    public static StateToken IsFoldout(this Sprite? sprite, string text, ref bool state)
    {
        var isClicked = state
            ? Icon.FoldedOut.ClickUnFocus(text, OpenFoldoutSize).IgnoreChanges(LatestInteractionEvent.Exit)
            : sprite.Click(text).IgnoreChanges(LatestInteractionEvent.Enter);
        if (isClicked) state = !state;
        return new StateToken(state);
    }

    /// <summary>Closes the open foldout.</summary>
    public static void FoldInNow() => Pass.OpenFoldout = null;

    private static ChangesToken FoldoutButton(TextLabel txt, bool isOpen) =>
        (txt with { Label = isOpen ? $"[Hide] {txt}..." : $">{txt} [Show]" }).ClickUnFocus();
}
