namespace DesignImporter.Editor;

/// <summary>A reusable part of a design, which its instances show.</summary>
public sealed partial class Components : IGotName
{
    private Editor.ComponentSets.Id? _set;

    public string? Key { get; set; }

    public string? Name { get; set; }

    public string? Description { get; set; }

    public string? ComponentSetId { get; set; }

    [Unused]
    public List<string>? DocumentationLinks { get; set; }

    public string NameForInspector
    {
        get => Key ?? "";
        set => Key = value;
    }

    public string SpriteName => WithoutNameTag(Name);

    public ComponentSets? GetSet() => (_set ??= new ComponentSets.Id { Id = ComponentSetId }).TryGetEntity(out var set) ? set : null;

    /// <summary>The path of its picture, below the folder of all pictures.</summary>
    public string GetFullPath() => PathOf(GetSet()?.Name, Name);

    internal static string PathOf(string? set, string? component) =>
        set.IsNullOrEmpty() ? WithoutNameTag(component) : $"{set}/{WithoutNameTag(component)}";

    /// <summary>In a set, a component's name lists its properties, such as "name=Star".</summary>
    private static string WithoutNameTag(string? name) => (name ?? "").Replace("name=", "", StringComparison.Ordinal);

    /// <summary>Refers to a component of the importer whose page was drawn last.</summary>
    public sealed class Id : SmartStringIdGeneric<Components>
    {
        protected override Dictionary<string, Components>? GetEnities() => DesignImporter.Inspected?.Reply?.FirstBranch?.Components;
    }
}

/// <summary>Variants of one component.</summary>
public sealed partial class ComponentSets : IGotName, IGotReadOnlyName
{
    public string? Key { get; set; }

    public string? Name { get; set; }

    public string? Description { get; set; }

    public string NameForInspector
    {
        get => Key ?? "";
        set => Key = value;
    }

    public string GetReadOnlyName() => Name ?? "";

    /// <inheritdoc cref="Components.Id"/>
    public sealed class Id : SmartStringIdGeneric<ComponentSets>
    {
        protected override Dictionary<string, ComponentSets>? GetEnities() =>
            DesignImporter.Inspected?.Reply?.FirstBranch?.ComponentSets;
    }
}
