namespace Tarnwick.Inspect;

/// <summary>Names the component that an editor's drawer belongs to.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DUVO_Inspector_OverrideAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

/// <summary>The base of the drawers by which an editor would show a component's page. They do nothing in the game.</summary>
public abstract class DUVO_Inspector_Override;

/// <summary>The base of the drawers by which an editor would show a material. They do nothing in the game.</summary>
public abstract class DUVO_Inspector_Material
{
    public void DrawDefaultInspector() { }
}
