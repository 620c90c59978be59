namespace Game.Data.Tables;

/// <summary>The content of one balance file.</summary>
public interface IRepository
{
    bool IsLoaded { get; }

    void Load(string fileName);
}

/// <summary>Names the file from which a repository of <see cref="ResourceService"/> is loaded.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class TableAttribute(string fileName) : Attribute
{
    public string FileName => fileName;
}
