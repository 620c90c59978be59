namespace Engine.Layouts;

/// <summary>The base of rows and columns: places items one after another and distributes the free length.</summary>
public abstract class Line : LayoutGroup
{
    public float Gap { get; set => Change(ref field, value); }

    /// <summary>Alignment along the main axis, when no item grows.</summary>
    public Align Along { get; set => Change(ref field, value); }

    /// <summary>Alignment on the cross axis, for items that do not stretch.</summary>
    public Align Across { get; set => Change(ref field, value); } = Align.Centre;

    protected float Gaps(int count) => Gap * Math.Max(0, count - 1);

    /// <summary>Sets the lengths of growing items to their shares of the free length. Returns the length that remains.</summary>
    protected float DistributeLength(List<GameObject> items, Span<float> lengths, float room, int axis)
    {
        var spare = room - Gaps(items.Count);
        var weights = 0f;
        for (var i = 0; i < items.Count; i++)
        {
            weights += items[i].Place.Growth;
            if (items[i].Place.Growth == 0) spare -= lengths[i];
        }

        var shared = MathF.Max(0, spare);
        for (var i = 0; i < items.Count; i++)
        {
            var place = items[i].Place;
            if (place.Growth <= 0) continue;

            lengths[i] = MathF.Max(place.MinSize[axis], shared * place.Growth / weights);
            spare -= lengths[i];
        }

        return spare;
    }
}
