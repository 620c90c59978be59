namespace Tarnwick.Utils;

/// <summary>A named, saved state of some live object. At most one configuration of a kind is the active one.</summary>
public abstract partial class Configuration : IGotName
{
    // The names of the fields are the names in the stored text.
    [Stored] private string name;
    [Stored] private CfgData data;

    protected Configuration() : this("New Config") { }

    protected Configuration(string name) => this.name = name;

    public virtual string NameForInspector { get => name; set => name = value; }

    public CfgData Data => data;

    public Configuration? ActiveConfiguration
    {
        get => ActiveConfig_Internal;
        set
        {
            if (ActiveConfig_Internal != value) ActiveConfig_Internal = value;
        }
    }

    /// <summary>The one value that all configurations of this kind share. Setting it applies the state.</summary>
    protected abstract Configuration? ActiveConfig_Internal { get; set; }

    public void SetAsCurrent() => ActiveConfiguration = this;

    public void SaveCurrentState() => data = EncodeData()?.CfgData ?? default;

    /// <summary>The live state that this kind of configuration captures.</summary>
    protected abstract CfgEncoder? EncodeData();
}
