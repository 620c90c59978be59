/*
 * Checks the controls and helpers that feed shaders: progress bars, a loading icon, rounded
 * graphics, typed shader properties, copied materials, double buffers and the service behind the
 * effect clock and tap position. Most tests show a component, let the world run and then read back
 * what reached a colour, a mesh vertex, a material or the global shader values. Expected fractions
 * are exact where the arithmetic allows it.
 */
namespace Utilities.Tests.Effects;

public sealed class ShaderEffectTests : WorldTest
{
    [Fact]
    public void A_segmented_bar_animates_through_its_segments()
    {
        var bar = Show(new ProgressBarMaterialController { Segmented = true, SegmentsCount = 4 });
        bar.SetTargetFillAmount(0.3f, duration: 5);
        // The first target is taken without animation. Segments are 0.25 wide, so 0.3 falls into
        // the second one, whose middle is 0.375.
        Assert.Equal(0.375f, bar.FillAmount);

        bar.SetTargetFillAmount(1, duration: 2);
        World.Run(1);
        // Halfway from 0.375 to 1 is 0.6875; that lies in the third segment, whose middle is
        // 0.625.
        Assert.Equal(0.625f, bar.FillAmount);
        World.Run(1.05);
        Assert.Equal(1, bar.FillAmount);
        // The bar switches itself off once the target is reached, slightly after the two seconds.
        Assert.False(bar.Enabled);
    }

    [Fact]
    public void A_bar_hides_at_zero_and_comes_back()
    {
        var bar = Show(new ProgressBarMaterialController { FillAmount = 0.8f });
        bar.SetTargetFillAmount(0.5f, skipWhenLover: true);
        // With this flag a lower target is applied at once instead of being animated.
        Assert.Equal(0.5f, bar.FillAmount);

        bar.SetTargetFillAmount(0);
        World.Run(1.05);
        Assert.False(bar.Active);

        bar.SetTargetFillAmount(0.25f, duration: 0);
        // The hidden bar needs a frame to be visible again, even with a duration of zero.
        World.Step();
        Assert.Equal(0.25f, bar.FillAmount);
        Assert.True(bar.Active);
    }

    [Fact]
    public void The_loading_spot_fades_behind_itself()
    {
        var dots = Enumerable.Range(0, 8).Select(_ => Show(new Image())).ToList();
        var rotator = Show(new LoadingIconRotator { LoadingCircles = dots, RotationSpeed = 0 });
        World.Run(1);
        // Without rotation dot 0 is the bright one, and the others have the square of index / 8:
        // 1/64, 1/4 and 49/64.
        Assert.Equal([1, 0.015625f, 0.25f, 0.765625f], new[] { 0, 1, 4, 7 }.Select(index => dots[index].Color.R));

        rotator.FadeAway();
        World.Run(0.15);
        Assert.All(dots, dot => Assert.Equal(0, dot.Alpha));
    }

    [Fact]
    public void Every_quarter_of_a_rounded_graphic_carries_its_own_corner()
    {
        var shape = Show(new RoundedGraphic(radius: 20) { Place = Place.Centre(200, 100) });
        // The second number is 1 - radius / half the shorter side: 1 - 20 / 50 = 0.6. A radius of
        // 50 therefore gives 0 below.
        Assert.All(shape.Mesh.Vertices.ToArray(), vertex => Assert.Equal(new Vector4(0.5f, 0.6f, 0, 0), vertex.Uv1));

        // Corners must be unlinked first, otherwise the new radius would not be limited to one of
        // them.
        shape.LinkedCorners = false;
        shape[RoundedGraphic.Corner.Up_Right] = 50;
        Assert.Equal([2, 8, 9, 14],
            shape.Mesh.Vertices.ToArray().Index().Where(vertex => vertex.Item.Uv1.Y == 0).Select(vertex => vertex.Index));

        shape.GameObject.CanvasPosition = Screen.CanvasSize / 4;
        World.Step();
        // The position is stored as a fraction of the canvas, and a step is needed before the mesh
        // shows it.
        Assert.Equal(new Vector4(0.25f, 0.25f, 0, 0), shape.Mesh.Vertices[0].Uv2);

        shape.PositionData = RoundedGraphic.PositionDataType.FadeOutPosition;
        (shape.FadeFromX, shape.FadeToY) = (0.2f, 0.5f);
        World.Step();
        // The start of the fade goes to Uv2 and its end to Uv3; the values not set here are 0 and
        // 1.
        Assert.Equal((new Vector4(0.2f, 0, 0, 0), new Vector4(1, 0.5f, 0, 0)), (shape.Mesh.Vertices[0].Uv2, shape.Mesh.Vertices[0].Uv3));
    }

    [Fact]
    public void Modules_survive_their_stored_form()
    {
        var original = new RoundedGraphic
        {
            Modules = { new RoundedButtonNativeSizeForOverlayOffset(), new RoundedButtonStretchedUniformOffset { Size = 7 } },
        };
        var copy = new RoundedGraphic { ConfigStd = original.ConfigStd };
        // The concrete type, its place in the list and its setting have to come through the stored
        // form.
        Assert.Equal(7, Assert.IsType<RoundedButtonStretchedUniformOffset>(copy.Modules[1]).Size);
    }

