/*
 * Creates the noise texture and publishes it together with the keyword that tells shaders to use
 * it. Setting EnableNoise publishes at once, while a new texture needs a call to
 * UpdateShaderGlobal.
 */
namespace Tarnwick.SpecialEffects;

/// <summary>A small repeating noise texture, because reading noise is cheaper for a shader than calculating it.</summary>
public sealed partial class NoiseTextureManager : INeedAttention
{
    private const int Side = 32;

    private readonly ShaderProperty.Feature _keyword = new("USE_NOISE_TEXTURE");
    private readonly ShaderProperty.TextureValue _noiseGlobal = new("_Global_Noise_Lookup");

    public Texture? PrerenderedNoiseTexture { get; set; } = CreateNoise();

    /// <summary>
    /// The initial true goes straight to the backing field without running the setter, so the first
    /// publication depends on SpecialEffectShadersService.AfterEnable.
    /// </summary>
    public bool EnableNoise
    {
        get;
        set
        {
            field = value;
            UpdateShaderGlobal();
        }
    } = true;

    public string? NeedAttention() => PrerenderedNoiseTexture is null ? "No Texture" : null;

    public void UpdateShaderGlobal()
    {
        // The keyword stays off without a texture, so shaders are not told to read a missing one.
        _keyword.Enabled = EnableNoise && PrerenderedNoiseTexture is not null;
        _noiseGlobal.GlobalValue = PrerenderedNoiseTexture;
    }

    private static Texture CreateNoise()
    {
        // Four bytes for each pixel: 32 * 32 * 4 = 4096.
        var pixels = new byte[Side * Side * 4];
#pragma warning disable RS0030 // A fixed seed gives the same texture in every run, without using up numbers of Rng.
        new Random(Side).NextBytes(pixels);
#pragma warning restore RS0030
        var noise = new Texture(Side, Side) { Name = "Noise", Repeats = true };
        noise.Write(0, 0, Side, Side, pixels);
        return noise;
    }
}
