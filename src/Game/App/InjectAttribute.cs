namespace Game.App;

/// <summary>Marks a property (also a private one) that the container fills after construction, so services can need each other.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class InjectAttribute : Attribute;
