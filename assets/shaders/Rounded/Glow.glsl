// Name: Tarnwick/UI/Procedural/Glow
// Tag PixelPerfectUI: FadePosition
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: Light that dies away outside the fade-out rectangle.
#include "Rounded/rounded.inc"

vec4 shade()
{
    vec2 fade = smoothstep(vec2(-0.001), uv2.xy, uv) * (1.0 - smoothstep(uv3.xy, vec2(1.001), uv));
    float strength = softCover(1.0) * fade.x * fade.y;
    return vec4(color.rgb * strength, 0.0);
}
