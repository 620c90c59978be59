/*
 * Checks animated values that share one LerpData, and the speed helpers that move a number,
 * vector, colour or volume directly. Linked values go through Pass, which steps the world by 0.1
 * s, collects a portion from each value in _data and then moves them all by the common result. The
 * helper tests step the world once and call the helpers themselves. Expected numbers follow from
 * that step: the distance covered is speed times 0.1.
 */
using static Tarnwick.Lerp.LinkedLerp;

namespace Utilities.Tests.ValueAnimation;

public sealed class ValueAnimationTests : WorldTest
{
    private readonly LerpData _data = new(unscaledTime: true);

    [Theory]
    [InlineData(LerpSpeedMode.SpeedThreshold, 2.5f)]
    [InlineData(LerpSpeedMode.Unlimited, 2.5f)]
    [InlineData(LerpSpeedMode.UnlinkedSpeed, 10)]
    [InlineData(LerpSpeedMode.LerpDisabled, 0)]
    public void The_slowest_value_sets_the_pace(LerpSpeedMode modeOfNear, float nearAfterAPass)
    {
        // In 0.1 s far covers 10 of its 40, a quarter, so a linked near also gets a quarter of its
        // 10, which is 2.5. Unlinked, near goes by its own speed and arrives at 10; disabled, it
        // stays at 0.
        var near = new FloatValue("near", 0, 100) { TargetValue = 10, LerpMode = modeOfNear };
        var far = new FloatValue("far", 40, 100) { TargetValue = 0 };
        Pass(near, far);
        Assert.Equal(nearAfterAPass, near.CurrentValue);
        Assert.Equal(30, far.CurrentValue);
        Assert.Equal("far", _data.NameForInspector);
        Assert.False(_data.Done);
    }

    [Fact]
    public void Values_of_all_kinds_arrive_in_the_same_frame_and_then_rest()
    {
        var box = Show(new Image { Place = Place.Square(100) });
        // The size has 400 to go at 1000 a second, so it needs four passes. The turn, 90 at 900,
        // could arrive in one but is held to the same pace. The orphan has no transform and must
        // not hold up the rest.
        var size = new RectTransformSizeDelta(box, 1000) { TargetValue = new Vector2(100, 500) };
        var turn = new TransformLocalRotation(box, 900) { TargetValue = TwMath.RotationAroundZ(90) };
        var tint = new GraphicColor(box) { TargetValue = Color.Black, SpeedLimit = 100 };
        var orphan = new TransformLocalScale(null, 0);
        for (var pass = 1; pass <= 4; pass++)
        {
            Pass(size, turn, tint, orphan);
            Assert.Equal(pass == 4, _data.Done);
        }

        Assert.Equal(new Vector2(100, 500), box.GameObject.Size);
        Assert.Equal(Color.Black, box.Color);
        Assert.Equal(90, box.GameObject.Rotation, 0.01);
        var changes = _data.StartChangeTrack();
        Pass(size, turn, tint);
        Assert.False(changes.Changed);
    }

    [Fact]
    public void A_group_that_fades_out_lets_the_pointer_through()
    {
        var group = Show(new Group());
        var alpha = new CanvasGroupAlpha(group, 1, disableInteractivityOnFade: true);
        Pass(alpha);
        Assert.False(group.BlocksPointer);
        // SkipLerp applies the target without a pass and has to give back the interactivity as
        // well.
        alpha.TargetValue = 1;
        alpha.SkipLerp();
        Assert.Equal(1, group.Alpha);
        Assert.True(group.Interactable);
    }

    [Fact]
    public void A_graphic_fades_in_from_nothing_only_when_it_is_the_first()
    {
        var alpha = new GraphicAlpha { Graphic = new Image(), TargetValue = 1 };
        Assert.Equal(0, alpha.Graphic.Alpha);
        Pass(alpha);
        alpha.Graphic = new Image();
        Assert.Equal(1, alpha.Graphic.Alpha);

        // Decoded settings count as a first appearance too, even though the graphic was there
        // before them.
        var stored = new GraphicAlpha(new Image());
        stored.Decode(alpha.Encode().CfgData);
        Assert.Equal(0, stored.Graphic!.Alpha);
    }

