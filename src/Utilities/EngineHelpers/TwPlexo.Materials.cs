using System.Runtime.CompilerServices;

namespace Tarnwick.Utils;

public static partial class TwPlexo
{
    /// <summary>The graphic's own copy of its material, made at the first call: what is written to it shows nowhere else.</summary>
    public static Material? MaterialWhatever(this Graphic? renderer)
    {
        if (renderer.IsMissing() || renderer.Material is not { } material) return null;

        var copies = World.Local<OwnMaterials>().Copies;
        if (copies.TryGetValue(renderer, out var own) && own == material) return own;

        copies.AddOrUpdate(renderer, renderer.Material = new Material(material));
        return renderer.Material;
    }

    private sealed class OwnMaterials
    {
        public ConditionalWeakTable<Graphic, Material> Copies { get; } = [];
    }
}
