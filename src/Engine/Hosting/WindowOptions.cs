namespace Engine.Hosting;

/// <summary>How a window is opened.</summary>
public sealed record WindowOptions(string Title)
{
    internal const int SmallestSide = 200;

    /// <summary>Null fits the window to the screen.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>The key of a picture.</summary>
    public string? Icon { get; init; }

    /// <summary>Shows beside the canvas in a wide window, and wherever nothing is drawn.</summary>
    public Color Ground { get; init; } = Color.Black;

    /// <summary>For taking pictures: the window never shows, and needs no display where OpenGL can do without.</summary>
    public bool IsHidden { get; init; }
}
