using System.Runtime.InteropServices;

namespace Engine.Drawing.Rendering;

/// <summary>
/// Finds the regions in which a frame differs from the last one. Only those are redrawn, because most of the cost is per pixel.
/// </summary>
internal sealed class Damage
{
    private const int MaxRegions = 16;

    // Two regions are merged if that adds at most this many unchanged pixels.
    private const int RegionCost = 1000;

    private readonly List<DrawItem> _previous = [];
    private readonly List<PixelRect> _regions = [];
    private PixelRect _forced;

    /// <summary>Makes the next frame redraw this region, even if nothing has changed.</summary>
    public void Force(PixelRect region) => _forced = region;

    /// <summary>The regions do not overlap.</summary>
    public ReadOnlySpan<PixelRect> Compare(ReadOnlySpan<DrawItem> items)
    {
        _regions.Clear();
        Add(_forced);
        _forced = default;

        var previous = CollectionsMarshal.AsSpan(_previous);
        var next = 0;
        for (var index = 0; index < items.Length; index++)
        {
            ref readonly var item = ref items[index];
            var was = item.Part.DrawnAt;
            item.Part.DrawnAt = index;
            if (was >= next && was < previous.Length && previous[was].Part == item.Part && previous[was].Signature == item.Signature)
            {
                // The skipped items were removed, changed or moved in the drawing order.
                AddAll(previous[next..was]);
                next = was + 1;
            }
            else
            {
                Add(item.Bounds);
            }
        }

        AddAll(previous[next..]);
        _previous.Clear();
        _previous.AddRange(items);
        return CollectionsMarshal.AsSpan(_regions);
    }

    private void AddAll(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items) Add(item.Bounds);
    }

    private void Add(PixelRect region)
    {
        if (region.IsEmpty) return;
        while (FindRegionToMerge(region) is var index and >= 0)
        {
            region = region.Union(_regions[index]);
            _regions.RemoveAt(index);
        }

        _regions.Add(region);
    }

    private int FindRegionToMerge(PixelRect region)
    {
        var best = -1;
        var leastWaste = _regions.Count < MaxRegions ? RegionCost : int.MaxValue;
        for (var index = 0; index < _regions.Count; index++)
        {
            var other = _regions[index];
            if (other.Overlaps(region)) return index;
            var waste = other.Union(region).Size - other.Size - region.Size;
            if (waste >= leastWaste) continue;
            best = index;
            leastWaste = waste;
        }

        return best;
    }
}
