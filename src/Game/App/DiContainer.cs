using System.Collections.Concurrent;
using System.Reflection;
using Autofac;

namespace Game.App;

/// <summary>Resolves the services, and injects them into objects that are not services themselves.</summary>
public sealed class DiContainer
{
    private const BindingFlags OwnMembers =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, PropertyInfo[]> InjectedProperties = new();

    private readonly IContainer _services;

    public DiContainer(Bindings bindings) => _services = bindings.Build(this);

    public T Resolve<T>() where T : notnull => _services.Resolve<T>();

    public object Resolve(Type type) => _services.Resolve(type);

    /// <summary>Every service that is bound to the type, in the order of the bindings.</summary>
    public IReadOnlyList<T> ResolveAll<T>() => _services.Resolve<T[]>();

    /// <summary>Fills the <see cref="InjectAttribute"/> properties of an object.</summary>
    public T Inject<T>(T target) where T : notnull
    {
        foreach (var property in InjectedProperties.GetOrAdd(target.GetType(), FindInjected))
            property.SetValue(target, Resolve(property.PropertyType));
        return target;
    }

    public T Instantiate<T>(params object[] arguments) => (T)Instantiate(typeof(T), arguments);

    /// <summary>Creates and injects an object. Constructor parameters that <paramref name="arguments"/> lacks are services.</summary>
    public object Instantiate(Type type, params object[] arguments)
    {
        var constructor = type.GetConstructors().MaxBy(candidate => candidate.GetParameters().Length)
            ?? throw new InvalidOperationException($"{type.Name} needs a public constructor.");
        var values = Array.ConvertAll(constructor.GetParameters(), parameter =>
            Array.Find(arguments, parameter.ParameterType.IsInstanceOfType) ?? Resolve(parameter.ParameterType));
        return Inject(constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, values, null));
    }

    // Searches each class of the hierarchy, because reflection does not return the private members of base classes.
    private static PropertyInfo[] FindInjected(Type type) =>
    [
        .. type.BaseType is { } parent ? InjectedProperties.GetOrAdd(parent, FindInjected) : [],
        .. type.GetProperties(OwnMembers).Where(property => property.IsDefined(typeof(InjectAttribute), inherit: false)),
    ];
}
