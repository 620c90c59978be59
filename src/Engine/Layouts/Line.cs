namespace Engine.Layouts;

/// <summary>What rows and columns share: items one after another, and the handing out of length.</summary>
public abstract class Line : LayoutGroup
{
    public float Gap { get; set => Change(ref field, value); }

    /// <summary>Where the items gather along the line when none of them grows.</summary>
    public Align Along { get; set => Change(ref field, value); }

    /// <summary>Where an item that does not stretch lies across the line.</summary>
    public Align Across { get; set => Change(ref field, value); } = Align.Centre;

    protected float Gaps(int count) => Gap * Math.Max(0, count - 1);

    /// <summary>Replaces the lengths of growing items by their shares of what the others leave; answers the length left over.</summary>
    protected float Share(List<GameObject> items, Span<float> lengths, float room, int axis)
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