    [Fact]
    public void The_arriving_step_counts_as_moving_for_numbers_but_not_for_graphics()
    {
        World.Step(0.1);
        var value = 0f;
        var image = new Image { Alpha = 0 };
        // A call covers 6 * 0.1 = 0.6, so the number goes 0, 0.6, 1 and only the third call, with
        // nothing left to do, returns false.
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(_ => LerpUtils.IsLerpingBySpeed(ref value, 1, 6, true)));
        Assert.Equal([true, false], Enumerable.Range(0, 2).Select(_ => image.IsLerpingAlphaBySpeed(1, 6)));
        // Both quaternions stand for the same rotation, so no angle is left and the target comes
        // back with its own sign.
        Assert.Equal(-Quaternion.Identity, LerpUtils.LerpBySpeed(Quaternion.Identity, -Quaternion.Identity, 1, true));
    }

    [Fact]
    public void Everything_that_has_a_distance_moves_at_its_speed()
    {
        World.Step(0.1);
        var number = 0d;
        Assert.True(LerpUtils.IsLerpingBySpeed(ref number, 10, 30));
        Assert.Equal(30 * Time.DeltaTime, number, 0.001);
        Assert.Equal(new Vector2(1.5f, 2), LerpUtils.LerpBySpeed(Vector2.Zero, new Vector2(3, 4), 25, true));
        Assert.Equal(new Vector4(0, 0, 2, 0), LerpUtils.LerpBySpeed(Vector4.Zero, new Vector4(0, 0, 8, 0), 20, true));

        // By way of (0, 5, 0).
        var speed = 10 * (Vector2.Distance(Vector2.UnitX, new Vector2(0, 5)) + 2);
        // In 0.1 s this speed covers the way to (0, 5, 0), about 5.1, and 2 more along the axis: 5
        // + 2 = 7.
        Assert.Equal(7, LerpUtils.LerpBySpeed_DirectionFirst(Vector3.UnitX, new Vector3(0, 9, 0), speed, true).Y, 0.001);

        var image = new Image { Color = new Color(0, 0, 0, 0.5f) };
        // 15 * 0.1 = 1.5 is half of the difference of 3 summed over the three channels.
        Assert.True(image.IsLerpingRgbBySpeed(Color.White, 15));
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f, 0.5f), image.Color);
        Assert.Equal(0.5, LerpUtils.LerpRgba(Color.Clear, Color.Black, 5, out _, true).A, 0.001);

        var source = new AudioSource { Volume = 1 };
        Assert.True(source.IsLerpingBySpeed_Volume(0, 5));
        Assert.Equal(0.5, source.Volume, 0.001);
    }

    [Fact]
    public void Settings_are_stored_as_tagged_text()
    {
        // An entry is tag|length|data| and can nest: the outer b holds 20 characters, the inner b
        // 14 of them, namely lm and sp.
        const string Text = "b|20|b|14|lm|1|0|sp|1|8|||trgf|1|3|rng|1|n|";
        var value = new FloatValue();
        value.Decode(new CfgData(Text));
        Assert.Equal(8, value.SpeedLimit);
        Assert.Equal(3, value.TargetValue);
        Assert.Equal(1, value.CurrentValue);
        Assert.Equal(Text, value.Encode().ToString());

        var copy = new Vector2Value();
        ICfgExtensions.TryCopyIcfg(new Vector2Value { CurrentValue = Vector2.One }, copy);
        Assert.Equal(Vector2.Zero, copy.CurrentValue);
        Assert.Equal(Vector2.One, copy.TargetValue);
    }

    /// <summary>
    /// Portion must have run for all values before the first Lerp, or an early value would move
    /// without regard to a slower one after it. Reset drops the pace of the previous pass.
    /// </summary>
    private void Pass(params BaseLerp[] values)
    {
        World.Step(0.1);
        _data.Reset();
        values.Portion(_data);
        values.Lerp(_data);
    }
}
