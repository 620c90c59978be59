// These controls belong to an editor. They draw nothing here, so that pages can call them anywhere.
using System.Linq.Expressions;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>
    /// The setter drops its value, so an assignment moves no focus. FocusedName is the property
    /// that does.
    /// </summary>
    public static string FocusedText { set { } }

    /// <summary>
    /// The path stays as it is and globChanged is not set, so the result adds nothing when a page
    /// combines it with others by |.
    /// </summary>
    public static ChangesToken Edit_Scene(ref string? path, int width = -1) => ChangesToken.False;

    /// <summary>
    /// The member arrives as an expression tree that is not compiled or run here, so its getter is
    /// not called. The overloads differ in where the width, the path and the label stand.
    /// </summary>
    public static ChangesToken Edit_Property<T>(Expression<Func<T>> member, object? obj, int fieldWidth = -1,
        bool includeChildren = true) =>
        ChangesToken.False;

    public static ChangesToken Edit_Property<T>(Expression<Func<T>> member, int width, object? obj, bool includeChildren = true) =>
        ChangesToken.False;

    public static ChangesToken Edit_Property<T>(Expression<Func<T>> member, string path, object? obj, int width = -1,
        bool includeChildren = false) => ChangesToken.False;

    public static ChangesToken Edit_Property<T>(this TextLabel label, Expression<Func<T>> member, object? obj, int fieldWidth = -1,
        bool includeChildren = true) => ChangesToken.False;

    public static ChangesToken Edit_Property<T>(this TextLabel label, Expression<Func<T>> member, string path, object? obj,
        int fieldWidth = -1, bool includeChildren = true) => ChangesToken.False;

    public static ChangesToken edit_Listener(object? listened, Action callback, object? target, bool showAll = true) => ChangesToken.False;

    public static ChangesToken Edit(ref Color col, int width) => ChangesToken.False;

    public static ChangesToken EditLayerMask(ref int val) => ChangesToken.False;

    public static ChangesToken editTag(ref string? tag) => ChangesToken.False;

    /// <summary>Whether the running program was compiled with the directive, for an editor.</summary>
    public static ChangesToken Toggle_CompileDirective(string text, string keyword, bool expectedValue = true)
    {
        // Outside editing this leaves the line untouched. Otherwise it draws an icon and a text,
        // but still no control that could change the directive.
        if (!DuvoEditorOnly.IsEditing) return ChangesToken.False;

        var isDefined = TwDebug.IsDefined(keyword);
        (isDefined ? Icon.True : Icon.False).Draw(defaultButtonSize);
        // The icon shows the actual state and the text compares it with the expected one. A
        // defined keyword with expectedValue false gives the True icon and the warning "…:
        // expected off".
        if (isDefined == expectedValue) text.DuvoLabel().Write();
        else $"{text}: expected {(expectedValue ? "on" : "off")}".DuvoLabel().WriteWarning();
        return ChangesToken.False;
    }

    public static ChangesToken Toggle_DefaultInspector(object? target) => ChangesToken.False;

    public static ChangesToken TryDefaultInspect(IDestroyable? uObj) => ChangesToken.False;

    /// <summary>Only the label.</summary>
    public static ChangesToken EditLayerMask(this TextLabel label, ref int val)
    {
        // The value is neither shown nor written, so the result is False whatever it holds.
        label.ApproxWidth().Write();
        return ChangesToken.False;
    }

    /// <inheritdoc cref="EditLayerMask(TextLabel, ref int)"/>
    public static ChangesToken EditLayerMask(this TextLabel label, ref string? tag)
    {
        // Here the label keeps its own width, while the overload for int sets an approximate one
        // first.
        label.Write();
        return ChangesToken.False;
    }
}
