using System.Runtime.CompilerServices;

namespace Game.Ui.Sources;

/// <summary>How the window of a type is made, and whether it is kept when it closes.</summary>
public sealed record WindowTemplate(ViewType Type, Func<TypedView> Create, bool CacheMe = false)
{
    /// <summary>One for every window class of the game.</summary>
    public static IReadOnlyList<WindowTemplate> All { get; } =
        [.. typeof(TypedView).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(TypedView))).Select(Of)];

    internal TypedView Instantiate(GameObject root) => root.AddChild(Create());

    private static WindowTemplate Of(Type window)
    {
        // Asking a blank object spares the start from constructing every window.
        var blank = (TypedView)RuntimeHelpers.GetUninitializedObject(window);
        return new WindowTemplate(blank.Type, () => (TypedView)Activator.CreateInstance(window, nonPublic: true)!, blank.CacheMe);
    }
}
