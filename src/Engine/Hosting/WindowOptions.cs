namespace Engine.Hosting;

/// <summary>How a window is opened.</summary>
public sealed record WindowOptions(string Title)
{
    internal const int MinSide = 200;

    /// <summary>Null fits the window to the screen.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>The key of the icon's picture.</summary>
    public string? Icon { get; init; }

    /// <summary>The colour beside the canvas in a wide window, and wherever nothing is drawn.</summary>
    public Color Background { get; init; } = Color.Black;

    /// <summary>For taking pictures: the window is never shown. If OpenGL can draw off-screen, no display is needed.</summary>
    public bool IsHidden { get; init; }
}
