/*
 * Draws a preview of the noise texture, and a list row that includes the warning from
 * NeedAttention.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.SpecialEffects;

public sealed partial class NoiseTextureManager : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        "Noise Tex".DuvoLabel().Nl();
        PrerenderedNoiseTexture.Draw(100).Nl();
        // Needed after the texture is replaced, because its property does not publish the new one
        // itself.
        if (Icon.Refresh.Click("Update").Nl()) UpdateShaderGlobal();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        var isEnabled = EnableNoise;
        var name = $"Noise Texture {NeedAttention()}";
        if (SpecialEffectShadersService.InspectRow(name, ref isEnabled, ref edited, index)) EnableNoise = isEnabled;
    }
}
