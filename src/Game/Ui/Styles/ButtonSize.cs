namespace Game.Ui.Styles;

/// <summary>The four sizes of buttons.</summary>
public sealed record ButtonSize(float Height, float Text, float Corner, float Lip)
{
    public static readonly ButtonSize XS = new(60, 27, 20, 8);
    public static readonly ButtonSize S = new(84, 36, 24, 8);
    public static readonly ButtonSize M = new(112, 44, 30, 12);
    public static readonly ButtonSize L = new(136, 52, 36, 12);
}
