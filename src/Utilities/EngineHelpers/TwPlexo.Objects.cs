/*
 * Creates, renames and switches engine objects, and reads keys. The helpers that switch a
 * component or a list skip missing objects, so a caller can pass references that may be gone.
 * Those for a list share ForAlive, which walks it and hands the wanted value to a small lambda.
 * RefreshLayoutHack works later, through a routine on the component it is given.
 */
using System.Collections;

namespace Tarnwick.Utils;

public static partial class TwPlexo
{
    /// <summary>A new component on an object of its own, at the top of the hierarchy.</summary>
    public static T Instantiate<T>(string? name = null) where T : Component, new() =>
        World.Current.Root.AddChild(new T { Name = name.IsNullOrEmpty() ? typeof(T).ToDuvoStringType() : name });

    /// <summary>A new element under each target that lies on the canvas; one on the canvas itself when there is no such target.</summary>
    public static List<T> CreateUiElement<T>(IEnumerable<GameObject> targets, Action<T>? onCreate = null) where T : Component, new()
    {
        var canvas = World.Current.Canvas;
        // A target listed twice gets two elements, because duplicates stay in.
        var parents = targets.Where(target => target.IsWithin(canvas)).DefaultIfEmpty(canvas);
        // ToList runs the lazy query once, so every element exists before onCreate sees the first
        // one.
        var elements = parents.Select(parent => parent.AddChild(new T())).ToList();
        if (onCreate is not null) elements.ForEach(onCreate);
        return elements;
    }

    public static void RenameAsset(this GameObject? obj, string? newName)
    {
        if (!obj.IsMissing() && !newName.IsNullOrEmpty()) obj.Name = newName;
    }

    /// <inheritdoc cref="duvo.SetToDirty_Obj{T}"/>
    public static void SetToDirty(IDestroyable? asset) => asset.SetToDirty_Obj();

    /// <summary>
    /// Works in place and keeps the order of the rest. The list itself must not be null.
    /// </summary>
    public static void RemoveEmpty<T>(this List<T> list) where T : IDestroyable? => list.RemoveAll(static element => element.IsMissing());

    /// <summary>
    /// The result tells whether the component was there, not whether its state changed: enabling an
    /// enabled one also returns true.
    /// </summary>
    public static bool TrySetEnabled(this Component? behaviour, bool value)
    {
        if (behaviour.IsMissing()) return false;

        behaviour.Enabled = value;
        return true;
    }

    public static void TrySetEnabled(this IReadOnlyList<Component?>? list, bool value) =>
        ForAlive(list, value, static (behaviour, enabled) => behaviour.Enabled = enabled);

    public static void SetActive_List(this IReadOnlyList<GameObject?>? list, bool to) =>
        ForAlive(list, to, static (gameObject, active) => gameObject.Active = active);

    public static void SetActive_List(this IReadOnlyList<Component?>? list, bool to) =>
        ForAlive(list, to, static (component, active) => component.Active = active);

    public static void SetVisibleAndInteractable(this Group group, bool value)
    {
        group.Alpha = value ? 1 : 0;
        group.Interactable = value;
        group.BlocksPointer = value;
    }

    /// <summary>Deactivates and reactivates the object in the next frame, so that its components run their start-up code again.</summary>
    public static void RefreshLayoutHack(this Component? behaviour)
    {
        // An inactive object is left alone, because Blink ends by setting Active to true and could
        // switch on what had been off.
        if (behaviour.IsMissing()) Log.Error("Transform is null");
        else if (!behaviour.GameObject.IsActiveInHierarchy) Log.Warning($"{behaviour.Name} is not active");
        else behaviour.StartRoutine(Blink(behaviour.GameObject));

        static IEnumerator Blink(GameObject target)
        {
            // Lets the caller's remaining work in this frame finish before the object goes off.
            yield return null;
            // No yield stands between the two assignments, so no frame passes with the object off.
            target.Active = false;
            target.Active = true;
        }
    }

    public static bool IsDown(this Key key) => Keyboard.WentDown(key);

    public static bool IsUp(this Key key) => Keyboard.WentUp(key);

    /// <summary>The lowest digit typed in this frame, or -1.</summary>
    public static int NumericKeyDown() =>
        Keyboard.Strokes.SelectMany(stroke => stroke.Text).Where(char.IsAsciiDigit).Select(TwSharp.CharToInt).DefaultIfEmpty(-1).Min();

    /// <summary>
    /// The value travels as an argument, so that the lambdas can be static and capture nothing.
    /// </summary>
    private static void ForAlive<T, TValue>(IReadOnlyList<T?>? list, TValue value, Action<T, TValue> apply) where T : class
    {
        // For a null list the comparison with a null Count is false, so the loop never starts.
        // Count is read again on each pass, which keeps the index in range if a callback shortens
        // the list.
        for (var i = 0; i < list?.Count; i++)
        {
            if (list[i] is { } element && !element.IsMissing()) apply(element, value);
        }
    }
}
