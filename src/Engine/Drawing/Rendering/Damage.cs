using System.Runtime.InteropServices;

namespace Engine.Drawing.Rendering;

/// <summary>Finds where a frame differs from the last one drawn. Pixels are what costs, so only those regions are drawn anew.</summary>
internal sealed class Damage
{
    private const int MostRegions = 8;

    // Joining two regions is worth this many pixels drawn in vain.
    private const int RegionCost = 3000;

    private readonly List<DrawItem> _previous = [];
    private readonly List<PixelRect> _regions = [];
    private PixelRect _forced;

    /// <summary>Has these pixels drawn anew in the next frame, whatever has changed.</summary>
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
                // Whatever was skipped has gone, changed or moved in the order.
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
        while (BestToJoin(region) is var index and >= 0)
        {
            region = region.Union(_regions[index]);
            _regions.RemoveAt(index);
        }

        _regions.Add(region);
    }

    private int BestToJoin(PixelRect region)
    {
        var (best, leastWaste) = (-1, _regions.Count < MostRegions ? RegionCost : int.MaxValue);
        for (var index = 0; index < _regions.Count; index++)
        {
            var other = _regions[index];
            if (other.Overlaps(region)) return index;
            var waste = other.Union(region).Size - other.Size - region.Size;
            if (waste < leastWaste) (best, leastWaste) = (index, waste);
        }

        return best;
    }
}
