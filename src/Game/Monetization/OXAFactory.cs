namespace Game.Monetization;

/// <summary>Makes the kinds of <typeparamref name="T"/> that live in one namespace, from the class names that tables give.</summary>
public abstract class OXAFactory<T> where T : class
{
    protected abstract string GetPackage();

    public bool Knows(string className) => DiFactory<T>.GetAll().GetValueOrDefault(className)?.Namespace == GetPackage();

    public T Create(string className) => (Knows(className) ? DiFactory<T>.Create(className) : null)
        ?? throw new ArgumentException($"'{className}' is no {typeof(T).Name}; use one of {string.Join(", ", DiFactory<T>.GetAll().Keys)}");
}
