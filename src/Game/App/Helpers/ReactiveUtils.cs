namespace Game.App.Helpers;

/// <summary>Short forms for engine objects.</summary>
public static class ReactiveUtils
{
    public static IDisposable BindClick(this Button button, Action action) => button.Clicked.Add(action);

    public static T GetOrAddComponent<T>(this GameObject target) where T : Component, new() => target.GetOrAdd<T>();

    public static T GetOrAddComponent<T>(this Component component) where T : Component, new() => component.GetOrAdd<T>();
}
