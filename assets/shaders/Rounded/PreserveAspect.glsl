// Name: Tarnwick/UI/Procedural/Preserve Aspect
// Tag PixelPerfectUI: AtlasedPosition
// Tag SpriteRole: Normal
// Tag PerEdgeData: Linked
// Tag ShaderTip: The middle of the sprite, undistorted, filling the box.
#include "Rounded/rounded.inc"

vec4 shade()
{
    vec2 scale = halfSize() / vec2(textureSize(_MainTex, 0));
    return texture(_MainTex, uv2.xy + (uv - 0.5) * uv3.xy * scale / max(scale.x, scale.y)) * color * cover(depth());
}
