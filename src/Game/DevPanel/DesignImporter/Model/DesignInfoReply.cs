namespace DesignImporter.Editor;

/// <summary>The reply to a request for a file or for some nodes of it. Only the latter has nodes.</summary>
public sealed partial class DesignInfoReply : IGotReadOnlyName
{
    public string? Name { get; set; }

    [Unused]
    public string? LastModified { get; set; }

    /// <summary>By the ids that were requested. An id that the file does not have has no branch.</summary>
    public Dictionary<string, Branch?> Nodes { get; } = [];

    public Branch? FirstBranch => Nodes.Values.FirstOrDefault();

    /// <summary>Tells all components in which set they are. Needed once, before the paths of pictures are asked for.</summary>
    public void SetComponentSets()
    {
        foreach (var branch in Nodes.Values) branch?.Document?.SetComponentSets();
    }

    public string GetReadOnlyName() => Name ?? "";
}

/// <summary>A requested node with all below it, and the components that these are instances of.</summary>
public sealed partial class Branch
{
    public Node? Document { get; set; }

    public Dictionary<string, Components> Components { get; } = [];

    public Dictionary<string, ComponentSets> ComponentSets { get; } = [];

    [Unused]
    public string? SchemaVersion { get; set; }

    public Dictionary<string, Style> Styles { get; } = [];

    /// <summary>A style that the file shares between nodes.</summary>
    public sealed class Style
    {
        public string? Key { get; set; }

        public string? Name { get; set; }

        public string? StyleType { get; set; }

        public string? Description { get; set; }
    }
}
