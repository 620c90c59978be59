/*
 * Lays out a tree of boxes in two calls: Fit sets the sizes, and Put, which relies on them, hands
 * places down to the controls. Fit first gathers width limits and margins from the leaves upwards,
 * then hands real widths down, adds up the heights that result, and finally takes excess height
 * from boxes that can scroll. Rows share their width among the items, while columns stack them. As
 * empties a box and gives it a new kind, after which its items are added and Fit must run again.
 */
namespace Engine.Gui;

internal enum GuiBoxKind : byte { Control, Space, FlexibleSpace, Row, Column }

/// <summary>
/// A control, some room, or a row or column of others. Widths are handed down, heights follow from them, places come last. All
/// lengths are canvas units; y counts downwards.
/// </summary>
internal sealed class GuiBox
{
    /// <summary>
    /// Absorbs rounding errors in sums. At one pixel per unit, 100.005 still rounds up to 100 and
    /// not 101, and 99.995 rounds down to 100 and not 99.
    /// </summary>
    private const float Tolerance = 0.01f;

    public GuiBoxKind Kind { get; private set; }

    public GuiControl? Control { get; init; }

    public List<GuiBox> Items { get; } = [];

    /// <summary>What the options ask for.</summary>
    public GuiWish Wish { get; set; }

    public Insets Margin { get; set; }

    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>
    /// The width the box takes when its row has neither spare room nor excess.
    /// </summary>
    private float Natural { get; set; }

    /// <summary>
    /// The width down to which the box shrinks before the last resort in ShareWidth.
    /// </summary>
    private float Least { get; set; }

    private float Most { get; set; }

    private bool Grows { get; set; }

    private bool CanScroll { get; set; }

    public GuiBox As(GuiBoxKind kind, GuiWish wish = default)
    {
        (Kind, Wish, Margin) = (kind, wish, default);
        Items.Clear();
        return this;
    }

    /// <summary>Lays out a column with its outer margins.</summary>
    /// <param name="height">Scroll views shrink until the column fits it.</param>
    /// <returns>The height that it takes.</returns>
    public float Fit(float width, float height)
    {
        // Must come first, because a group's margin, which the next line subtracts, is gathered
        // from its items here.
        MeasureWidth();
        TakeWidth(width - Margin.Horizontal);
        LimitHeight(height - Margin.Vertical);
        return Height + Margin.Vertical;
    }

    public void Put(float x, float y, float height)
    {
        if (Control is not null)
        {
            Control.Put(x, y, Width, Height);
            return;
        }

        if (Kind == GuiBoxKind.Row) PutRow(x, y);
        else if (Kind == GuiBoxKind.Column) PutColumn(x, y, height);
    }

    /// <summary>
    /// Neighbouring margins overlap instead of adding up: 4 and 6 leave a gap of 6. The first item
    /// has no gap, as its margin becomes part of the group's own.
    /// </summary>
    private static float Gap(GuiBox? before, GuiBox after, bool isRow) => before is null
        ? 0
        : isRow ? MathF.Max(before.Margin.Right, after.Margin.Left) : MathF.Max(before.Margin.Bottom, after.Margin.Top);

    private void MeasureWidth()
    {
        (Natural, Least, Most, Grows, CanScroll) = (0, 0, float.PositiveInfinity, Kind == GuiBoxKind.FlexibleSpace, false);
        if (Control is not null)
        {
            (Least, Natural, Grows) = Control.MeasureWidth();
            CanScroll = Control.CanScroll;
        }
        else if (Items.Count > 0)
        {
            MeasureItems();
        }

        // Whole pixels, so that no place rounds the room for a text down.
        Natural = WholePixels(MathF.Ceiling, Natural - Tolerance);
        // Later wishes win: with a minimum of 50 and a maximum of 30 the width is 30, and a fixed
        // width overrides the limits and the wish to expand.
        if (Wish.ExpandsWidth is { } expands) Grows = expands;
        if (Wish.MinWidth > 0) (Least, Natural) = (MathF.Max(Least, Wish.MinWidth), MathF.Max(Natural, Wish.MinWidth));
        if (Wish.MaxWidth is { } most) (Most, Natural, Least) = (most, MathF.Min(Natural, most), MathF.Min(Least, most));
        if (Wish.Width is { } width) (Least, Natural, Most, Grows) = (width, width, width, false);
    }

    private void MeasureItems()
    {
        var isRow = Kind == GuiBoxKind.Row;
        GuiBox? before = null;
        foreach (var item in Items)
        {
            item.MeasureWidth();
            // In a column, flexible space takes height, so it must not make the column wider.
            Grows |= item.Grows && (isRow || item.Kind != GuiBoxKind.FlexibleSpace);
            CanScroll |= item.CanScroll;
            var gap = Gap(before, item, isRow);
            Natural = isRow ? Natural + gap + item.Natural : MathF.Max(Natural, item.Natural);
            Least = isRow ? Least + gap + item.Least : MathF.Max(Least, item.Least);
            // Along the group, only the outer edges of the first and last item count; across it,
            // the largest margin does. Row items with left margins 4 and 6 and right margins 3 and
            // 5 give the row 4 on the left and 5 on the right.
            Margin = new Insets(
                isRow && before is not null ? Margin.Left : MathF.Max(Margin.Left, item.Margin.Left),
                !isRow && before is not null ? Margin.Top : MathF.Max(Margin.Top, item.Margin.Top),
                isRow ? item.Margin.Right : MathF.Max(Margin.Right, item.Margin.Right),
                !isRow ? item.Margin.Bottom : MathF.Max(Margin.Bottom, item.Margin.Bottom));
            before = item;
        }
    }

