namespace Game.App.Saving;

/// <summary>Keeps one object in a file of its own.</summary>
public interface ISaveProvider
{
    /// <summary>The default of <typeparamref name="T"/> when there is no file.</summary>
    T? Load<T>(string path);

    void Save<T>(string path, T value);
}

/// <summary>Keeps the public members of an object; failures reach the caller.</summary>
public sealed class BinarySaveProvider : ISaveProvider
{
    public T? Load<T>(string path) => File.Exists(path) ? File.ReadAllBytes(path).ToObject<T>() : default;

    public void Save<T>(string path, T value) => SafeFile.Write(path, stream => stream.Write(value.ConvertTo().ToByteArray()));
}
