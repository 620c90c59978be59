using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>Small extensions of engine objects. A null reference and a destroyed object are treated alike.</summary>
public static partial class TwPlexo
{
    public static bool IsPlexoObject(this Type type) => type.IsAssignableTo(typeof(IDestroyable));

    public static bool IsNullOrDestroyed_Obj([NotNullWhen(false)] this object? obj) => obj.IsMissing();

    /// <summary>The object itself, or the owner of a live component.</summary>
    public static GameObject? TryGetGameObjectFromObj(this object? obj) =>
        obj is Component { IsDestroyed: false, HasOwner: true } component ? component.GameObject : obj as GameObject;

    /// <summary>The object itself when it is a <typeparamref name="T"/>, else the first such component beside it.</summary>
    public static T? TryGetInterfaceFrom<T>(this object? obj) where T : class =>
        obj.IsMissing() ? null : obj as T ?? obj.TryGetGameObjectFromObj()?.Get<T>();

    public static void DestroyWhatever(this GameObject? gameObject) => gameObject?.Destroy();

    public static void DestroyWhateverComponent(this Component? component)
    {
        if (!component.IsMissing()) component.Remove();
    }

    public static void DestroyWhateverPlexoObject(this IDestroyable? obj)
    {
        (obj as GameObject).DestroyWhatever();
        (obj as Component).DestroyWhateverComponent();
    }

    public static double TimeSinceStartup() => Time.RealTime;
}
