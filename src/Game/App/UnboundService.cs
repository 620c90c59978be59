using System.Reflection;

namespace Game.App;

/// <summary>Answers for a service that is not bound: does nothing and returns empty values.</summary>
internal class UnboundService : DispatchProxy
{
    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var type = method!.ReturnType;
        if (type == typeof(void)) return null;
        if (type == typeof(Task)) return Task.CompletedTask;
        if (type == typeof(string)) return "";
        if (type.IsValueType) return Activator.CreateInstance(type);
        if (method.IsGenericMethod) return arguments?.FirstOrDefault(type.IsInstanceOfType);
        if (!type.IsGenericType) return null;
        Type[] kinds = [typeof(Subject<>), typeof(ReactiveProperty<>), typeof(List<>)];
        var kind = kinds.Select(open => open.MakeGenericType(type.GenericTypeArguments[0])).FirstOrDefault(type.IsAssignableFrom);
        return kind is null ? null : Activator.CreateInstance(kind);
    }
}
