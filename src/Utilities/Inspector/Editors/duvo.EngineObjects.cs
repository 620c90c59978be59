// Picking objects takes an editor. In the game, these controls only show what there is.
namespace Tarnwick.Inspect;

public static partial class duvo
{
    public static ChangesToken Edit<T>(ref T? obj, bool allowSceneObjects = true) where T : class =>
        EditObject(ref obj, allowSceneObjects);

    public static ChangesToken Edit<T>(ref T? obj, int width, bool allowSceneObjects = true) where T : class =>
        EditObject(ref obj, allowSceneObjects);

    public static ChangesToken Edit<T>(ref T? obj, Type type, int width = -1, bool allowSceneObjects = true) where T : class =>
        EditObject(ref obj, allowSceneObjects, type);

    /// <summary>The label and the object's name. In the tool mode, a dropdown follows the label.</summary>
    public static ChangesToken Edit<T>(this TextLabel label, ref T? obj, bool allowSceneObjects = true) where T : class
    {
        if (DuvoEditorOnly.IsEditing)
        {
            label.Write();
            return EditObject(ref obj, allowSceneObjects);
        }

        var name = obj.IsNullOrDestroyed_Obj() ? "NULL" : (obj as Component)?.Name ?? obj.ToString();
        $"{label} [{name}]".DuvoLabel(obj.GetNameForInspector()).Write();
        return EditObject(ref obj, allowSceneObjects);
    }

    public static ChangesToken Edit(ref AudioClip? clip, int width = -1)
    {
        clip.PlayButton();
        return ChangesToken.False;
    }

    public static ChangesToken Edit(this TextLabel label, ref AudioClip? clip)
    {
        label.Write();
        return Edit(ref clip);
    }

    /// <summary>While the reference is empty, buttons that find the component on an object or add it there.</summary>
    public static ChangesToken Edit_IfNull<T>(ref T? component, GameObject parent) where T : Component, new()
    {
        if (!component.IsNullOrDestroyed_Obj()) return ChangesToken.False;

        var changes = ChangeTrackStart();
        if (Icon.Refresh.Click("Get Component()")) component = parent.GetAllInChildren<T>(includeInactive: true).FirstOrDefault();
        if (Icon.Add.Click("Add Component")) parent.Add(component = new T());
        return changes;
    }

    public static ChangesToken Edit_IfNull<T>(this TextLabel label, ref T? component, GameObject parent) where T : Component, new()
    {
        if (!component.IsNullOrDestroyed_Obj()) return ChangesToken.False;

        label.Write();
        return Edit_IfNull(ref component, parent);
    }

    /// <summary>Highlights an object in an editor; the game has no such button.</summary>
    public static ChangesToken ClickHighlight(object? obj, int width = defaultButtonSize) => ChangesToken.False;

    public static ChangesToken ClickHighlight(object? obj, Texture? texture, int width = defaultButtonSize) => ChangesToken.False;

    public static ChangesToken ClickHighlight(object? obj, string hint, int width = defaultButtonSize) => ChangesToken.False;

    // All editors of references end here.
    private static ChangesToken EditObject<T>(ref T? obj, bool allowSceneObjects, Type? type = null) where T : class =>
        DuvoEditorOnly.IsEditing ? SelectObject(ref obj, type ?? typeof(T), allowSceneObjects) : ChangesToken.False;
}