    private void TakeWidth(float width)
    {
        Width = width = WholePixels(MathF.Floor, width + Tolerance);
        Height = Control?.HeightIn(width) ?? 0;
        if (Kind == GuiBoxKind.Row) ShareWidth();
        GuiBox? before = null;
        foreach (var item in Items)
        {
            if (Kind == GuiBoxKind.Row)
            {
                item.TakeWidth(item.Width);
                Height = MathF.Max(Height, item.Height);
                continue;
            }

            // Nested groups get the full width even if nothing in them grows; other items keep
            // their natural width.
            var isWide = item.Grows || item.Kind is GuiBoxKind.Row or GuiBoxKind.Column;
            item.TakeWidth(MathF.Min(MathF.Min(isWide ? width : item.Natural, item.Most), width));
            Height += Gap(before, item, isRow: false) + item.Height;
            before = item;
        }

        // A fixed height wins. Otherwise the upper limit is raised to the minimum if it is lower,
        // since Math.Clamp throws when its limits are reversed; 50 and 30 give 50, so here the
        // minimum wins, unlike with widths.
        Height = Wish.Height ?? Math.Clamp(Height, Wish.MinHeight, MathF.Max(Wish.MinHeight, Wish.MaxHeight ?? float.PositiveInfinity));
        if (Control is not null) Height = WholePixels(MathF.Round, Height);
    }

    private static float WholePixels(Func<float, float> round, float length) =>
        round(length * Screen.PixelsPerUnit) / Screen.PixelsPerUnit;

    private void ShareWidth()
    {
        var spare = Width;
        GuiBox? before = null;
        foreach (var item in Items)
        {
            item.Width = item.Natural;
            spare -= item.Natural + Gap(before, item, isRow: true);
            before = item;
        }

        // Each round fills up the items that need less than their share.
        while (spare > Tolerance && Count(static item => item.CanGrow) is > 0 and var growing)
        {
            // With 90 to spare and three items, of which one can take only 10, the first round
            // adds 10, 30 and 30; the second splits the remaining 20 between the other two.
            var share = spare / growing;
            foreach (var item in Items)
            {
                if (!item.CanGrow) continue;
                var added = MathF.Min(share, item.Most - item.Width);
                item.Width += added;
                spare -= added;
            }
        }

        // Shrinks in three steps, each only for what the one before could not cover: growing items
        // down to their least width, then the others too, and at last below it, which also affects
        // fixed widths.
        if (spare < 0) spare += Shrink(-spare, static item => item.Grows ? item.Width - item.Least : 0);
        if (spare < -Tolerance) spare += Shrink(-spare, static item => item.Width - item.Least);
        if (spare < -Tolerance) Shrink(-spare, static item => item.Width);
    }

    /// <summary>
    /// An item this close to its limit counts as full, so that ShareWidth does not go on over
    /// rounding errors.
    /// </summary>
    private bool CanGrow => Grows && Width < Most - Tolerance;

    private int Count(Func<GuiBox, bool> condition)
    {
        var count = 0;
        foreach (var item in Items) count += condition(item) ? 1 : 0;
        return count;
    }

    private float Shrink(float excess, Func<GuiBox, float> reserveOf)
    {
        var reserve = 0f;
        foreach (var item in Items) reserve += reserveOf(item);
        if (reserve <= 0) return 0;
        // Each item gives in proportion to its reserve: an excess of 30 with reserves of 40 and 20
        // takes 20 and 10. The limit of 1 keeps an item from giving more than it has.
        var share = MathF.Min(1, excess / reserve);
        foreach (var item in Items) item.Width -= reserveOf(item) * share;
        return reserve * share;
    }

    private void LimitHeight(float most)
    {
        if (Height <= most || !CanScroll) return;
        if (Kind != GuiBoxKind.Column)
        {
            foreach (var item in Items) item.LimitHeight(most);
            Height = most;
            return;
        }

        // The last scrollable item gives way first, and earlier ones only for what is left. At a
        // height of 500 with room for 400, a last view of 250 shrinks to 150. The column stays too
        // high if the views reach their least height.
        for (var i = Items.Count - 1; i >= 0 && Height > most; i--)
        {
            var item = Items[i];
            if (!item.CanScroll) continue;
            var before = item.Height;
            item.LimitHeight(MathF.Max(before - (Height - most), GuiScrollView.LeastHeight));
            Height -= before - item.Height;
        }
    }

    private void PutRow(float x, float y)
    {
        GuiBox? before = null;
        foreach (var item in Items)
        {
            x += Gap(before, item, isRow: true);
            // Centres lower items in the row: an item of 20 in a row of 30 starts 5 further down.
            item.Put(x, y + (Height - item.Height) / 2, item.Height);
            x += item.Width;
            before = item;
        }
    }

    private void PutColumn(float x, float y, float height)
    {
        var flexible = Count(static item => item.Kind == GuiBoxKind.FlexibleSpace);
        // Without a finite height there is nothing to share. Otherwise a column of 60 in a height
        // of 100 gives each of two flexible spaces 20.
        var share = flexible > 0 && float.IsFinite(height) ? MathF.Max(0, height - Height) / flexible : 0;
        GuiBox? before = null;
        foreach (var item in Items)
        {
            y += Gap(before, item, isRow: false);
            item.Put(x, y, item.Height);
            y += item.Kind == GuiBoxKind.FlexibleSpace ? share : item.Height;
            before = item;
        }
    }
}

/// <summary>Options in canvas units.</summary>
internal record struct GuiWish(
    float? Width, float MinWidth, float? MaxWidth, bool? ExpandsWidth, float? Height, float MinHeight, float? MaxHeight);
