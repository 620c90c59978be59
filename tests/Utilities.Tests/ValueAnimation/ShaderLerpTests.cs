/*
 * Checks values that move towards a target in shader properties, and a transition that blends one
 * texture into the next. Pass plays the frame loop: it advances the time by 0.1 s, resets the
 * shared LerpData, lets the values work out their portion and then moves them. With a speed limit
 * of 1, a fade advances by 0.1 per pass and needs ten for a full blend. Fade sums up its state as
 * "current > next mix", which the tests compare.
 */
using static Tarnwick.Lerp.LinkedLerp;

namespace Utilities.Tests.ValueAnimation;

public sealed class ShaderLerpTests : WorldTest
{
    private static readonly Texture A = new(2, 2) { Name = "A" }, B = new(2, 2) { Name = "B" }, C = new(2, 2) { Name = "C" };

    private readonly LerpData _data = new(unscaledTime: true);
    private readonly Fade _fade = new() { SpeedLimit = 1 };

    /// <summary>
    /// Where a value is written depends on what it was given. A graphic gets a material of its own,
    /// so the other image with the same shared material stays at 0; a given material is changed
    /// directly; without either, the value is global. The glow has no target set and goes to clear,
    /// which also switches its keyword off.
    /// </summary>
    [Fact]
    public void A_value_moves_in_its_graphics_own_material_in_a_given_one_or_globally()
    {
        var shared = new Material(Shader.Plain);
        Image tinted = new() { Material = shared }, other = new() { Material = shared };
        var amount = new ShaderFloat("_Amount", 0, 10, tinted) { TargetValue = 1 };
        var glow = new ShaderColor("_Glow", Color.White, "GLOWS", 10, shared);
        var drift = new ShaderVector4("_Drift", Vector4.Zero, 10) { TargetValue = Vector4.One };
        Pass(10, amount, glow, drift);

        Assert.Equal((1, 0), (tinted.Material.GetFloat("_Amount"), other.Material.GetFloat("_Amount")));
        Assert.Equal(Color.Clear, shared.GetColor("_Glow"));
        Assert.False(shared.IsKeywordEnabled("GLOWS"));
        Assert.Equal(Vector4.One, Shader.Globals.GetVector("_Drift"));

        // At rest nothing is written, until the value is changed from outside.
        Shader.Globals.SetVector("_Drift", Vector4.Zero);
        Pass(1, drift);
        Assert.Equal(Vector4.Zero, Shader.Globals.GetVector("_Drift"));
        // Assigning CurrentValue causes a new write even though the value is the one it already
        // had.
        drift.CurrentValue = Vector4.One;
        Pass(1, drift);
        Assert.Equal(Vector4.One, Shader.Globals.GetVector("_Drift"));
    }

    [Fact]
    public void Settings_and_target_are_stored_as_tagged_text()
    {
        const string Text = "b|25|b|20|b|14|lm|1|0|sp|1|8|||f|1|3|";
        var value = new ShaderFloat("_Amount", 0);
        // The lengths count from the inside out: "lm|1|0|" and "sp|1|8|" make 14 characters, and
        // with "b|14|" and the closing bar 20. The speed limit and the target are restored, while
        // the current value is not part of the text and stays 0.
        value.Decode(new CfgData("b|20|b|14|lm|1|0|sp|1|8|||f|1|3|"));
        Assert.Equal((8, 3, 0), (value.SpeedLimit, value.TargetValue, value.CurrentValue));
        Assert.Equal(Text[5..], value.Encode().ToString());
    }

    /// <summary>
    /// The blend to B stands at 0.8 when C is requested, and it goes on unchanged. Of the next four
    /// passes, two finish it and two start the blend to C, hence 0.2.
    /// </summary>
    [Fact]
    public void A_texture_that_is_requested_during_a_blend_waits_for_its_end()
    {
        _fade.TargetTexture = A;
        Assert.Equal("nothing > A 0", _fade.Shown);
        Pass(15, _fade);
        Assert.Equal("A > A 0", _fade.Shown);

        _fade.TargetTexture = B;
        Pass(8, _fade);
        _fade.TargetTexture = C;
        Assert.Equal("A > B 0.8", _fade.Shown);
        Pass(4, _fade);
        Assert.Equal("B > C 0.2", _fade.Shown);
    }

    /// <summary>
    /// After three passes the mix is 0.3 of B. Going back to A swaps the two textures and shows 0.7
    /// of A, which looks the same, so there is no jump. Without any progress there is nothing to
    /// swap. In both cases the waiting C is dropped.
    /// </summary>
    [Theory]
    [InlineData(3, "B > A 0.7")]
    [InlineData(0, "A > B 0")]
    public void Going_back_keeps_the_mix_and_ends_at_the_requested_texture(int passes, string shown)
    {
        _fade.TargetTexture = A;
        Pass(15, _fade);
        _fade.TargetTexture = B;
        Pass(passes, _fade);
        _fade.TargetTexture = C;
        _fade.TargetTexture = A;
        Assert.Equal(shown, _fade.Shown);
        Pass(20, _fade);
        Assert.StartsWith("A > ", _fade.Shown);
        Assert.EndsWith(" 0", _fade.Shown);
    }

    [Fact]
    public void Asking_again_for_the_texture_on_its_way_drops_the_one_that_waits()
    {
        _fade.TargetTexture = A;
        _fade.TargetTexture = B;
        _fade.TargetTexture = A;
        // Thirty passes are enough for two or more blends, so B would show up if it were still
        // waiting.
        Pass(30, _fade);
        Assert.Equal("A > A 0", _fade.Shown);

        // A clear takes effect at once, without a blend.
        _fade.Decode(new CfgData("clear|0||"));
        Assert.Equal("nothing > nothing 0", _fade.Shown);
    }

    /// <summary>
    /// The part applies to the incoming texture before the first pass, while the current slot still
    /// covers the full area. When the blend ends, the part has to move over together with its
    /// texture.
    /// </summary>
    [Fact]
    public void A_part_of_a_texture_is_shown_from_the_start()
    {
        var part = new Rect(0.5f, 0, 0.5f, 1);
        _fade.SetTarget(A, part);
        Assert.Equal((part, new Rect(0, 0, 1, 1)), (_fade.Tiling("_Next_MainTex"), _fade.Tiling("_MainTex_Current")));
        Pass(15, _fade);
        Assert.Equal(part, _fade.Tiling("_MainTex_Current"));
    }

    /// <summary>
    /// The order matters: LerpData is shared, so it is reset first, and all values add their
    /// portion before any of them moves.
    /// </summary>
    private void Pass(int passes, params BaseLerp[] values)
    {
        for (; passes > 0; passes--)
        {
            World.Step(0.1);
            _data.Reset();
            values.Portion(_data);
            values.Lerp(_data);
        }
    }

    private sealed class Fade : BaseMaterialAtlasedTextureTransition
    {
        /// <summary>
        /// Rounds the mix to three decimals, since repeated steps of 0.1 do not add up exactly in
        /// floating point.
        /// </summary>
        public string Shown =>
            $"{Current?.Name ?? "nothing"} > {Next?.Name ?? "nothing"} {MathF.Round(Material.GetFloat("_Transition"), 3)}";

        protected override Material Material { get; } = new(Shader.Plain);

        public Rect Tiling(string texture) => Material.GetTiling(texture);
    }
}
