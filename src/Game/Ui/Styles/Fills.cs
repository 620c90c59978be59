namespace Game.Ui.Styles;

/// <summary>The gradients of the interface, from top to bottom.</summary>
public static class Fills
{
    public static readonly Gradient Window = Of(0x702C8C, 0x351046);
    public static readonly Gradient Popup = Of(0x8E44AA, 0x5F2278);
    public static readonly Gradient DarkPopup = Of(0x6C2A86, 0x3E1456);
    public static readonly Gradient Card = Of(0x8E44AA, 0x652680);
    public static readonly Gradient DarkCard = Of(0x6E3089, 0x451758);
    public static readonly Gradient DeepCard = Of(0x5A2173, 0x3D1453);
    public static readonly Gradient Header = Of(0x9A4DB6, 0x7A3598);
    public static readonly Gradient Paper = Of(0xFFF9EE, 0xFFEBCB);
    public static readonly Gradient Pearl = Of(0xFFFFFF, 0xF1DCFA);
    public static readonly Gradient Gauge = Of(0x964BB4, 0x5F2278);
    public static readonly Gradient Pill = new(Palette.Ink.WithAlpha(0.86f), Palette.Dusk.WithAlpha(0.86f));

    /// <summary>Darkens the top of a bright picture, so that the text there is readable.</summary>
    public static readonly Gradient TopShade = new(Palette.Ink.WithAlpha(0.55f), Palette.Ink.WithAlpha(0));

    /// <summary>The frame around the next thing to buy and around current offers.</summary>
    public static readonly Gradient Golden = new(Color.Hex(0xFFEE7A), Color.Hex(0xFFBE1A), Color.Hex(0xE8891B));

    public static readonly Gradient Picture = Of(0xFFD27A, 0xFF9C74);
    public static readonly Gradient CrystalPicture = Of(0xB9A4FF, 0xE889D8);
    public static readonly Gradient LockedPicture = Of(0xB978D0, 0x8A3FA3);
    public static readonly Gradient Portrait = Of(0xFFD98A, 0xFF8F7A);

    public static readonly Gradient Running = Of(0x6FF0DC, 0x1FB8AB);
    public static readonly Gradient Income = Of(0xFFEE7A, 0xFFB21A);
    public static readonly Gradient Health = Of(0xFF9DAE, 0xF0345F);
    public static readonly Gradient Experience = Of(0xE79BFF, 0xB84BE0);

    public static readonly Gradient SwitchOn = Of(0x0B6E78, 0x1FB8AB);
    public static readonly Gradient SwitchOff = Of(0x5F7390, 0x7D92AA);

    // The cards of the shops: the highlighted one, the others, and the locked ones.
    public static readonly Gradient LitCard = Of(0xB765CE, 0x8A3FA3);
    public static readonly Gradient CalmCard = Of(0x642683, 0x4A1A62);
    public static readonly Gradient LockedCard = Of(0x5A2474, 0x42165A);
    public static readonly Gradient LockedRung = Of(0x9249B2, 0x6C2A86);

    // Goals and investments.
    public static readonly Gradient PaperFrame = Of(0xF3C07C, 0xC98A50);
    public static readonly Gradient CardboardFrame = Of(0xD09460, 0x9F6444);
    public static readonly Gradient EnamelFrame = Of(0x4F8FEF, 0x2A55B8);
    public static readonly Gradient GoldFrame = Of(0xFFC62C, 0xE08A14);
    public static readonly Gradient VelvetFrame = Of(0xCC2A62, 0x86144E);
    public static readonly Gradient IndexCard = Of(0xFFF4D6, 0xFFE6B4);
    public static readonly Gradient Tick = new(Palette.Tape, Palette.TapeDark);

    // Offers and packs.
    public static readonly Gradient YellowOffer = Of(0xFFD866, 0xFF9F2E, 0xD6502E, middleAt: 0.4f) with { IsHorizontal = true };
    public static readonly Gradient BlueOffer = Of(0x7ED2FC, 0x4A8CF0, 0x4A3BB8, middleAt: 0.4f) with { IsHorizontal = true };
    public static readonly Gradient VioletOffer = Of(0xF48AEA, 0xC43FD0, 0x7A1C92, middleAt: 0.4f) with { IsHorizontal = true };
    public static readonly Gradient BackOfOffer = new(Color.Hex(0x5B2678), Palette.Plum900);
    public static readonly Gradient IncomeOffer = Of(0xD25CDC, 0x8A28A8);
    public static readonly Gradient Crystals = Of(0x5B7BF0, 0x3C3BB4);
    public static readonly Gradient BestPrice = Of(0xFF6B84, 0xF0244F);

    // The player's name, career, levels and posts.
    public static readonly Gradient NameSticker = Of(0xFF9A7C, 0xF2577A, 0xC92C68, middleAt: 0.34f);
    public static readonly Gradient NextJob = Of(0xA357BF, 0x6E2A8C);
    public static readonly Gradient Dawn = new(Palette.Plum900, Color.Hex(0x74306C), Color.Hex(0x24093A), MiddleAt: 0.46f);
    public static readonly Gradient Sun = Of(0xFFFDEB, 0xFFDD80);
    public static readonly Gradient LevelReached = Of(0xE79BFF, 0xA63BD2);
    public static readonly Gradient LevelAhead = new(Palette.Plum700, Palette.Dusk);
    public static readonly Gradient Post = new(Popup.Start, Palette.Plum700, Window.End, MiddleAt: 0.45f);
    public static readonly Gradient Undeveloped = Of(0xD9B4EA, 0xA97CC0);

    private static Gradient Of(uint top, uint bottom) => new(Color.Hex(top), Color.Hex(bottom));

    private static Gradient Of(uint start, uint middle, uint end, float middleAt) =>
        new(Color.Hex(start), Color.Hex(middle), Color.Hex(end), middleAt);
}
