namespace Tarnwick.Utils;

/// <summary>Finds the long-lived services of the scene by type.</summary>
public static partial class Singleton
{
    /// <summary>A service that is listed under a category in the inspector.</summary>
    public interface ITwSingleton
    {
        string InspectedCategory { get; }
    }

    /// <summary>A service that can tell how far it has loaded.</summary>
    public interface ILoadingProgressForInspector
    {
        bool IsLoading(ref string state, ref float progress01);
    }

    /// <summary>The service registered under exactly <typeparamref name="T"/>, or null.</summary>
    public static T? Get<T>() => World.Local<SingletonGeneric<T>>().Instance;

    /// <summary>Every service whose key is assignable to <typeparamref name="T"/>.</summary>
    public static IReadOnlyList<T> GetAll<T>() => World.Local<CollectionSingleton<T>>().Instances;

    public static bool Try<T>(Action<T> onFound, bool logOnServiceMissing = true) => Try(onFound, null, logOnServiceMissing);

    /// <summary>Runs <paramref name="onFound"/> with the service; <paramref name="onFailed"/> when it is missing or that threw.</summary>
    public static bool Try<T>(Action<T> onFound, Action? onFailed, bool logOnServiceMissing = false)
    {
        var service = Get<T>();
        if (!service.IsMissing())
        {
            if (Log.Guard(service, onFound, service)) return true;
        }
        else if (logOnServiceMissing)
        {
            TwLog.ChillLogger.LogErrorOnce(static () => "Service {0} is missing".F(typeof(T)), SingletonGeneric<T>.MissingKey);
        }

        Log.Guard(onFailed);
        return false;
    }

    public static TValue? TryGetValue<T, TValue>(
        Func<T, TValue> valueGetter, TValue? defaultValue = default, bool logOnServiceMissing = true)
    {
        Try<T>(service => defaultValue = valueGetter(service), logOnServiceMissing);
        return defaultValue;
    }

    /// <summary>The categories of services in the inspector.</summary>
    public static class Categories
    {
        public const string DEFAULT = "Other";
        public const string SCENE_MGMT = "Scene Management";
        public const string RENDERING = "Rendering";
        public const string TEST = "Test";
        public const string GAME_LOGIC = "Game Logic";
        public const string ROOT = "";
        public const string POOL = "Pools";
    }

    /// <summary>A service that is not a component. It registers itself under its own type and stays registered.</summary>
    public abstract class ClassBase : ITwSingleton
    {
        protected ClassBase() => Collector.RegisterService(this, GetType());

        public virtual string InspectedCategory => Categories.DEFAULT;

        public virtual string NameForDisplayDUVO() => GetType().Name.AddSpacesInsteadOfCapitals();
    }

    private sealed class SingletonGeneric<T>
    {
        public static readonly string MissingKey = "SngMsng" + typeof(T).FullName;

        private readonly Gate.Integer _versionGate = new();

        public T? Instance
        {
            get
            {
                if (_versionGate.TryChange(Collector.Version)) field = Find();
                return field;
            }
        }

        private static T? Find() => Collector.Get(typeof(T)) is { } found ? (T)found : default;
    }

    private sealed class CollectionSingleton<T>
    {
        private readonly Gate.Integer _versionGate = new();

        public List<T> Instances
        {
            get
            {
                if (_versionGate.TryChange(Collector.Version)) field = Collector.GetAll<T>();
                return field;
            }
        } = [];
    }
}
