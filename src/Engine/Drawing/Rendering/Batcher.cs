/*
 * Turns the draw items of a region, given from back to front, into vertices, indices and a short
 * list of draw calls. Add drops what is hidden, Join chains the remaining items into batches, and
 * Emit writes each batch out through Append. Batches are rebuilt for each region, while vertices,
 * indices and calls pile up from region to region until Clear.
 */
using System.Runtime.InteropServices;

namespace Engine.Drawing.Rendering;

/// <summary>
/// Combines items into few draw calls. An item is added to an earlier call with the same state if it overlaps nothing in between.
/// </summary>
internal sealed class Batcher
{
    private const int None = -1;

    private readonly List<Batch> _batches = [];
    private readonly List<Member> _members = [];
    private readonly List<int> _covering = [];
    private readonly List<Vertex> _vertices = [];
    private readonly List<int> _indices = [];
    private readonly List<DrawCall> _calls = [];

    /// <summary>
    /// Looks straight into the storage of the list, so the span must not be kept across Add or
    /// Clear.
    /// </summary>
    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    public ReadOnlySpan<DrawCall> Calls => CollectionsMarshal.AsSpan(_calls);

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
        _calls.Clear();
    }

    /// <summary>Adds the draw calls for a region.</summary>
    /// <returns>Whether they cover the whole region, so that it does not have to be cleared first.</returns>
    public bool Add(ReadOnlySpan<DrawItem> items, PixelRect region)
    {
        _batches.Clear();
        _members.Clear();
        _covering.Clear();
        // Runs from the top item down, so that LastCovering can stop at its first match.
        for (var index = items.Length - 1; index >= 0; index--)
        {
            if (items[index].Cover.Overlaps(region)) _covering.Add(index);
        }

        // Whatever lies below the topmost item that covers the region is invisible, so drawing
        // starts with that item.
        var first = LastCovering(items, region);
        for (var index = Math.Max(first, 0); index < items.Length; index++)
        {
            var bounds = items[index].Bounds.Intersect(region);
            if (bounds.IsEmpty || items[index].Hole.Contains(bounds)) continue;
            // An item that covers its own bounds finds itself here, so only a higher index means
            // that it is hidden.
            if (LastCovering(items, bounds) <= index) Join(index, items[index].State, bounds);
        }

        for (var index = 0; index < _batches.Count; index++) Emit(_batches[index], items, region, isLowest: index == 0);
        return first != None;
    }

    private int LastCovering(ReadOnlySpan<DrawItem> items, PixelRect area)
    {
        foreach (var index in _covering)
        {
            if (items[index].Cover.Contains(area)) return index;
        }

        return None;
    }

    /// <summary>
    /// Searches from the newest batch back. If A and C share a state and B between them does not, C
    /// joins A when it is clear of B. When it overlaps B it needs a third batch, because drawn
    /// along with A it would end up below B.
    /// </summary>
    private void Join(int item, in DrawState state, PixelRect bounds)
    {
        _members.Add(new Member { Item = item, Bounds = bounds, Next = None });
        var member = _members.Count - 1;
        for (var index = _batches.Count - 1; index >= 0; index--)
        {
            ref var batch = ref CollectionsMarshal.AsSpan(_batches)[index];
            if (batch.State == state)
            {
                CollectionsMarshal.AsSpan(_members)[batch.Last].Next = member;
                batch.Last = member;
                batch.Bounds = batch.Bounds.Union(bounds);
                return;
            }

            if (Touches(batch, bounds)) break;
        }

        _batches.Add(new Batch { State = state, Bounds = bounds, First = member, Last = member });
    }

    private bool Touches(in Batch batch, PixelRect bounds)
    {
        if (!batch.Bounds.Overlaps(bounds)) return false;
        // The united bounds can span gaps between the members, so a hit on them must be confirmed
        // member by member.
        for (var member = batch.First; member != None; member = _members[member].Next)
        {
            if (_members[member].Bounds.Overlaps(bounds)) return true;
        }

        return false;
    }

    private void Emit(in Batch batch, ReadOnlySpan<DrawItem> items, PixelRect region, bool isLowest)
    {
        var firstIndex = _indices.Count;
        for (var member = batch.First; member != None; member = _members[member].Next) Append(items[_members[member].Item]);
        // The region is applied only after batching, so it plays no part in comparing states.
        var state = batch.State with { Scissor = batch.State.Scissor.Intersect(region) };
        _calls.Add(new DrawCall(state, firstIndex, _indices.Count - firstIndex, isLowest));
    }

    private void Append(in DrawItem item)
    {
        var start = _vertices.Count;
        _vertices.AddRange(item.Part.Vertices);
        // Positions become pixels here, which lets items with different transforms share a call.
        foreach (ref var vertex in CollectionsMarshal.AsSpan(_vertices)[start..])
        {
            vertex.Position = Vector2.Transform(vertex.Position, item.ToPixels);
            vertex.PackedTint = item.Tint;
        }

        // With a first vertex of 10 and copies that start at 100, index 12 becomes 102.
        foreach (var index in item.Part.Indices) _indices.Add(index - item.Part.FirstVertex + start);
    }

    private struct Batch
    {
        public DrawState State;
        public PixelRect Bounds;
        public int First, Last;
    }

    /// <summary>
    /// A link in the chain of one batch. The chains share a single list, and None ends each.
    /// </summary>
    private struct Member
    {
        public PixelRect Bounds;
        public int Item, Next;
    }
}

/// <param name="IsLowest">Nothing was drawn before it in its region.</param>
internal readonly record struct DrawCall(DrawState State, int FirstIndex, int IndexCount, bool IsLowest = false);
