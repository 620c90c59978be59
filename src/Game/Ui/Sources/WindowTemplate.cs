using System.Runtime.CompilerServices;

namespace Game.Ui.Sources;

/// <summary>How to create the window of a type, and whether to keep it when it closes.</summary>
public sealed record WindowTemplate(ViewType Type, Func<TypedView> Create, bool CacheMe = false)
{
    /// <summary>One template for every window class of the game.</summary>
    public static IReadOnlyList<WindowTemplate> All { get; } =
        [.. typeof(TypedView).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(TypedView))).Select(Of)];

    internal TypedView Instantiate(GameObject root) => root.AddChild(Create());

    private static WindowTemplate Of(Type window)
    {
        // Type and CacheMe are read from an object whose constructor did not run: constructing every window would delay the start.
        var blank = (TypedView)RuntimeHelpers.GetUninitializedObject(window);
        return new WindowTemplate(blank.Type, () => (TypedView)Activator.CreateInstance(window, nonPublic: true)!, blank.CacheMe);
    }
}
