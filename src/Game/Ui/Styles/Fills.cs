namespace Game.Ui.Styles;

/// <summary>The gradients of the interface, from top to bottom.</summary>
public static class Fills
{
    public static readonly Gradient Window = Of(0x702C8C, 0x351046);
    public static readonly Gradient Popup = Of(0x8E44AA, 0x5F2278);
    public static readonly Gradient Card = Of(0x8E44AA, 0x652680);
    public static readonly Gradient DarkCard = Of(0x6E3089, 0x451758);
    public static readonly Gradient Header = Of(0x9A4DB6, 0x7A3598);
    public static readonly Gradient Paper = Of(0xFFF9EE, 0xFFEBCB);
    public static readonly Gradient Pearl = Of(0xFFFFFF, 0xF1DCFA);
    public static readonly Gradient Gauge = Of(0x964BB4, 0x5F2278);
    public static readonly Gradient Pill = new(Palette.Ink.WithAlpha(0.86f), Palette.Dusk.WithAlpha(0.86f));

    /// <summary>Round what comes next and what is for sale now.</summary>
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

    /// <summary>For colours that only one screen has; name them beside its layout.</summary>
    public static Gradient Of(uint top, uint bottom) => new(Color.Hex(top), Color.Hex(bottom));
}
