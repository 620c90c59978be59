// Name: Tarnwick/UI/Procedural/Image
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Normal
// Tag PerEdgeData: Linked
// Tag ShaderTip: The sprite, stretched over the box.
#include "Rounded/rounded.inc"

vec4 shade()
{
    return texture(_MainTex, uv) * color * cover(depth());
}
