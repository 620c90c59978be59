using System.Globalization;
using Game.Analytics.Sinks;
using Game.Data.Server.Sending;

namespace Game.App;

/// <summary>Builds the game's services in the current world and starts them.</summary>
public sealed partial class BootstrapInstaller : IDisposable
{
    internal const string Timers = "InstallBindings";

    private static readonly Dictionary<Type, int> InitializeOrder = new()
    {
        [typeof(CoroutineService)] = -100,
        [typeof(LoadingService)] = -99,
        [typeof(ResourceService)] = -90,
        [typeof(GameEventsService)] = -80,
        [typeof(MessageExecutorService)] = -75,
        [typeof(LifeCycleService)] = -70,
        [typeof(LocalizationService)] = 90,
    };

    private Task<BootstrapConfig> _config = Task.FromResult(new BootstrapConfig());
    private DiContainer? _container;

    /// <summary>The installer of the current world.</summary>
    public static BootstrapInstaller instance => World.Local<BootstrapInstaller>();

    public BootstrapConfig Config
    {
        get => _config.Result;
        set => _config = Task.FromResult(value);
    }

    public DiContainer Container => _container ?? throw new InvalidOperationException("The game has not been started in this world.");

    public static bool IsRelease() => !TwDebug.IsDevelopmentBuild;

    /// <summary>Starts the attribution SDK. Call it when the ad SDK is ready.</summary>
    public static void InstallAttribution() => instance.Container.Resolve<AttributionSetup>().Install();

    /// <summary>Fills the <see cref="InjectAttribute"/> properties of an object; does nothing in a world without a game.</summary>
    public static void InjectBehaviour(object behaviour) => instance._container?.Inject(behaviour);

    /// <summary>Returns false when the container could not create the object; it is then created without injected services.</summary>
    public static bool TryInstantiate<T>(Type type, out T created, params object[] arguments)
    {
        if (instance._container is { } container)
        {
            if (Log.Guard(() => container.Instantiate(type, arguments), otherwise: null, type.Name) is { } instantiated)
            {
                created = (T)instantiated;
                return true;
            }
        }
        else
        {
            TwLog.ChillLogger.LogErrorOnce($"Trying to instanciate {type} before Bootstrap?", "Early Inject");
        }
        created = (T)Activator.CreateInstance(type)!;
        return false;
    }

    /// <summary>Loads the configuration on a worker thread, because the first use of the JSON library takes a while.</summary>
    public void LoadConfig() => _config = Task.Run(BootstrapConfig.Load);

    /// <summary>Binds the services, with the caller's changes, without starting any of them.</summary>
    public DiContainer InstallBindings(Action<Bindings>? change = null)
    {
        using (StartupTimers.InList(Timers, nameof(InstallCulture))) InstallCulture();
        using (StartupTimers.InList(Timers, nameof(BindServices)))
        {
            var bindings = new Bindings();
            BindServices(bindings);
            change?.Invoke(bindings);
            _container = new DiContainer(bindings);
            return _container;
        }
    }

    /// <summary>Creates the developer panel and its button in builds that have them.</summary>
    public void BindInspector()
    {
        if (IsRelease() && !Config.EnableInspectorForRelease) return;

        Gui.AddBehindPages(new InspectorButton());
        World.Current.Root.AddChild(new OxaInspector()).Load(Container, Config);
    }

    /// <summary>Initializes every <see cref="IInitializable"/> in its order; <see cref="LoadingService"/> then starts loading.</summary>
    public void InitializeServices()
    {
        foreach (var service in Container.ResolveAll<IInitializable>().OrderBy(OrderOf))
        {
            try
            {
                service.Initialize();
            }
            catch (Exception exception)
            {
                Container.Resolve<LoadingService>().ReportFailure(service, exception);
            }
        }
    }

    /// <summary>Called when the world ends, because a running timer or connection would keep the whole world in memory.</summary>
    public void Dispose()
    {
        foreach (var service in _container?.ResolveAll<IDisposable>() ?? []) service.Dispose();
    }

    private static int OrderOf(IInitializable service) => InitializeOrder.GetValueOrDefault(service.GetType());

    /// <summary>Makes "." the decimal separator, whatever the language of the system.</summary>
    internal static void InstallCulture()
    {
        var culture = (CultureInfo)CultureInfo.CurrentCulture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = ".";
        CultureInfo.CurrentCulture = culture;
    }
}
