// Name: Tarnwick/UI/Procedural/Pixel Perfect Screen Space
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Tile
// Tag PerEdgeData: Linked
// Tag ShaderTip: The sprite, texel for pixel, repeated over the screen.
#include "Rounded/rounded.inc"

vec4 shade()
{
    return texture(_MainTex, fract(screenUv() * screenSize / vec2(textureSize(_MainTex, 0)))) * color * cover(depth());
}
