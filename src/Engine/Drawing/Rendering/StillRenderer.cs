/*
 * Draws an object tree into a target in one blocking call. The first Collect requests the rasters;
 * the loop then waits for them, receives them in BeginFrame and collects again, until none is
 * pending. Only then is the target painted.
 */
namespace Engine.Drawing.Rendering;

/// <summary>Draws complete pictures at any scale. It keeps its own rasters, so the window's next frame is not affected.</summary>
internal sealed class StillRenderer(GlDevice device)
{
    private readonly Batcher _batcher = new();

    public void Draw(GameObject root, RenderTexture target, Color background)
    {
        using var rasters = new RasterCache(device.Textures.Upload) { RequiresExactSizes = true };
        using var scale = Screen.Magnify(target.Width / Screen.Viewport.Width);
        var whole = new PixelRect(0, 0, target.Width, target.Height);
        var list = new DrawList(rasters) { KeepsRasterChoices = false };
        list.Collect(root, whole);
        while (!rasters.IsIdle)
        {
            rasters.WaitForWorkers();
            // With the clock fixed at 0, the sweep interval never elapses, so no raster is
            // released between rounds.
            rasters.BeginFrame(now: 0, whole.Size);
            list.Collect(root, whole);
        }

        device.Target(target);
        _batcher.Clear();
        if (!_batcher.Add(list.Items, whole)) device.Clear(whole, (background * background.A).WithAlpha(background.A));
        device.Draw(_batcher.Vertices, _batcher.Indices, _batcher.Calls, Shader.Globals);
    }
}
