namespace Tarnwick.Utils;

public static partial class Singleton
{
    /// <summary>The table of services, in the order of their registration.</summary>
    public static partial class Collector
    {
        /// <summary>Incremented by every registration, but not by a removal.</summary>
        public static int Version => World.Local<Table>().Version;

        private static OrderedDictionary<Type, object> Services => World.Local<Table>().Services;

        public static void RegisterService<T>(T service) where T : notnull => RegisterService(service, typeof(T));

        public static void RegisterService(object service, Type type)
        {
            Services[type] = service;
            World.Local<Table>().Version++;
        }

        public static object? Get(Type type) => Services.TryGet(type);

        public static List<T> GetAll<T>() =>
            [.. Services.Where(entry => entry.Key.IsAssignableTo(typeof(T))).Select(entry => (T)entry.Value)];

        public static void TryRemove(object obj) => TryRemove(obj, obj.GetType());

        /// <summary>Removes the entry only while it still holds that object.</summary>
        public static void TryRemove(object obj, Type type)
        {
            if (obj.Equals(Get(type))) Services.Remove(type);
        }

        private sealed class Table
        {
            public OrderedDictionary<Type, object> Services { get; } = [];

            public int Version { get; set; }
        }
    }
}
