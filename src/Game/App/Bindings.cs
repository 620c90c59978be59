using Autofac;

namespace Game.App;

/// <summary>The ordered list of single-instance services from which a <see cref="DiContainer"/> is built.</summary>
public sealed class Bindings
{
    private readonly List<Binding> _bindings = [];

    /// <summary>Binds a service to its class and all its interfaces.</summary>
    public void Bind<T>() where T : class => Bind(typeof(T));

    /// <summary>Binds a service to the given types only.</summary>
    public void BindAs<T>(params Type[] faces) where T : class => _bindings.Add(new(typeof(T), faces));

    /// <summary>Binds a ready object. It takes the place, and the rank, of the service that is bound to <typeparamref name="T"/>.</summary>
    public void Use<T>(T instance) where T : class
    {
        var binding = new Binding(instance.GetType(), FacesOf(instance.GetType()).Union([typeof(T)]).ToArray(), instance);
        int rank = _bindings.FindIndex(other => other.Faces.Contains(typeof(T)));
        if (rank < 0) _bindings.Add(binding);
        else _bindings[rank] = binding;
    }

    internal void BindByName(string name, params string[] faces)
    {
        if (!Named.TryGetValue(name, out var type)) return;
        _bindings.Add(new(type, faces.Length == 0 ? FacesOf(type) : [.. FacesOf(type).Where(face => faces.Contains(face.Name))]));
    }

    private static readonly Dictionary<string, Type> Named = typeof(Bindings).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsNested: false, IsAbstract: false }).DistinctBy(type => type.Name).ToDictionary(type => type.Name);

    internal IContainer Build(DiContainer container)
    {
        foreach (var face in typeof(Bindings).Assembly.GetTypes().Where(type => type.IsInterface && !type.IsGenericType && type != typeof(IService)
            && (type.IsAssignableTo(typeof(IService)) || type.Name.EndsWith("Service") || type.Name.EndsWith("Manager"))))
            if (!_bindings.Any(binding => binding.Faces.Contains(face)))
                _bindings.Add(new(face, [face], System.Reflection.DispatchProxy.Create(face, typeof(UnboundService))));
        while (_bindings.RemoveAll(binding => binding.Instance is null && binding.Class.GetConstructors().All(c => c.GetParameters().Any(p =>
            p.ParameterType != typeof(DiContainer) && !p.ParameterType.IsGenericType && !p.IsOptional && !_bindings.Any(b => b.Faces.Contains(p.ParameterType))))) > 0) { }

        var builder = new ContainerBuilder();
        builder.RegisterInstance(container);
        foreach (var (type, faces, instance) in _bindings)
        {
            // Properties are filled after the outermost constructor has returned, which is what lets services form circles.
            if (instance is null) builder.RegisterType(type).As(faces).SingleInstance().OnActivated(made => container.Inject(made.Instance));
            else builder.RegisterInstance(instance).As(faces).OnActivated(_ => container.Inject(instance));
        }
        return builder.Build();
    }

    private void Bind(Type type) => _bindings.Add(new(type, FacesOf(type)));

    private static Type[] FacesOf(Type type) => [type, .. type.GetInterfaces()];

    private readonly record struct Binding(Type Class, Type[] Faces, object? Instance = null);
}
