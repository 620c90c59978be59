namespace Harness;

/// <summary>Lets tests set values that only the owning service can change.</summary>
public static class StateOverrides
{
    public static void Set<T>(this ReadOnlyReactiveProperty<T> property, T value) => ((ReactiveProperty<T>)property).Value = value;
}
