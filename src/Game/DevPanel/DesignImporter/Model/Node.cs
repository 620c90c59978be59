using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace DesignImporter.Editor;

/// <summary>The kinds of nodes that the importer distinguishes. The design tool has more.</summary>
public enum NodeType { UNKNOWN, INSTANCE, COMPONENT, TEXT, FRAME, RECTANGLE, GROUP, VECTOR, ELLIPSE, COMPONENT_SET }

/// <summary>A node of a design file with all below it, as the design tool describes it.</summary>
public sealed partial class Node : IGotReadOnlyName
{
    // The design tool renders only so many nodes in one request.
    private const int LargestBatch = 500;
    private const string SkippedMark = "[-]";

    private bool _idCollected;
    private string? _componentSetPath;
    private Components.Id? _component;

    public string? Id { get; set; }

    public string? Name { get; set; }

    public NodeType Type { get; set; }

    [Unused]
    public string? BlendMode { get; set; }

    public List<Node>? Children { get; set; }

    public AbsoluteBoundingBox? AbsoluteBoundingBox { get; set; }

    public Constraints? Constraints { get; set; }

    [Unused]
    public bool ClipsContent { get; set; }

    [Unused]
    public List<Fill>? Background { get; set; }

    [Unused]
    public List<Fill>? Fills { get; set; }

    [Unused]
    public List<Fill>? Strokes { get; set; }

    [Unused]
    public float StrokeWeight { get; set; }

    [Unused]
    public string? StrokeAlign { get; set; }

    [Unused]
    public Color? BackgroundColor { get; set; }

    [Unused]
    public List<Grid>? LayoutGrids { get; set; }

    public string? Characters { get; set; }

    public Style? Style { get; set; }

    [Unused]
    public string? TransitionNodeID { get; set; }

    [Unused]
    public float? TransitionDuration { get; set; }

    [Unused]
    public string? TransitionEasing { get; set; }

    public string? ComponentId { get; set; }

    [Unused]
    public List<ExportSetting>? ExportSettings { get; set; }

    [Unused]
    public List<Effect>? Effects { get; set; }

    [Unused]
    public int[]? CharacterStyleOverrides { get; set; }

    /// <summary>A designer marks a node with "[-]" to keep it and all below it out of the import.</summary>
    [JsonIgnore]
    public bool BranchNeedsToBeSkipped => Name?.Contains(SkippedMark, StringComparison.Ordinal) ?? false;

    [JsonIgnore]
    public Components? Component =>
        (_component ??= new Components.Id { Id = ComponentId }).TryGetEntity(out var component) ? component : null;

    /// <summary>Whether the design tool renders the node as a picture.</summary>
    [JsonIgnore]
    public bool HasSprite => Type is NodeType.INSTANCE or NodeType.COMPONENT;

    public void SetComponentSets()
    {
        if (Children is null || BranchNeedsToBeSkipped) return;

        foreach (var child in Children)
        {
            if (Type == NodeType.COMPONENT_SET) child._componentSetPath = Name;
            child.SetComponentSets();
        }
    }

    /// <summary>Adds the next nodes to be rendered. After the last ones, a call adds none.</summary>
    public void CollectRenderIds(List<string> ids)
    {
        if (BranchNeedsToBeSkipped || ids.Count > LargestBatch) return;

        if (HasSprite && !_idCollected)
        {
            ids.Add(Id ?? "");
            _idCollected = true;
        }

        foreach (var child in Children ?? []) child.CollectRenderIds(ids);
    }

    /// <summary>The path of the node's picture, below the folder of all pictures. The instances of a component have the same one.</summary>
    public bool TryGetFullAssetsPathPath([NotNullWhen(true)] out string? path)
    {
        if (Component is { } component) path = component.GetFullPath();
        else if (Type == NodeType.COMPONENT) path = Components.PathOf(_componentSetPath, Name);
        else path = Name?.Contains('/') ?? false ? Name : null;

        return path is not null;
    }

    /// <summary>The node itself and all below it.</summary>
    public int GetCount() => 1 + (Children?.Sum(static child => child.GetCount()) ?? 0);

    public string GetReadOnlyName()
    {
        if (Type == NodeType.GROUP) return Name ?? "";
        if (!HasSprite) return $"{Type}: {Name}";
        return $"{Type}: {(TryGetFullAssetsPathPath(out var path) ? path : $"No Sprite: {Name}")}";
    }
}
