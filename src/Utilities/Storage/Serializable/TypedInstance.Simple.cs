namespace Tarnwick.Utils;

public static partial class TypedInstance
{
    /// <summary>Keeps a live object of the class that its owner names. It is not stored.</summary>
    public abstract partial class Simple<T> where T : class
    {
        private bool _isCreated;
        private T? _instance;
        private string? _failedName;

        /// <summary>
        /// Makes a new object only when the name has changed. If that fails, the present one stays, and the name is not tried again before
        /// <see cref="Clear"/>.
        /// </summary>
        public virtual T? GetInstance(string typeName)
        {
            if (_isCreated && (_instance is null || _instance.GetType().Name == typeName || _failedName == typeName)) return _instance;

            _isCreated = true;
            if (!Log.Guard(() => _instance = Instanciate(typeName))) _failedName = typeName;
            return _instance;
        }

        /// <summary>A new object of the class with exactly that name; null when there is none.</summary>
        public virtual T? Instanciate(string typeName) =>
            TwSharp.GetTypesAssignableFrom<T>().FirstOrDefault(type => type.Name == typeName) is { } found
                ? (T)Activator.CreateInstance(found)!
                : null;

        public void Clear()
        {
            _isCreated = false;
            _instance = null;
            _failedName = null;
        }
    }
}
