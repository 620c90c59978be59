namespace Engine.Drawing;

/// <summary>Joins a world to the renderer of its window, if it has one.</summary>
internal sealed class Painter
{
    public Painter() => World.Current.Drawing += Draw;

    public Renderer? Renderer { get; set; }

    public Queue<(RenderTexture Target, Action? Captured)> Captures { get; } = new();

    private void Draw()
    {
        Renderer?.OnFrame(isNeeded: Captures.Count > 0);
        for (var left = Captures.Count; left > 0; left--)
        {
            var (target, captured) = Captures.Dequeue();
            Renderer?.Blit(Renderer.Frame, target, null);
            Log.Guard(captured, "a capture of the screen");
        }
    }
}
