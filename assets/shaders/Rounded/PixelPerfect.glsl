// Name: Tarnwick/UI/Procedural/Pixel Perfect
// Tag PixelPerfectUI: Position
// Tag SpriteRole: Tile
// Tag PerEdgeData: Linked
// Tag ShaderTip: The sprite, texel for pixel, repeated from the graphic's pivot.
#include "Rounded/rounded.inc"

vec4 shade()
{
    vec2 texel = floor(screenUv() * screenSize) - floor(uv2.xy * screenSize) + 0.5;
    return texture(_MainTex, fract(texel / vec2(textureSize(_MainTex, 0)) + 0.5)) * color * cover(depth());
}
