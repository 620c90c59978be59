namespace Game.App.Formatting;

/// <summary>The named colours of rich text, and the colours of log levels.</summary>
public enum ColorName
{
    aqua, black, blue, brown, cyan, darkblue, fuchsia, green, grey, lightblue, lime, magenta, maroon,
    navy, olive, orange, purple, red, silver, teal, white, yellow, error, exception, info, warning,
}

/// <summary>Converts colour names and hexadecimal codes to colours.</summary>
public static class ColorUtils
{
    public static Color GetColor(ColorName name) => Parse(GetColorString(name));

    /// <summary>Returns white for a text that is not a colour.</summary>
    public static Color Parse(string html) => Color.TryParse(html, out var color) ? color : Color.White;

    public static string GetColorString(ColorName name) => name switch
    {
        ColorName.aqua or ColorName.cyan => "#00ffffff",
        ColorName.black => "#000000ff",
        ColorName.blue => "#0000ffff",
        ColorName.brown => "#a52a2aff",
        ColorName.darkblue => "#0000a0ff",
        ColorName.fuchsia or ColorName.magenta => "#ff00ffff",
        ColorName.green => "#008000ff",
        ColorName.grey => "#808080ff",
        ColorName.lightblue => "#add8e6ff",
        ColorName.lime => "#00ff00ff",
        ColorName.maroon => "#800000ff",
        ColorName.navy => "#000080ff",
        ColorName.olive => "#808000ff",
        ColorName.orange => "#ffa500ff",
        ColorName.purple => "#800080ff",
        ColorName.red or ColorName.error or ColorName.exception => "#ff0000ff",
        ColorName.silver => "#c0c0c0ff",
        ColorName.teal => "#008080ff",
        ColorName.yellow or ColorName.warning => "#ffff00ff",
        _ => "#ffffffff",
    };
}

/// <summary>Writes colours for rich text.</summary>
public static class ColorExtensions
{
    /// <summary>"#RRGGBBAA"</summary>
    public static string ToColorString(this Color color) => "#" + color.ToHexWithAlpha();
}
