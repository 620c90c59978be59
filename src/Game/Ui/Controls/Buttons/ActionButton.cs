namespace Game.Ui.Controls.Buttons;

/// <summary>A button with words, and perhaps an icon before them. It is as wide as they need unless its place says otherwise.</summary>
public class ActionButton : KeyButton, ILayoutContent
{
    private const float SidePadding = 12;
    private const float QuietText = 32;

    private readonly ButtonSize _size;
    private readonly Row _line;
    private readonly TextStyle _fat, _flat, _quiet;
    private OldPrice? _oldPrice;
    private DiscountTag? _tag;

    /// <param name="size">Medium when left out.</param>
    public ActionButton(ButtonType kind, Words words = default, ButtonSize? size = null)
        : base(kind, (size ??= ButtonSize.M).Corner, size.Lip)
    {
        _size = size;
        _fat = Style.Fat(size.Text) with { Fit = size == ButtonSize.XS ? TextFit.Shrink : TextFit.ShrinkThenBreak, LineHeight = 1 };
        _flat = Style.Disabled(_fat);
        _quiet = _fat with { Lettering = Lettering.Plain, Size = Math.Min(QuietText, size.Text) };
        Label = new Label(words, _fat);
        IconImage = new Icon(null, kind == ButtonType.Quiet ? _quiet.Size * 1.6f : size.Text * 1.4f) { Active = false };
        _line = new Row { Gap = size.Text * 0.28f, Padding = (SidePadding, 0), Along = Align.Centre, Children = [IconImage, Label] };
        Face.AddChild(_line);
        HasShadow = kind != ButtonType.Quiet;
    }

    public Label Label { get; }

    public Icon IconImage { get; }

    public string Text { get => Label.Text; set => Words = value; }

    public Words Words { get => Label.Words; set => Label.Words = value; }

    /// <summary>Such as "coin"; null for none.</summary>
    public string? Icon
    {
        get => IconImage.Key;
        set => (IconImage.Key, IconImage.Active) = (value, value is not null);
    }

    /// <summary>Struck out before the price; null for none.</summary>
    public string? OldPrice
    {
        set
        {
            if (value is not null) (_oldPrice ??= _line.GameObject.AddChild(new OldPrice(_size.Text * 0.82f))).Label.Text = value;
            _oldPrice?.GameObject.SendToBack();
            _oldPrice?.Active = value is not null;
        }
    }

    /// <summary>On a yellow tag over the corner, such as "−30%"; null for none.</summary>
    public string? Discount
    {
        set
        {
            if (value is not null) (_tag ??= Face.AddChild(new DiscountTag())).Label.Text = value;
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
        Label.Style = LooksDisabled ? _flat : Kind == ButtonType.Quiet ? _quiet : _fat;
        Label.SpriteMaterial = IconImage.Material = LooksDisabled ? Looks.SwitchedOff : null;
    }
}
