namespace Game.Ui.Styles;

/// <summary>What a button is for, which decides its colours.</summary>
public enum ButtonType
{
    /// <summary>Start, apply, confirm; the safe answer.</summary>
    Action = 0,

    /// <summary>A reward, also against a video.</summary>
    CollectReward = 1,

    /// <summary>Opens an offer, or saves time against a video.</summary>
    Ad = 2,

    /// <summary>A price in coins or crystals.</summary>
    Purchase = 3,

    /// <summary>Grey and shaking its head, yet still clicking, so that it can tell what is missing.</summary>
    Disabled = 4,

    Discount = 5,

    /// <summary>A price in real money.</summary>
    PurchaseIAP = 6,

    Navigation = 7,

    /// <summary>Links, and whatever destroys something.</summary>
    Quiet = 8,

    /// <summary>A whole card that can be pressed.</summary>
    Card = 9,

    /// <summary>Paper that can be pressed.</summary>
    Paper = 10,
}

public static class ButtonTypes
{
    /// <summary>The button of a goal in that state.</summary>
    public static ButtonType GetByQuestState(QuestState state, bool adAllowed) => state switch
    {
        QuestState.InProgress when adAllowed => ButtonType.Ad,
        QuestState.Completed => ButtonType.CollectReward,
        _ => ButtonType.Action,
    };
}

/// <summary>The colours of something that can be pressed.</summary>
public readonly record struct KeyColors(Color Light, Color Base, Color Lip, bool HasGloss = true)
{
    public KeyColors(uint light, uint @base, uint lip, bool hasGloss = true)
        : this(Color.Hex(light), Color.Hex(@base), Color.Hex(lip), hasGloss) { }

    /// <summary>For a bar in the same colours.</summary>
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

/// <summary>The four heights of buttons, with the measures that go with each.</summary>
public sealed record ButtonSize(float Height, float Text, float Corner, float Lip)
{
    public static readonly ButtonSize XS = new(60, 27, 20, 8);
    public static readonly ButtonSize S = new(84, 36, 24, 8);
    public static readonly ButtonSize M = new(112, 44, 30, 12);
    public static readonly ButtonSize L = new(136, 52, 36, 12);
}
