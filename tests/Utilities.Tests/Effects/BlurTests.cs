/*
 * Checks the screen blur, the cover that hides a change of view, and delayed tab switches. A
 * request to the blur controller leads to a capture, then its callbacks, then numbered blur
 * passes, which PassesUntilIdle collects frame by frame from a global shader value. The cover
 * turns opaque, makes the change and fades out again. The constructor shows a controller and a
 * cover, which the tests share through the two fields.
 */
using System.Collections;
using static Tarnwick.SpecialEffects.ScreenBlurController;

namespace Utilities.Tests.Effects;

public sealed class BlurTests : WorldTest
{
    private readonly ScreenBlurController _blur;
    private readonly BlurTransitionSingleton _cover;

    public BlurTests()
    {
        _blur = Show(new ScreenBlurController());
        _cover = Show(new BlurTransitionSingleton());
    }

    private static string? Background => Shader.Globals.GetTexture(BackgroundTexture)?.Name;

    [Fact]
    public void Requests_share_a_capture_and_ten_passes_follow_its_callbacks()
    {
        var calls = new List<int>();
        // The exception of this callback must not stop the second callback or the blur.
        _blur.RequestUpdate(() => throw new IOException());
        _blur.RequestUpdate(() => calls.Add(Time.FrameCount), ProcessCommand.Nothing);
        // Two requests give one series of ten passes, so they were merged. The second one's
        // Nothing does not cancel the blur wanted by the first.
        Assert.Equal(Enumerable.Range(1, 10), PassesUntilIdle());
        Assert.Equal([2], calls);
        Assert.StartsWith("Blur Effect", Background);
    }

    [Fact]
    public void A_background_is_kept_when_later_pictures_are_taken_and_is_blurred_only_once()
    {
        _blur.RequestUpdate();
        PassesUntilIdle();

        _blur.RequestUpdate(updateBackground: false);
        // The switch to the kept background happens within the request, before a frame has run.
        Assert.Equal("Background Read", Background);
        // The second, shorter series is the background's own blur. The next request gives ten
        // passes again, which shows that this work is not repeated.
        Assert.Equal([.. Enumerable.Range(1, 10), .. Enumerable.Range(1, 9)], PassesUntilIdle());

        _blur.RequestUpdate(updateBackground: false);
        Assert.Equal(10, PassesUntilIdle().Count);
        Assert.Equal("Background Read", Background);
    }

    [Fact]
    public void Buffers_follow_the_size_of_the_screen()
    {
        _blur.RequestUpdate();
        PassesUntilIdle();
        // Taken before the resize, to prove that the old buffer is released and not merely
        // replaced.
        var old = Shader.Globals.GetTexture(ScreenReadTexture)!;

        Screen.Resize(new Vector2(1080, 1920));
        _blur.RequestUpdate();
        PassesUntilIdle();
        Assert.True(old.IsDisposed);
        Assert.Equal(1080, Shader.Globals.GetTexture(ScreenReadTexture)!.Width);
    }

    [Fact]
    public void The_cover_blocks_until_it_is_revealed_and_then_fades_in_a_sixth_of_a_second()
    {
        var button = Show(new HitArea());
        // The button was shown after the cover and would lie above it; at the back, it can be
        // reached only if the cover lets the pointer through.
        button.GameObject.SendToBack();
        var alphaAtChange = 0f;
        var handle = _cover.SetObscure(() => alphaAtChange = _cover.BlurImage.Alpha);
        World.Run(1);
        // The callback saw full opacity, so nobody sees the change happen.
        Assert.Equal(1, alphaAtChange);
        Assert.False(World.CanReach(button));

        handle.Dispose();
        // Input is free as soon as the handle is disposed, while the cover is still fading.
        Assert.True(World.CanReach(button));
        World.Run(6 * World.FrameSeconds);
        Assert.Equal(0.5, _cover.BlurImage.Alpha, 0.01);
        World.Run(6 * World.FrameSeconds);
        Assert.Equal(0, _cover.BlurImage.Alpha);
        Assert.False(_cover.Enabled);
    }

    [Fact]
    public void Routines_go_on_once_the_screen_is_covered()
    {
        var covers = new List<(float Alpha, bool IsBlocked)>();
        _blur.StartRoutine(Change());
        World.Run(1);
        // The second wait also ends at alpha 1 but without blocking: the routine resumes when the
        // fade begins, not when it is over.
        Assert.Equal([(1, true), (1, false)], covers);

        IEnumerator Change()
        {
            yield return _cover.SetObscureIEnumerator();
            covers.Add((_cover.BlurImage.Alpha, _cover.BlurImage.CatchesPointer));
            yield return _cover.TransitionIEnumerator();
            covers.Add((_cover.BlurImage.Alpha, _cover.BlurImage.CatchesPointer));
        }
    }

    [Theory]
    [InlineData("destroyed before")]
    [InlineData("switched off before")]
    [InlineData("switched off meanwhile")]
    public void A_transition_makes_its_change_without_a_running_blur_controller(string when)
    {
        if (when == "destroyed before") _blur.GameObject.Destroy();
        _blur.Active = when != "switched off before";
        // Destruction takes effect in a frame, so the step is needed before the transition starts.
        World.Step();

        var calls = 0;
        _cover.Transition(() => calls++);
        if (when == "switched off meanwhile") _blur.Active = false;
        // The change never runs inside the call itself. It comes one frame later, and the check
        // after a further second guards against a second run.
        Assert.Equal(0, calls);
        World.Step();
        Assert.Equal(1, calls);
        World.Run(1);
        Assert.Equal(1, calls);
        Assert.Equal(0, _cover.BlurImage.Alpha);
        Assert.False(_cover.BlurImage.CatchesPointer);
    }

    [Fact]
    public void Of_quick_tab_switches_only_the_last_is_applied()
    {
        var tabs = new TabSwitchEffect();
        var applied = new List<DayOfWeek>();
        foreach (var day in new[] { DayOfWeek.Sunday, DayOfWeek.Monday, DayOfWeek.Tuesday, DayOfWeek.Friday })
            tabs.SetTabAsync(day, applied.Add);
        // The first switch is applied at once. Monday and Tuesday are overtaken by Friday while
        // they wait, and asking for Friday again later changes nothing.
        Assert.Equal([DayOfWeek.Sunday], applied);

        World.Run(1);
        tabs.SetTabAsync(DayOfWeek.Friday, applied.Add);
        World.Run(1);
        Assert.Equal([DayOfWeek.Sunday, DayOfWeek.Friday], applied);
    }

    /// <summary>
    /// Steps the world until the controller is off and returns the pass numbers seen, or an empty
    /// list if it is already off. The limit of 100 frames keeps a blur that never finishes from
    /// hanging the test.
    /// </summary>
    private List<int> PassesUntilIdle()
    {
        var passes = new List<int>();
        for (var frame = 0; frame < 100 && _blur.Step != BlurStep.Off; frame++)
        {
            // Cleared before each frame, so that a number left from an earlier pass is not counted
            // again.
            Shader.Globals.SetFloat(IterationValue, 0);
            World.Step();
            if (Shader.Globals.GetFloat(IterationValue) is > 0 and var iteration) passes.Add((int)iteration);
        }

        return passes;
    }
}
