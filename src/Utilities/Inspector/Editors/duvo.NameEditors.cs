namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The number of the collection element that is being drawn, or -1.</summary>
    public static int InspectedIndex => collectionInspector.Index;

    /// <summary>Edits an object's name.</summary>
    /// <param name="delayedEdit">Takes the new name only at Return.</param>
    public static ChangesToken inspect_Name(this IGotName obj, bool delayedEdit = true)
    {
        var name = obj.NameForInspector;
        if (obj is not IDestroyable) NameNextForFocus(InspectedIndex + obj.GetNameForInspector());
        if (!(delayedEdit || obj is IDestroyable ? EditDelayed(ref name) : Edit(ref name))) return ChangesToken.False;

        obj.NameForInspector = name;
        return ChangesToken.True;
    }

    public static ChangesToken Try_NameInspect(this object? obj) => obj.Try_NameInspect(out _, delayedEdit: true);

    /// <summary>Edits the name of an object, or that of the scene object which it belongs to.</summary>
    public static ChangesToken Try_NameInspect(this object? obj, out bool couldInspect, bool delayedEdit = false)
    {
        couldInspect = true;
        if (obj is IGotName named) return named.inspect_Name(delayedEdit);

        var owner = obj.IsNullOrDestroyed_Obj() ? null : obj.TryGetGameObjectFromObj();
        couldInspect = owner is not null;
        if (owner is null) return ChangesToken.False;

        var name = owner.Name;
        if (!EditDelayed(ref name)) return ChangesToken.False;

        owner.RenameAsset(name);
        return ChangesToken.True;
    }
}
