using System.Collections;

namespace Tarnwick.Utils;

/// <summary>Saves pictures of the canvas, or of one of its objects, as PNG files in a folder beside the assets.</summary>
public sealed partial class ScreenShootTaker
{
    private const string DefaultFolder = "ScreenShoots";

    private RenderTexture? _picture;

    public string FolderName { get; set; } = DefaultFolder;

    /// <summary>The object that is drawn, with its children.</summary>
    public GameObject? CameraToTakeScreenShotFrom { get; set; }

    public Color Background { get; set; } = Color.Black;

    /// <summary>Whether the picture is transparent where nothing is drawn.</summary>
    public bool AlphaBackground { get; set; }

    /// <summary>The size of the picture, as a multiple of the screen's.</summary>
    public int UpScale { get; set; } = 1;

    /// <summary>The file's name without its extension. If empty, the current time is used.</summary>
    public string? ScreenShotName { get; set; }

    /// <summary>Where the last screenshot went, or why it was not taken.</summary>
    public string Outcome { get; private set; } = "";

    /// <summary>Whether <see cref="OnPostRender"/> has something to do.</summary>
    public bool Grab { get; set; }

    /// <summary>Draws an object. The texture is reused by the next picture; null when the size is not possible.</summary>
    public RenderTexture? RenderToCamera(GameObject camera) => Render(camera, UpScale, AlphaBackground);

    /// <returns>Whether there is a new file.</returns>
    public bool RenderToCameraAndSave()
    {
        if (!CameraToTakeScreenShotFrom.IsMissing()) return Save(RenderToCamera(CameraToTakeScreenShotFrom), FolderName);

        Fail("No screenshot was taken: choose an object for it first");
        return false;
    }

    /// <summary>Saves the whole canvas as it is in the next frame.</summary>
    public void CaptureByScreenCaptureUtility() => Routine.Start(CaptureFrame());

    /// <summary>Saves the whole canvas if <see cref="Grab"/> is set. To be called when a frame has been drawn.</summary>
    public void OnPostRender()
    {
        if (!Grab) return;

        Grab = false;
        Save(Render(World.Current.Canvas, scale: 1, isTransparent: false), DefaultFolder);
    }

    private IEnumerator CaptureFrame()
    {
        yield return Wait.EndOfFrame;
        Save(Render(World.Current.Canvas, UpScale, isTransparent: false), FolderName);
    }

    private RenderTexture? Render(GameObject root, int scale, bool isTransparent)
    {
        var size = Screen.Viewport.Size * scale;
        if (scale < 1 || MathF.Max(size.X, size.Y) > Graphics.MaxTextureSize)
        {
            Fail($"No screenshot was taken: {size.X} x {size.Y} pixels are not possible; use another scale than {scale}");
            return null;
        }

        var picture = Buffer((int)size.X, (int)size.Y);
        root.LayOutNow();
        Graphics.Photograph(root, picture, Background.WithAlpha(isTransparent ? 0 : 1));
        return picture;
    }

    private RenderTexture Buffer(int width, int height)
    {
        if (_picture is { IsDisposed: false } && _picture.Width == width && _picture.Height == height) return _picture;

        _picture?.Dispose();
        _picture = new RenderTexture(width, height) { Name = "Screenshot" };
        return _picture;
    }

    private bool Save(RenderTexture? picture, string folder)
    {
        if (picture is null) return false;

        var name = ScreenShotName.IsNullOrEmpty() ? $"SS-{Clock.Now:yyyy.MM.dd.HH.mm.ss}" : ScreenShotName;
        try
        {
            Outcome = $"Saved as {TwFile.Save.TextureOutsideAssetsFolder(folder, name, ".png", picture)}";
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Fail($"The screenshot was not saved: {exception.Message}");
            return false;
        }
    }

    private void Fail(string reason)
    {
        Log.Error(reason);
        Outcome = reason;
    }
}
