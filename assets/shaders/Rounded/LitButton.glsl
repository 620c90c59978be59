// Name: Tarnwick/UI/Procedural/Lit Button
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: A box whose rim is lit from above.
#include "Rounded/rounded.inc"

vec4 shade()
{
    float slope = (depthIn(0.0, vec2(0.0, -0.05)) - depthIn(0.0, vec2(0.0, 0.05))) * -10.0;
    float light = 0.3 * slope * (1.0 - smoothstep(0.0, 0.3, depth())) + 0.15 * (uv.y - 0.5);
    return vec4(clamp(color.rgb + light * color.a, 0.0, color.a), color.a) * cover(depth());
}
