using Autofac;

namespace Game.App;

/// <summary>The ordered list of singleton services from which a <see cref="DiContainer"/> is built.</summary>
public sealed class Bindings
{
    private readonly List<Binding> _bindings = [];

    /// <summary>Binds a service to its class and all its interfaces.</summary>
    public void Bind<T>() where T : class => BindAs<T>(ServiceTypesOf(typeof(T)));

    /// <summary>Binds a service to the given types only.</summary>
    public void BindAs<T>(params Type[] serviceTypes) where T : class => _bindings.Add(new(typeof(T), serviceTypes));

    /// <summary>Binds an existing object. It takes the position of the service that is bound to <typeparamref name="T"/>.</summary>
    public void Use<T>(T instance) where T : class
    {
        var serviceTypes = ServiceTypesOf(instance.GetType()).Union([typeof(T)]).ToArray();
        var binding = new Binding(instance.GetType(), serviceTypes, instance);
        var index = _bindings.FindIndex(other => other.ServiceTypes.Contains(typeof(T)));
        if (index < 0) _bindings.Add(binding);
        else _bindings[index] = binding;
    }

    /// <summary>Binds an object that may still be loading. The first service that needs it waits for it.</summary>
    public void UseLoading<T>(Task<T> loading) where T : class => _bindings.Add(new(typeof(T), [typeof(T)], Load: () => loading.Result));

    internal IContainer Build(DiContainer container)
    {
        var builder = new ContainerBuilder();
        builder.RegisterInstance(container);
        foreach (var (type, serviceTypes, instance, load) in _bindings)
        {
            if (load is not null)
            {
                builder.Register(_ => load()).As(serviceTypes).SingleInstance();
                continue;
            }

            // Properties are injected after all constructors have returned, so that services can depend on each other.
            if (instance is null)
                builder.RegisterType(type).As(serviceTypes).SingleInstance().OnActivated(created => container.Inject(created.Instance));
            else
                builder.RegisterInstance(instance).As(serviceTypes).OnActivated(_ => container.Inject(instance));
        }

        return builder.Build();
    }

    private static Type[] ServiceTypesOf(Type type) => [type, .. type.GetInterfaces()];

    private readonly record struct Binding(Type Class, Type[] ServiceTypes, object? Instance = null, Func<object>? Load = null);
}