    [Fact]
    public void Properties_set_their_keywords_and_fit_textures_to_the_screen()
    {
        var glow = new ShaderProperty.FloatFeature("_Glow", "GLOW") { GlobalValue = 0.5f };
        Assert.True(Shader.Globals.IsKeywordEnabled("GLOW"));
        glow.GlobalValue = 0;
        // Both keywords are set in turn, but an enum allows one, so the later HIGH replaces LOW.
        _ = new ShaderProperty.KeywordEnum("Quality", "LOW", "HIGH") { ["LOW"] = true, ["HIGH"] = true };
        Assert.Equal(["HIGH"], new[] { "GLOW", "LOW", "HIGH" }.Where(Shader.Globals.IsKeywordEnabled));

        new ShaderProperty.TextureValue("_Sky", setScreenFillAspect: true).SetGlobal(new Texture(512, 256));
        // The screen's ratio 0.5625 divided by the texture's ratio 2 gives 0.28125. The last two
        // numbers are the size of a texel.
        Assert.Equal(new Vector4(0.28125f, 1, 1 / 512f, 1 / 256f), Shader.Globals.GetVector("_Sky_ScreenFillAspect"));

        // 300 is not a power of two; the buffer takes 256 and logs the one error that this test
        // allows.
        Assert.Equal(256, new OnDemandRenderTexture.DoubleBuffer("Odd", 300).Target.Width);
        Assert.Single(Errors);
    }

    [Fact]
    public void Graphics_with_a_copied_material_change_without_the_others()
    {
        var thickness = new ShaderProperty.FloatValue("_Thickness");
        var shared = new Material("Effects/Ring").Set(thickness, 0.5f);
        var rings = Enumerable.Range(0, 3).Select(_ => new Image { Material = shared }).ToArray();
        // The first two rings get one common copy, so setting it changes both and leaves the
        // shared material at 0.5.
        new MaterialInstancer.ForUiGraphics(rings[..2]).MaterialInstance!.Set(thickness, 1);
        // This value goes into the ring's own property block; its material still reads 1.
        thickness.SetOn(rings[1], 0.25f);
        Assert.Equal([1, 1, 0.5f], rings.Select(ring => ring.Material!.Get(thickness)));
        Assert.Equal([null, 0.25f, null], rings.Select(ring => ring.PropertyBlock?.Get(thickness)));

        var strip = new ShaderProperty.TextureValue("_MainTex");
        strip.SetTiling(shared, new Vector2(4, 1));
        strip.SetOffset(shared, new Vector2(0.5f, 0));
        // Tiling and offset belong to the same texture property, and setting one must keep the
        // other.
        Assert.Equal((new Vector2(0.5f, 0), new Vector2(4, 1)), (strip.GetOffset(shared), strip.GetTiling(shared)));
    }

    [Fact]
    public void Materials_are_found_by_the_tags_of_their_shaders()
    {
        var ring = new Material("Effects/Ring");
        var tagged = new Material("Tarnwick/UI/Procedural/Gradient");
        foreach (var material in new[] { ring, tagged, tagged, null }) Show(new Image { Material = material });
        // The material used twice is returned once, and the graphic without a material is passed
        // over.
        Assert.Equal([tagged], new ShaderTag("SpriteRole").GetTaggedMaterialsFromAssets());
    }

    [Fact]
    public void An_unknown_shader_and_an_array_of_another_length_are_reported_once()
    {
        var unknown = new ShaderProperty.ShaderName("Unknown");
        var path = new ShaderProperty.VectorArrayValue("_Path");
        foreach (var length in new[] { 2, 3, 4 })
        {
            Assert.Null(unknown.Shader);
            path.GlobalValue = new Vector4[length];
            Assert.Equal(length, path.GlobalValue.Length);
        }

        // The array is measured against its first length, 2. Length 3 is reported and length 4 is
        // not, though both values are stored.
        Assert.Equal(
            ["Failed to find Unknown", "Trying to SetGlobalVectorArray of size 3 while previous length was 2. Unsupported."], Errors);
    }

    [Fact]
    public void A_filter_takes_the_callers_texture_in_exchange_for_the_spare_one()
    {
        var buffer = new OnDemandRenderTexture.DoubleBuffer("Filter", 64);
        var (result, spare) = (buffer.Target, buffer.Previous);
        var own = new RenderTexture(64, 64);
        var texture = own;
        // The target stays the same object. The caller's texture becomes Previous, and the
        // variable receives the former spare, so the caller must go on with the variable and not
        // with its old reference. The second call exchanges them back.
        buffer.ReuseAndSwapPrevious(ref texture, Shader.Get("Effects/Blur"));
        Assert.Equal((result, own, spare), (buffer.Target, buffer.Previous, texture));
        buffer.BlitTargetWithPreviousAndSwap(ref texture, Shader.Get("Effects/Blur"));
        Assert.Equal((result, spare, own), (buffer.Target, buffer.Previous, texture));
    }

    [Fact]
    public void The_effect_clock_starts_over_only_when_it_is_high()
    {
        var service = Show(new SpecialEffectShadersService());
        // The clock runs at a tenth of real time. At 14 a view change leaves it alone; 20 seconds
        // later it would be 16 and is set back to 0. Both cases run in order in the same world.
        Assert.Equal([14, 0], new[] { 140, 20 }.Select(seconds =>
        {
            World.Run(seconds);
            service.OnViewChange();
            World.Step();
            return MathF.Round(Shader.Globals.GetFloat("_Effect_Time"));
        }));
    }

    [Fact]
    public void The_strength_of_a_tap_rises_and_falls_at_its_position()
    {
        Show(new SpecialEffectShadersService());
        World.TapAt(Screen.CanvasSize / 4);
        World.RunUntil(() => Shader.Globals.GetVector("_twBw_MousePosition").Z > 0.99f, 1);
        World.Run(2);
        // Z, the strength, has dropped to zero while the position stays; W is the ratio of the
        // screen, 9 / 16.
        Assert.Equal(new Vector4(0.25f, 0.25f, 0, 0.5625f), Shader.Globals.GetVector("_twBw_MousePosition"));
    }
}
