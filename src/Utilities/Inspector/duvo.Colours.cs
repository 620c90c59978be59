namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The background of elements that need attention.</summary>
    public static Color AttentionColor => new(1, 0.7f, 0.7f);

    // More than 1, because there is little green in the purple buttons.
    /// <summary>The background of the collection element that was inspected last.</summary>
    public static Color PreviousInspectedColor => new(0.6f, 2.6f, 0.8f);

    public static bool BgColorReplaced => PreviousColors.Count > 0;

    private static Stack<Color> PreviousColors => World.Local<BackgroundColors>().Previous;

    /// <summary>Tints the backgrounds of controls until <see cref="SetPreviousBgColor"/> is called.</summary>
    public static void SetBgColor(Color color)
    {
        PreviousColors.Push(Gui.BackgroundColor);
        Gui.BackgroundColor = color;
    }

    public static void SetPreviousBgColor()
    {
        if (PreviousColors.TryPop(out var previous)) Gui.BackgroundColor = previous;
    }

    /// <summary>Restores the colour from before all replacements.</summary>
    public static void RestoreBGColor()
    {
        if (BgColorReplaced) Gui.BackgroundColor = PreviousColors.Last();
        PreviousColors.Clear();
    }

    public static BgColorScope SetBgColorDisposable(Color color)
    {
        SetBgColor(color);
        return default;
    }

    /// <summary>Tints everything drawn from now on.</summary>
    public static void SetGUIColor(Color color) => Gui.Color = color;

    /// <inheritdoc cref="SetGUIColor"/>
    public static Icon GUIColor(this Icon icon, Color color)
    {
        SetGUIColor(color);
        return icon;
    }

    /// <summary>Restores the previous background colour when it is disposed.</summary>
    public readonly struct BgColorScope : IDisposable
    {
        public void Dispose() => SetPreviousBgColor();
    }

    private sealed class BackgroundColors
    {
        public Stack<Color> Previous { get; } = [];
    }
}
