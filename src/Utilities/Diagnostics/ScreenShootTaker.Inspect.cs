/*
 * Draws the page on which a developer sets up and takes a screenshot. Inspect edits the settings
 * first, then offers the button if the scale allows it, and then shows Outcome, which the saving
 * methods fill in. Settings pass through locals, because a property cannot be passed by ref, and
 * are written back when their field reports a change.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public sealed partial class ScreenShootTaker : IDUVO
{
    /// <summary>
    /// Applies to scales from 5 up; 4 still needs a single click. Both sides are multiplied, so 5
    /// means 25 times the screen's pixels.
    /// </summary>
    private const int VeryLargeScale = 4;

    private bool _showAdditionalOptions;

    public void Inspect()
    {
        InspectPicture();
        if (UpScale < 1) "Scale value needs to be positive".DuvoLabel().WriteWarning();
        else InspectButton();

        FullWindow.DocumentationClickOpen(
            "The picture shows the chosen object and all below it. With a transparent background, it is clear wherever nothing is drawn.");
        Nl();
        if (Outcome != "") Outcome.DuvoLabel().WriteBig();
        if ("Other Options".DuvoLabel().IsFoldout(ref _showAdditionalOptions).Nl()) InspectOtherOptions();
    }

    private void InspectPicture()
    {
        var canvas = World.Current.Canvas;
        // Merely showing the page fills in the canvas, so the button below has an object to draw.
        if (CameraToTakeScreenShotFrom.IsMissing()) CameraToTakeScreenShotFrom = canvas;
        var camera = CameraToTakeScreenShotFrom;
        if ("Camera ".DuvoLabel().Select(ref camera, [canvas, .. canvas.Children], allowInsert: false).Nl())
            CameraToTakeScreenShotFrom = camera;

        var isTransparent = AlphaBackground;
        if ("Transparent Background".DuvoLabel().ToggleIcon(ref isTransparent).Nl()) AlphaBackground = isTransparent;
        var background = Background;
        // With a transparent background the colour is drawn with alpha 0, so its field is hidden.
        if (!AlphaBackground && "Background".DuvoLabel().Edit(ref background).Nl()) Background = background;

        var name = ScreenShotName;
        if ("Img Name".DuvoLabel(90).Edit(ref name)) ScreenShotName = name;
        var folder = Path.Combine(TwFile.OutsideOfAssetsFolder, DefaultFolder);
        if (Icon.Folder.Click($"Open Screen Shots Folder : {folder}").Nl())
        {
            // No screenshot may have been saved yet; an existing folder is left as it is.
            Directory.CreateDirectory(folder);
            TwFile.Explorer.OpenPath(folder);
        }

        var scale = UpScale;
        if ("Up Scale".DuvoLabel("Resolution of the texture will be multiplied by a given value", 90).Edit(ref scale).Nl()) UpScale = scale;
    }

    private void InspectButton()
    {
        const string Question = "This will try to take a very large screen shot. Are we sure?";
        var isAskedFor = UpScale > VeryLargeScale
            ? "Take Very large ScreenShot".DuvoLabel(Question).ClickConfirm("tbss")
            : Icon.ScreenGrab.Click("Render Screenshoot from camera");
        if (isAskedFor) RenderToCameraAndSave();
    }

    private void InspectOtherOptions()
    {
        // Takes no picture here: the next OnPostRender call sees the flag, clears it and saves the
        // canvas at scale 1.
        if ("On Post Render()".DuvoLabel().Click().Nl()) Grab = true;
        if (Grab) "To be taken, OnPostRender() has to be called when a frame has been drawn.".DuvoLabel().WriteHint();
        if ("Capture the next frame".DuvoLabel().Click()) CaptureByScreenCaptureUtility();
        if (Icon.Folder.Click("Open the folder above").Nl()) TwFile.Explorer.OpenPath(TwFile.OutsideOfAssetsFolder);
    }
}
