namespace Game.Ui.Styles;

/// <summary>Every colour of the interface.</summary>
public static class Palette
{
    public static readonly Color White = Color.White;

    /// <summary>Rims, text on paper and the background of bars. It is used instead of black.</summary>
    public static readonly Color Ink = Color.Hex(0x2B0D3A);

    public static readonly Color Plum900 = Color.Hex(0x3B1450);
    public static readonly Color Plum800 = Color.Hex(0x521C68);
    public static readonly Color Plum700 = Color.Hex(0x6C2A86);
    public static readonly Color Plum600 = Color.Hex(0x8A3FA3);

    /// <summary>Secondary text.</summary>
    public static readonly Color Mist = Color.Hex(0xEBD3F8);

    /// <summary>The text of things that are not selected or not reached yet.</summary>
    public static readonly Color Lilac = Color.Hex(0xD9B4EA);

    /// <summary>The background of lists and of closed tabs.</summary>
    public static readonly Color Dusk = Color.Hex(0x42165A);

    /// <summary>Covers the game behind a popup.</summary>
    public static readonly Color Veil = Color.Hex(0x3A0C52, 0.62f);

    /// <summary>Covers a disabled button that keeps its colours.</summary>
    public static readonly Color Dimmed = Ink.WithAlpha(0.58f);

    public static readonly Color Divider = White.WithAlpha(0.14f);

    public static readonly Color Tape = Color.Hex(0x35D0BE);
    public static readonly Color TapeLight = Color.Hex(0x8BF0E0);
    public static readonly Color TapeDark = Color.Hex(0x128C86);

    public static readonly Color Sun = Color.Hex(0xFFC83D);
    public static readonly Color Sunlight = Color.Hex(0xFFF3B0);
    public static readonly Color Apricot = Color.Hex(0xFFB27A);
    public static readonly Color Spotlight = Color.Hex(0xFFB48C);
    public static readonly Color Glow = Color.Hex(0xFFA2CB);
    public static readonly Color Cream = Color.Hex(0xFFF3DE);
    public static readonly Color Beams = Color.Hex(0xD46BFF);
    public static readonly Color TapGameGlow = Color.Hex(0xDC8CFF);
    public static readonly Color KnobLip = Color.Hex(0xC9B3D6);
    public static readonly Color FormerJob = Color.Hex(0x7A3598, 0.42f);

    // The colours of the upper edges of two background pictures. In a tall window they fill the space above the picture.
    public static readonly Color Sky = Color.Hex(0x6A3B9F);
    public static readonly Color Zenith = Color.Hex(0x4B2A86);

    // The next four are too light for text on paper. Bad is only readable on a dark background such as a Well.
    public static readonly Color Money = Color.Hex(0xFFDD00);
    public static readonly Color Good = Color.Hex(0x00FF89);
    public static readonly Color Best = Color.Hex(0xF2E122);
    public static readonly Color Bad = Color.Hex(0xF55D5C);

    public static readonly Color Warning = Color.Hex(0xFF9F45);
    public static readonly Color Guaranteed = Color.Hex(0x5FE6FF);
    public static readonly Color Before = Color.Hex(0xE3A6FF, 0.5f);
    public static readonly Color News = Color.Hex(0xF0244F);
    public static readonly Color OldPrice = Color.Hex(0xFFEAF0);

    public static readonly Color PaperSecond = Color.Hex(0x7A5470);
    public static readonly Color PaperAmount = Color.Hex(0x8A4A00);
    public static readonly Color PaperLink = Color.Hex(0x0B6E78);

    public static readonly Color DisabledIcon = Color.Hex(0x7D92AA);
    public static readonly Color DisabledText = Color.Hex(0x002856);
    public static readonly Color DisabledWell = Color.Hex(0x4F6284);

    /// <summary>The colour of a stat that has that share of its maximum.</summary>
    public static Color Band(float share) => share switch { < 0.25f => Bad, < 0.5f => Warning, < 0.75f => Best, _ => Good };
}
