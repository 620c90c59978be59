using R3;

namespace Engine.Text;

/// <summary>A text. It asks its layout for the room that it needs, and makes do with what it gets as its style says.</summary>
public class Label : Graphic, ILayoutContent
{
    private readonly TextLayout _layout = new();
    private string _text = "";
    private bool _isShaped;
    private Observable<string>? _source;
    private IDisposable? _following;

    public Label(TextStyle style) => Style = style;

    public Label(Words words, TextStyle style) : this(style) => Words = words;

    /// <summary>With its tags. Setting it ends the following of changing <see cref="Words"/>.</summary>
    public string Text
    {
        get => _text;
        set => Words = value;
    }

    /// <summary>Changing words are followed for as long as the label lives.</summary>
    public Words Words
    {
        get => new(_text, _source);
        set
        {
            if (value.Changing is null) Show(value.Fixed);
            if (value.Changing == _source) return;
            _following?.Dispose();
            _source = value.Changing;
            _following = _source?.Subscribe(this, static (text, label) => label.Show(text));
        }
    }

    /// <summary>A new style brings its colour with it.</summary>
    public TextStyle Style
    {
        get;
        set
        {
            if (field == value) return;
            Color = value.Color.WithAlpha(field is null ? value.Color.A : Alpha);
            Reshape(ref field!, value);
        }
    }

    /// <summary>Of the letters that no tag colours. Its alpha fades all of them, and rims and sprites too.</summary>
    public override Color Color
    {
        get => base.Color;
        set
        {
            if (value.WithAlpha(1) != base.Color.WithAlpha(1)) MarkDirty();
            base.Color = value;
        }
    }

    /// <summary>False shows the text letter for letter: for whatever a player has typed.</summary>
    public bool ReadsTags { get; set => Reshape(ref field, value); } = true;

    /// <summary>Draws the inline sprites, for instance greyed.</summary>
    public Material? SpriteMaterial { get; set => Change(ref field, value); }

    /// <summary>What a reader sees: the text without tags, sprites and soft hyphens.</summary>
    public string VisibleText => RichText.Visible(_text, Style, ReadsTags);

    /// <summary>Whether the text sticks out of its rectangle even after it has shrunk as far as its style allows.</summary>
    public bool Overflows => Fitted().Overflows(GameObject.Size);

    /// <summary>1, or the share of its size that the text had to shrink to.</summary>
    public float FittedScale => Fitted().Scale;

    public int LineCount => Fitted().Lines.Count;

    /// <summary>What the lines take of the rectangle.</summary>
    public Vector2 TextSize => Fitted().Size;

    public float PreferredWidth => Shaped().Measure(float.PositiveInfinity).X;

    protected internal override Color Tint => Color.White.WithAlpha(Alpha);

    protected internal override bool SnapsToPixels => true;

    /// <summary>The size that a text takes in a room of that width.</summary>
    public static Vector2 Measure(string text, TextStyle style, float width = float.PositiveInfinity) =>
        new Label(text, style).Shaped().Measure(width);

    public float PreferredHeight(float width) => Shaped().Measure(width).Y;

    public bool HasGlyph(char character) => Typeface.Of(Style.Weight).HasGlyph(character);

    /// <summary>Where a single line has the gap before that index of its text, in the label's own points.</summary>
    internal float GapAt(int index) => Fitted().GapAt(index, GameObject.Rect);

    protected override void Build(Mesh mesh, Rect rect)
    {
        Shaped().Fit(rect.Size);
        new TextPainter(mesh, _layout, Color.WithAlpha(1), Style.RimColor, SpriteMaterial).Paint(rect);
    }

    protected override void OnDestroyed() => _following?.Dispose();

    private void Show(string? text) => Reshape(ref _text, text ?? "");

    private void Reshape<T>(ref T setting, T value)
    {
        if (!Change(ref setting, value)) return;
        _isShaped = false;
        if (HasOwner) GameObject.InvalidateLayout();
    }

    private TextLayout Shaped()
    {
        if (!_isShaped) _layout.SetText(_text, Style, ReadsTags);
        _isShaped = true;
        return _layout;
    }

    private TextLayout Fitted()
    {
        GameObject.LayOutNow();
        Shaped().Fit(GameObject.Size);
        return _layout;
    }
}
