namespace Game.Ui.Styles;

/// <summary>The sizes of gaps and paddings.</summary>
public static class Space
{
    public const float XS = 8;
    public const float S = 12;

    /// <summary>Between cards.</summary>
    public const float M = 16;

    /// <summary>Inside a card.</summary>
    public const float L = 24;

    /// <summary>At the edge of the screen and of a popup.</summary>
    public const float XL = 36;

    public const float XXL = 48;

    /// <summary>At the sides of a full-screen window.</summary>
    public const float Window = 28;
}

/// <summary>The radii of corners.</summary>
public static class Radius
{
    public const float Well = 20;
    public const float Picture = 22;
    public const float Row = 24;
    public const float Speech = 28;
    public const float Card = 32;
    public const float Popup = 44;
    public const float Sheet = 48;
}

/// <summary>Shadows, and the dark rims of controls that can be pressed.</summary>
public static class Elevation
{
    public static readonly Shadow Button = new(Palette.Ink.WithAlpha(0.3f), 8, 16);
    public static readonly Shadow Card = new(Palette.Ink.WithAlpha(0.3f), 10, 24);
    public static readonly Shadow Popup = new(Palette.Ink.WithAlpha(0.4f), 16, 40);
    public static readonly Rim Rim = new(5, Palette.Ink);
    public static readonly Rim ThinRim = new(4, Palette.Ink);
}
