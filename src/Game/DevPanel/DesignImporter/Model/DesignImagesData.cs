using System.Diagnostics.CodeAnalysis;

namespace DesignImporter.Editor;

/// <summary>The reply to a request for rendered pictures: their addresses by the ids of the nodes.</summary>
public sealed partial class DesignImagesData
{
    public string? Err { get; set; }

    public Dictionary<string, string> Images { get; } = [];

    public void Add(DesignImagesData other)
    {
        Err ??= other.Err;
        foreach (var (id, address) in other.Images) Images[id] = address;
    }

    public bool TryGetUrl(Node node, [NotNullWhen(true)] out string? address) =>
        Images.TryGetValue(node.Id ?? "", out address) && !address.IsNullOrEmpty();
}
