/*
 * Checks how a slot array hands out indexes, skips vacant slots when enumerated and reports its
 * length and count. The elements come from Slots, whose Revalidate returns a text naming the index
 * and, if the slot held one before, the old element. The Create helper takes several slots in a
 * row and returns their indexes in the order given, so that a test can compare them with a list.
 */
namespace Utilities.Tests.Collections;

public sealed class ValidatedArrayTests
{
    private readonly Slots _slots = new();

    [Fact]
    public void Elements_keep_their_index_and_the_lowest_free_slot_is_used_next()
    {
        Assert.Equal([0, 1, 2], Create(3));
        Assert.True(_slots.TryDestroy(1));
        Assert.False(_slots.TryDestroy(1));
        Assert.Equal(["new 0", "new 2"], _slots);

        Assert.Equal([1, 3], Create(2));
        // The destroyed element can still be read through the indexer, so Revalidate finds it when
        // slot 1 is used again.
        Assert.Equal("new 1 for new 1", _slots[1]);
        Assert.Equal([4, 5, 6, 7, 8], Create(5));
        // Length includes vacant slots, while the count covers the valid ones, here 0 to 8.
        Assert.Equal((16, 9), (_slots.Length, _slots.GetCount()));
    }

    [Fact]
    public void Without_valid_slots_there_is_nothing_to_enumerate()
    {
        Assert.Empty(_slots);
        Assert.Equal(0, _slots.Length);
        Assert.False(_slots.IsValid(0));

        Create(2);
        Assert.True(_slots.TryDestroy(1) && _slots.TryDestroy(0));
        Assert.Empty(_slots);
        Assert.Equal([0], Create(1));
        Assert.Single(_slots);
    }

    [Fact]
    public void An_enumeration_ends_where_the_last_element_was_at_its_start()
    {
        Create(2);
        var seen = new List<string>();
        foreach (var slot in _slots)
        {
            // Adds an element in each pass, so a loop that followed the growing array would not
            // end.
            Create(1);
            seen.Add(slot);
        }

        Assert.Equal(["new 0", "new 1"], seen);
    }

    [Fact]
    public void A_slot_whose_element_could_not_be_made_stays_vacant()
    {
        Create(1);
        _slots.IsBroken = true;
        // Revalidate throws here; if slot 1 counted as taken all the same, the next Create would
        // skip it.
        Assert.Throws<InvalidOperationException>(() => _slots.Create(out _));
        Assert.Equal((1, false), (_slots.GetCount(), _slots.IsValid(1)));

        _slots.IsBroken = false;
        Assert.Equal([1], Create(1));
    }

    private List<int> Create(int count)
    {
        var indexes = new List<int>();
        for (var i = 0; i < count; i++)
        {
            _slots.Create(out var index);
            indexes.Add(index);
        }

        return indexes;
    }

    private sealed class Slots : ValidatabeArrayGeneric<string>
    {
        public bool IsBroken { get; set; }

        protected override string Revalidate(int index) =>
            IsBroken ? throw new InvalidOperationException() : this[index] is { } old ? $"new {index} for {old}" : $"new {index}";
    }
}
