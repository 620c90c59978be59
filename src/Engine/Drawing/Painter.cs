namespace Engine.Drawing;

/// <summary>Connects a world to the renderer of its window, if there is one.</summary>
internal sealed class Painter
{
    public Painter() => World.Current.Drawing += Draw;

    public Renderer? Renderer { get; set; }

    public Queue<(RenderTexture Target, Action? Captured)> Captures { get; } = new();

    /// <summary>Lies above the game and is left out of pictures of it.</summary>
    public Group? Overlay { get; set; }

    public void WithoutOverlay(Action draw)
    {
        Overlay?.Alpha = 0;
        try
        {
            draw();
        }
        finally
        {
            Overlay?.Alpha = 1;
        }
    }

    private void Draw()
    {
        if (Overlay is null || Captures.Count == 0)
        {
            Renderer?.OnFrame(isNeeded: Captures.Count > 0 || Screen.IsDrawRequested);
            Capture();
            return;
        }

        WithoutOverlay(() =>
        {
            Renderer?.Draw();
            Capture();
        });
        Renderer?.Draw();
    }

    private void Capture()
    {
        for (var left = Captures.Count; left > 0; left--)
        {
            var (target, captured) = Captures.Dequeue();
            Renderer?.Blit(Renderer.Frame, target, null);
            Log.Guard(captured, "a capture of the screen");
        }
    }
}
