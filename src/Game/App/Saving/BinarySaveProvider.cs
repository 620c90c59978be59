namespace Game.App.Saving;

/// <summary>Stores an object in its own file.</summary>
public interface ISaveProvider
{
    /// <summary>Returns default when there is no file.</summary>
    T? Load<T>(string path);

    void Save<T>(string path, T value);
}

/// <summary>Stores the public members of an object as JSON. Exceptions are passed on to the caller.</summary>
public sealed class BinarySaveProvider : ISaveProvider
{
    public T? Load<T>(string path) => File.Exists(path) ? File.ReadAllBytes(path).ToObject<T>() : default;

    public void Save<T>(string path, T value) => SafeFile.Write(path, stream => stream.Write(value.ConvertTo().ToByteArray()));
}
