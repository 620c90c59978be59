namespace Game.App.Helpers;

public static partial class Extensions
{
    /// <summary><paramref name="color"/> is a hex code without "#".</summary>
    public static string Colored(this string text, string color) => $"<color=#{color}>{text}</color>";

    public static string Colored(this string text, Color color) => text.Colored(color.ToHex());

    public static string Colored(this string text, ColorCode color) => text.Colored(color.Code);

    public static string Size(this string text, int size) => $"<size={size}>{text}</size>";

    public static string Sprite(this string text, string name) => $"<sprite name={name}>";

    public static string Uppercase(this string text) => $"<uppercase>{text}</uppercase>";

    public static string Strikethrough(this string text) => $"<s>{text}</s>";

    public static string Font(this string text, string font) => $"<font=\"{font}\">{text}</font>";

    public static string Font(this string text, string font, string material) => $"<font=\"{font}\" material=\"{material}\">{text}</font>";

    public static string Bold(this string text) => $"<b>{text}</b>";

    public static string Italic(this string text) => $"<i>{text}</i>";

    public static string BoldItalic(this string text) => text.Bold().Italic();
}
