/*
 * Binds three tables to a thousand items each and reports how many cells exist. Build shows the
 * tables before it binds them, and the steps fling them or jump to the end. Count runs after each
 * change, so the heading shows whether the number of cells stays small.
 */
namespace Gallery.Scenes.Controls;

/// <summary>A thousand rows: upright, sideways, and with cells as long as their items say. Only those that show have objects.</summary>
internal sealed class UniversalTableScene : Scene
{
    private const float Gap = Space.M;

    private readonly Label _count = new("", Style.Message) { Place = Place.Sized(height: 90) };
    private readonly UniversalTable _upright = new();
    private readonly UniversalTable _sideways = new() { IsHorizontal = true, Place = Place.Sized(height: 260) };
    private readonly UniversalTableDrivenSize _driven = new();

    protected override IEnumerable<Step> Steps =>
    [
        new("flung", () =>
        {
            // One drag for each table, over the place where it lies; the middle one goes sideways.
            // Few frames make the drags fast.
            World.Drag(new Vector2(540, 1500), new Vector2(540, 1750), frames: 3);
            World.Drag(new Vector2(900, 950), new Vector2(500, 950), frames: 3);
            World.Drag(new Vector2(540, 150), new Vector2(540, 600), frames: 3);
            Count();
        }),
        new("at the end", () =>
        {
            foreach (var table in new[] { _upright, _sideways, _driven }) table.Scroller.JumpTo(table.Scroller.MaxOffset);
            Count();
        }),
    ];

    protected override void Build()
    {
        Show(new Column
        {
            Components = [new Box(Fills.Window)],
            Padding = Space.XL,
            Gap = Gap,
            Children = [_count, _upright, _sideways, _driven],
        });
        string[] texts = [.. Enumerable.Range(0, 1000).Select(index => $"Cell Data Index {index}")];
        _upright.Bind(texts, () => new TextCell { Place = Place.Sized(height: 120) }, (text, cell) => cell.Fill(text));
        _sideways.Bind(texts, () => new TextCell { Place = Place.Sized(width: 300) }, (text, cell) => cell.Fill(text));

        // The remainder is taken before the multiplication, so heights run 110, 160, 210, 260 and
        // then start again at 110.
        Note[] notes = [.. texts.Select((text, index) => new Note(text) { SizeHeight = 110 + index % 4 * 50 })];
        _driven.BindDrivenSize(notes, () => new TextCell(), (note, cell) => cell.Fill(note.Text));
        World.Step();
        Count();
    }

    /// <summary>
    /// Steps the world first, so that the tables can bring their cells up to date before they are
    /// counted. The content must exist by then, which is why Build binds before it calls this.
    /// </summary>
    private void Count()
    {
        World.Step();
        int Cells(UniversalTable table) => table.Scroller.Content!.Children.Count;
        _count.Text = $"3 × 1000 rows, {Cells(_upright)} + {Cells(_sideways)} + {Cells(_driven)} cells";
    }

    /// <summary>
    /// Carries the size beside the text, because this table asks its items and not its cells. The
    /// width is left at zero here.
    /// </summary>
    private sealed record Note(string Text) : IUniversalTableSize
    {
        public float SizeHeight { get; set; }

        public float SizeWidth { get; set; }
    }

    private sealed class TextCell : UniversalTableCellView<string>
    {
        private readonly Label _text = new("", Style.RowTitle.Centred) { Place = Place.Inset(Space.L) };

        public override void Fill(string data)
        {
            base.Fill(data);
            _text.Text = data;
        }

        /// <summary>
        /// Half the gap on every side of a card adds up to one full gap between two neighbours.
        /// </summary>
        protected override GameObject Layout() => new("Cell")
        {
            Children = [new Card(Fills.DarkCard) { Place = Place.Inset(Gap / 2), Children = [_text] }],
        };
    }
}
