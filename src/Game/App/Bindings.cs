using Autofac;

namespace Game.App;

/// <summary>The ordered list of single-instance services from which a <see cref="DiContainer"/> is built.</summary>
public sealed class Bindings
{
    private readonly List<Binding> _bindings = [];

    /// <summary>Binds a service to its class and all its interfaces.</summary>
    public void Bind<T>() where T : class => BindAs<T>(FacesOf(typeof(T)));

    /// <summary>Binds a service to the given types only.</summary>
    public void BindAs<T>(params Type[] faces) where T : class => _bindings.Add(new(typeof(T), faces));

    /// <summary>Binds a ready object. It takes the place, and the rank, of the service that is bound to <typeparamref name="T"/>.</summary>
    public void Use<T>(T instance) where T : class
    {
        var binding = new Binding(instance.GetType(), FacesOf(instance.GetType()).Union([typeof(T)]).ToArray(), instance);
        var rank = _bindings.FindIndex(other => other.Faces.Contains(typeof(T)));
        if (rank < 0) _bindings.Add(binding);
        else _bindings[rank] = binding;
    }

    internal IContainer Build(DiContainer container)
    {
        var builder = new ContainerBuilder();
        builder.RegisterInstance(container);
        foreach (var (type, faces, instance) in _bindings)
        {
            // Properties are filled after the outermost constructor has returned, which is what lets services form circles.
            if (instance is null)
                builder.RegisterType(type).As(faces).SingleInstance().OnActivated(made => container.Inject(made.Instance));
            else builder.RegisterInstance(instance).As(faces).OnActivated(_ => container.Inject(instance));
        }
        return builder.Build();
    }

    private static Type[] FacesOf(Type type) => [type, .. type.GetInterfaces()];

    private readonly record struct Binding(Type Class, Type[] Faces, object? Instance = null);
}
