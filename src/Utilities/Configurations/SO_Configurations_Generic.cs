namespace Tarnwick.Utils;

/// <summary>A stored set of configurations, whatever their kind.</summary>
public abstract partial class ConfigurationsSO_Base;

/// <summary>The configurations of one kind. Its tagged text holds only which of them is active.</summary>
public abstract partial class SO_Configurations_Generic<T> : ConfigurationsSO_Base, ICfg where T : Configuration, new()
{
    private const string ActiveTag = "act";

    public List<T> configurations = [];

    public T? ActiveConfiguration
    {
        get => configurations.TryGet(0)?.ActiveConfiguration as T;
        set
        {
            if (configurations.Count > 0) (value ?? configurations[0]).ActiveConfiguration = value;
        }
    }

    /// <summary>-1 for none; setting a position outside the list leaves none active.</summary>
    public int IndexOfActiveConfiguration
    {
        get => ActiveConfiguration is { } active ? configurations.IndexOf(active) : -1;
        set => ActiveConfiguration = configurations.TryGet(value);
    }

    public virtual CfgEncoder Encode()
    {
        var encoder = new CfgEncoder();
        return ActiveConfiguration is null ? encoder : encoder.Add(ActiveTag, IndexOfActiveConfiguration);
    }

    public virtual void DecodeTag(string key, CfgData data)
    {
        if (key == ActiveTag) IndexOfActiveConfiguration = data.ToInt();
    }
}
