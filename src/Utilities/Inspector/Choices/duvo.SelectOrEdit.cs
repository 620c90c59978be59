/*
 * Pairs dropdowns with a second way to set the value: an edit field where there is nothing to
 * choose from, a delete button, or a field for typing or picking. The methods draw their controls
 * in order and hand the choice to the Select overloads of this class. Where several controls can
 * change the value, one change token is started before them and returned after them. The property
 * methods take their choices from a material.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Chooses an engine object or removes it.</summary>
    public static ChangesToken Select_or_edit<T>(this TextLabel text, ref T? obj, List<T>? list, bool showIndex = false,
        bool stripSlahes = false, bool allowInsert = true) where T : class, IDestroyable
    {
        // Without candidates a dropdown would be of no use, so the object is picked in an edit
        // field instead.
        if (list.IsNullOrEmpty())
        {
            text.Write();
            return Edit(ref obj);
        }

        var changes = ChangeTrackStart();
        // The button appears only while there is an object. Removing it comes before the dropdown,
        // so the same call already draws the dropdown without it and offers no insertion of it.
        if (!obj.IsNullOrDestroyed_Obj() && Icon.Delete.ClickUnFocus()) obj = null;
        text.Select(ref obj, list, showIndex, stripSlahes, allowInsert);
        return changes;
    }

    /// <summary>
    /// Forwards with an unset label, so that both forms share one body.
    /// </summary>
    public static ChangesToken Select_or_edit<T>(ref T? obj, List<T>? list, bool showIndex = false) where T : class, IDestroyable =>
        default(TextLabel).Select_or_edit(ref obj, list, showIndex);

    /// <summary>Chooses a position, or types one when there is nothing to choose from.</summary>
    public static ChangesToken Select_or_edit<T>(this TextLabel name, ref int val, List<T>? list, bool showIndex = false) =>
        list.IsNullOrEmpty() ? name.Edit(ref val) : name.Select_Index(ref val, list, showIndex);

    /// <summary>Chooses a text, or types one while there is none. Beside a list, the typed text counts at Return.</summary>
    public static ChangesToken Select_or_edit([NotNullIfNotNull(nameof(val))] ref string? val, List<string>? list, bool showIndex = false,
        bool stripSlashes = true, bool allowInsert = true) =>
        default(TextLabel).SelectOrEditText(ref val, list, showIndex, stripSlashes, allowInsert);

    /// <summary>
    /// Unlike the form without a label, this one keeps the whole text of an entry: a/b is listed as
    /// a/b and not as b.
    /// </summary>
    public static ChangesToken Select_or_edit(this TextLabel name, [NotNullIfNotNull(nameof(val))] ref string? val, List<string>? list,
        bool showIndex = false) =>
        name.SelectOrEditText(ref val, list, showIndex, stripSlashes: false, allowInsert: true);

    /// <summary>Chooses among the engine objects of the value's class, or removes it.</summary>
    public static ChangesToken Select_SameClass_or_edit<T, G>(this TextLabel text, ref T? obj, List<G>? list)
        where T : class, IDestroyable where G : class, IDestroyable
    {
        if (list.IsNullOrEmpty()) return Edit(ref obj);

        // Covers both the removal and the choice below, either of which changes the object.
        var changes = ChangeTrackStart();
        if (!obj.IsNullOrDestroyed_Obj() && Icon.Delete.ClickUnFocus()) obj = null;
        text.Write();
        // Lists only those elements that are of type T. A foreign object can be inserted if it is
        // also a G.
        Select_SameClass(ref obj, list);
        return changes;
    }

    /// <summary>Chooses a position in a list, to which a newly picked object is added.</summary>
    public static ChangesToken SelectOrAdd<T>(ref int selected, List<T> objcts) where T : class, IDestroyable
    {
        var changes = ChangeTrackStart();
        Select_Index(ref selected, objcts);
        // The edit field works on this local, so the list stays as it is until something is
        // picked. It is empty when selected lies outside the list.
        var picked = objcts.TryGet(selected);
        // Returns the tracker and not a plain false, since the dropdown above may have changed the
        // selection.
        if (!Edit(ref picked, 100)) return changes;

        if (!picked.IsNullOrDestroyed_Obj()) objcts.AddIfNew(picked);
        // Looking the object up gives its position whether it was just added or already there.
        // With the list A, B, picking C gives selected 2 and picking A gives 0. Clearing the field
        // gives -1, provided the list holds no null.
        selected = objcts.IndexOf(picked!);
        return changes;
    }

    public static ChangesToken SelectOrAdd<T>(this TextLabel label, ref int selected, List<T> objs) where T : class, IDestroyable
    {
        label.Write();
        return SelectOrAdd(ref selected, objs);
    }

    public static ChangesToken Select_or_edit_TexturePropertyName([NotNullIfNotNull(nameof(property))] ref string? property,
        Material material) =>
        SelectOrType(ref property, TwPlexo.MyGetTexturePropertiesNames(material));

    public static ChangesToken Select_or_edit_TexturePropertyName(this TextLabel name,
        [NotNullIfNotNull(nameof(property))] ref string? property, Material material)
    {
        name.TryWrite();
        return Select_or_edit_TexturePropertyName(ref property, material);
    }

    public static ChangesToken Select_or_edit_ColorProperty([NotNullIfNotNull(nameof(property))] ref string? property, Material material) =>
        SelectOrType(ref property, TwPlexo.GetColorProperties(material));

    public static ChangesToken Select_or_edit_ColorPropertyName(this TextLabel name,
        [NotNullIfNotNull(nameof(property))] ref string? property, Material material) =>
        name.Select_or_edit_TexturePropertyName(ref property, material);

    /// <summary>
    /// The choices come from the material, so a property that is not among them is shown in
    /// brackets but gets no insert button.
    /// </summary>
    public static ChangesToken Select_or_edit_TextureProperty(ref ShaderProperty.TextureValue? property, Material material) =>
        Select(ref property, ShaderProperty.MyGetTextureProperties_Editor(material), allowInsert: false);

    /// <summary>
    /// Leads to the numbered foldout for texts. A name that is not in the list appears there as
    /// three dots and stays unchanged until another is chosen.
    /// </summary>
    private static ChangesToken SelectOrType([NotNullIfNotNull(nameof(property))] ref string? property, List<string> names) =>
        names.Count > 0 ? Select(ref property, names) : Edit(ref property);

    // The label stands before each of the two controls, since either may be the only one.
    private static ChangesToken SelectOrEditText(this TextLabel name, [NotNullIfNotNull(nameof(val))] ref string? val, List<string>? list,
        bool showIndex, bool stripSlashes, bool allowInsert)
    {
        // The token spans typing, deleting, choosing and inserting, so the caller learns of a
        // change from any of them.
        var changes = ChangeTrackStart();
        if (list.IsNullOrEmpty())
        {
            name.Edit(ref val);
        }
        else
        {
            // Delayed, because the field goes as soon as there is a text: nobody could type a second letter.
            var typed = "";
            // The typed text goes to a local and reaches val only when the edit is complete. The
            // dropdown below then already shows it, in brackets if the list lacks it, and can
            // offer to insert it.
            if (val.IsNullOrEmpty() && name.EditDelayed(ref typed)) val = typed;
            else if (!val.IsNullOrEmpty() && Icon.Delete.Click()) val = "";
            // Drawn after the field and the button, so it works with the value they leave behind.
            name.Select(ref val, list, showIndex, stripSlashes, allowInsert);
        }

        return changes;
    }
}
