namespace Game.Ui.Styles;

/// <summary>The colours of a <see cref="KeyButton"/>.</summary>
public readonly record struct KeyColors(Color Light, Color Base, Color Lip, bool HasGloss = true)
{
    public static readonly KeyColors Work = new(0x8E44AA, 0x6E2C8A, 0x3E1256, hasGloss: false);
    public static readonly KeyColors Chosen = new(0xE0A6F2, 0xA55AC6, 0x511B68);
    public static readonly KeyColors LadderClimbed = new(Palette.TapeLight, Palette.Tape, Palette.TapeDark);
    public static readonly KeyColors LadderAhead = new(Color.Hex(0x5E2478), Color.Hex(0x4A1A62), Palette.Ink);

    private KeyColors(uint light, uint @base, uint lip, bool hasGloss = true)
        : this(Color.Hex(light), Color.Hex(@base), Color.Hex(lip), hasGloss) { }

    /// <summary>The filling of a <see cref="Bar"/>.</summary>
    public Gradient Fill => new(Light, Base);

    public static KeyColors Of(ButtonType type) => type switch
    {
        ButtonType.Action => new(0x6FF0DC, 0x1FB8AB, 0x0B6E78),
        ButtonType.CollectReward => new(0xFFEE7A, 0xFFBE1A, 0xC26A0C),
        ButtonType.Ad => new(0xFF9DF0, 0xCE3FCB, 0x7C1A92),
        ButtonType.Purchase => new(0xA5F07A, 0x3DBA4E, 0x177044),
        ButtonType.Discount => new(0xFF94A4, 0xEE3C66, 0x9E1450),
        ButtonType.PurchaseIAP => new(0xFFC46B, 0xFF8324, 0xB5400F),
        ButtonType.Navigation => new(0xCB8AE4, 0x9249B2, 0x511B68),
        ButtonType.Quiet => new(0x8A4BA6, 0x6A2E86, 0x3E1456, hasGloss: false),
        ButtonType.Card => new(0xA458C4, 0x7A3598, 0x4A1A62, hasGloss: false),
        ButtonType.Paper => new(0xFFF9EE, 0xFFEBCB, 0xD9A86C, hasGloss: false),
        _ => new(0xCBD6E3, 0xAEBDCE, 0x7D92AA),
    };
}
