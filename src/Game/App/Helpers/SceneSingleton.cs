namespace Core.utils;

/// <summary>The base of a component that exists once in the scene and is found by its class.</summary>
public abstract class Singleton<T> : Component where T : Component
{
    public static T? Instance
    {
        get
        {
            var found = World.Local<Found>();
            if (found.Component is not { IsDestroyed: false }) found.Component = World.Current.Root.GetInChildren<T>();
            return found.Component;
        }
    }

    private sealed class Found
    {
        public T? Component { get; set; }
    }
}
