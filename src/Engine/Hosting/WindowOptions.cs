namespace Engine.Hosting;

/// <summary>How a window is opened.</summary>
public sealed record WindowOptions(string Title)
{
    /// <summary>Null fits the window to the screen.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>The key of a picture.</summary>
    public string? Icon { get; init; }

    /// <summary>Shows beside the canvas in a wide window, and wherever nothing is drawn.</summary>
    public Color Ground { get; init; } = Color.Hex(0x2B0D3A);

    /// <summary>For taking pictures: the window never shows, and needs no display where OpenGL can do without.</summary>
    public bool IsHidden { get; init; }

    /// <summary>Off, frames are shown as fast as they are drawn.</summary>
    public bool WaitsForDisplay { get; init; } = true;
}
