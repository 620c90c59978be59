// Name: Tarnwick/UI/Procedural/Button With Shadow
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: A smaller box above its own shadow.
#include "Rounded/rounded.inc"

vec4 shade()
{
    float face = cover(depthIn(0.2, vec2(0.0, 0.08)));
    float shadow = 0.5 * smoothstep(0.0, 0.3, depth());
    return mix(vec4(0.0, 0.0, 0.0, shadow * color.a), color, face);
}
