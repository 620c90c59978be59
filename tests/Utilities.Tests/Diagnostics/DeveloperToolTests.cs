/*
 * Checks a screenshot taker, a range whose narrower window follows its value, the limit on the
 * length of a frame and the display of memory sizes. The screenshot tests write to a temporary
 * folder, which they delete as their last step, and compare the files found there with the taker's
 * Outcome. The other tests use plain values, apart from one that steps the world.
 */
namespace Utilities.Tests.Diagnostics;

public sealed class DeveloperToolTests : WorldTest
{
    [Theory]
    [InlineData(0, "0 x 0 pixels")]
    [InlineData(-1, "-540 x -960 pixels")]
    [InlineData(18, "9720 x 17280 pixels")]
    [InlineData(1, "The screenshot was not saved")]
    public void A_screenshot_that_cannot_be_taken_gives_one_error_and_no_file(int scale, string error)
    {
        var folder = Directory.CreateTempSubdirectory();
        // A file that already has the folder's name makes saving fail even at scale 1, where the
        // size itself is accepted. The sizes in the other cases are 540 x 960 times the scale, so
        // 18 gives 9720 x 17280.
        var blocked = Path.Combine(folder.FullName, "a file where the folder should be");
        File.WriteAllText(blocked, "");
        var taker = new ScreenShootTaker { FolderName = blocked, UpScale = scale, CameraToTakeScreenShotFrom = World.Canvas };
        Assert.False(taker.RenderToCameraAndSave());
        Assert.Contains(error, Assert.Single(Errors));
        Assert.Equal(Errors, [taker.Outcome]);
        Assert.Equal([blocked], Directory.GetFileSystemEntries(folder.FullName));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void The_whole_canvas_is_saved_in_the_next_frame_or_after_one()
    {
        var folder = Directory.CreateTempSubdirectory();
        var taker = new ScreenShootTaker { FolderName = folder.FullName, ScreenShotName = "next" };
        taker.CaptureByScreenCaptureUtility();
        // The capture is only requested so far; the file appears during the next step.
        Assert.Empty(folder.GetFiles());
        World.Step();
        Assert.Equal($"Saved as {Path.Combine(folder.FullName, "next.png")}", taker.Outcome);
        Assert.Equal("next.png", Assert.Single(folder.GetFiles()).Name);
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_range_follows_its_value()
    {
        var range = new DynamicRangeFloat(0, 10, 5) { Value = 12 };
        // A value of 12 raises the maximum from 10 to 12 and pushes the window to 7..12, which is
        // 5 wide.
        Assert.Equal((12, 7, 12), (range.Max, range.DynamicMin, range.DynamicMax));
        range.Value = 3;
        range.UpdateRange(0.4f);
        // The window is now 2 wide, 0.4 of the former 5, with the value 3 in its middle.
        Assert.Equal((2, 4), (range.DynamicMin, range.DynamicMax));

        var text = new DynamicRangeFloat(0, 1, 0).Encode().CfgData;
        // An entry is a key, the length of its text and the text. Min and Value are zero and are
        // left out.
        Assert.Equal("x|1|1|", text.ToString());
        text.DecodeOverride(ref range);
        // Value was 3 before, so an entry that is left out is read as zero and does not keep the
        // old figure.
        Assert.Equal((0, 0, 1), (range.Min, range.Value, range.Max));
        new CfgData("m|2|-2|v|1|1|x|1|4|").DecodeOverride(ref range);
        Assert.Equal((-2, 1, 4, -2, 4), (range.Min, range.Value, range.Max, range.DynamicMin, range.DynamicMax));
    }

    [Fact]
    public void The_longest_step_can_be_changed()
    {
        Time.LongestStep = 0.5f;
        // A frame of 0.4 s stays below the new limit of 0.5 s and must arrive uncut.
        World.Step(0.4);
        Assert.Equal(0.4, Time.DeltaTime, 0.001);
    }

    /// <summary>
    /// One byte less than 1024 * 1024 still shows 0, so the figure is cut and not rounded. Both
    /// numbers fit into a uint, which lets one case serve both overloads.
    /// </summary>
    [Theory]
    [InlineData(1_048_575, "0 Mb")]
    [InlineData(1_048_576, "1 Mb")]
    public void Memory_is_shown_in_whole_megabytes(long bytes, string text) =>
        Assert.Equal((text, text), (TwUtils.ToMegabytes(bytes), TwUtils.ToMegabytes((uint)bytes)));
}
