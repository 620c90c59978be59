namespace Game.Data.Tables;

/// <summary>The content of one balance file.</summary>
public interface IRepository
{
    bool IsLoaded { get; }

    void Load(string fileName);
}

/// <summary>The name of the file from which <see cref="ResourceService"/> loads a repository.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class TableAttribute(string fileName) : Attribute
{
    public string FileName => fileName;
}
