using R3;

namespace Engine.Text;

/// <summary>Shows a text. <see cref="TextStyle.Fit"/> says what happens when the rectangle is too small for it.</summary>
public class Label : Graphic, ILayoutContent
{
    private readonly TextLayout _layout = new();
    private string _text = "";
    private bool _isShaped;
    private Observable<string>? _source;
    private IDisposable? _following;

    public Label(TextStyle style) => Style = style;

    public Label(Words words, TextStyle style) : this(style) => Words = words;

    /// <summary>The text with its tags. Setting it ends the subscription to changing <see cref="Words"/>.</summary>
    public string Text
    {
        get => _text;
        set => Words = value;
    }

    /// <summary>Changing words stay subscribed until the label is destroyed.</summary>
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

    /// <summary>A new style also sets <see cref="Color"/>.</summary>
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

    /// <summary>The colour of letters without a colour tag. Its alpha applies to all letters, rims and sprites.</summary>
    public override Color Color
    {
        get => base.Color;
        set
        {
            if (value.WithAlpha(1) != base.Color.WithAlpha(1)) MarkDirty();
            base.Color = value;
        }
    }

    /// <summary>When false, tags are shown as text. Use it for whatever a player has typed.</summary>
    public bool ReadsTags { get; set => Reshape(ref field, value); } = true;

    /// <summary>The material of the inline sprites, for example to grey them out.</summary>
    public Material? SpriteMaterial { get; set => Change(ref field, value); }

    /// <summary>The text without tags, sprites and soft hyphens.</summary>
    public string VisibleText => RichText.VisibleText(_text, Style, ReadsTags);

    /// <summary>Whether the text is larger than its rectangle even after it has shrunk as far as its style allows.</summary>
    public bool Overflows => Fitted().Overflows(GameObject.Size);

    /// <summary>The factor by which the text was shrunk to fit; 1 if it was not.</summary>
    public float FittedScale => Fitted().Scale;

    public int LineCount => Fitted().Lines.Count;

    /// <summary>The size of all lines together.</summary>
    public Vector2 TextSize => Fitted().Size;

    public float PreferredWidth => Shaped().Measure(float.PositiveInfinity).X;

    protected internal override Color Tint => Color.White.WithAlpha(Alpha);

    protected internal override bool SnapsToPixels => true;

    /// <summary>The size of a text that is wrapped to a width.</summary>
    public static Vector2 Measure(string text, TextStyle style, float width = float.PositiveInfinity) =>
        new Label(text, style).Shaped().Measure(width);

    public float PreferredHeight(float width) => Shaped().Measure(width).Y;

    public bool HasGlyph(char character) => Typeface.Of(Style.Weight).HasGlyph(character);

    /// <summary>The x position before the character at that index, in local coordinates, for a text of one line.</summary>
    internal float CaretPosition(int index) => Fitted().CaretPosition(index, GameObject.Rect);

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
