namespace Game.Ui.Controls.Buttons;

/// <summary>A button with a text and an optional icon before it. It fits its content unless its place sets a width.</summary>
public class ActionButton : KeyButton, ILayoutContent
{
    private const float SidePadding = 12;
    private const float QuietText = 32;

    private readonly ButtonSize _size;
    private readonly Row _line;
    private readonly TextStyle _normalStyle;
    private readonly TextStyle _disabledStyle;
    private readonly TextStyle _quietStyle;
    private OldPrice? _oldPrice;
    private DiscountTag? _tag;

    /// <param name="size">Medium when left out.</param>
    public ActionButton(ButtonType kind, Words words = default, ButtonSize? size = null)
        : base(kind, (size ?? ButtonSize.M).Corner, (size ?? ButtonSize.M).Lip)
    {
        _size = size ?? ButtonSize.M;
        _normalStyle = Style.Fat(_size.Text) with
        {
            Fit = _size == ButtonSize.XS ? TextFit.Shrink : TextFit.ShrinkThenBreak,
            LineHeight = 1,
        };
        _disabledStyle = Style.Disabled(_normalStyle);
        _quietStyle = _normalStyle with { Lettering = Lettering.Plain, Size = Math.Min(QuietText, _size.Text) };
        Label = new Label(words, _normalStyle);
        IconImage = new Icon(null, kind == ButtonType.Quiet ? _quietStyle.Size * 1.6f : _size.Text * 1.4f) { Active = false };
        _line = new Row { Gap = _size.Text * 0.28f, Padding = (SidePadding, 0), Along = Align.Centre, Children = [IconImage, Label] };
        Face.AddChild(_line);
        HasShadow = kind != ButtonType.Quiet;
    }

    public Label Label { get; }

    public Icon IconImage { get; }

    public string Text { get => Label.Text; set => Words = value; }

    public Words Words { get => Label.Words; set => Label.Words = value; }

    /// <summary>The name of an icon, such as "coin"; null for none.</summary>
    public string? Icon
    {
        get => IconImage.Key;
        set
        {
            IconImage.Key = value;
            IconImage.Active = value is not null;
        }
    }

    /// <summary>A crossed-out price before the text; null for none.</summary>
    public string? OldPrice
    {
        set
        {
            if (value is not null)
            {
                _oldPrice ??= _line.GameObject.AddChild(new OldPrice(_size.Text * 0.82f));
                _oldPrice.Label.Text = value;
            }

            _oldPrice?.GameObject.SendToBack();
            _oldPrice?.Active = value is not null;
        }
    }

    /// <summary>The text of a yellow tag over the corner, such as "−30%"; null for none.</summary>
    public string? Discount
    {
        set
        {
            if (value is not null)
            {
                _tag ??= Face.AddChild(new DiscountTag());
                _tag.Label.Text = value;
            }

            _tag?.Active = value is not null;
        }
    }

    /// <summary>Fixes the width, for a button in a row or column.</summary>
    public float Width { init => Place = Place.Centre(value, _size.Height); }

    float ILayoutContent.PreferredWidth => Math.Max(_line.PreferredWidth + 2 * SidePadding, _size.Height * 2.4f);

    float ILayoutContent.PreferredHeight(float width) => _size.Height;

    protected override GameObject Layout() => new(GetType().Name) { Place = Place.Fit };

    protected override void OnStateChanged()
    {
        base.OnStateChanged();
        Label.Style = LooksDisabled ? _disabledStyle : Kind == ButtonType.Quiet ? _quietStyle : _normalStyle;
        Label.SpriteMaterial = LooksDisabled ? Looks.SwitchedOff : null;
        IconImage.Material = Label.SpriteMaterial;
    }
}
