// Name: Tarnwick/UI/Procedural/Shadow
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: A soft box that dies away at its edge.
#include "Rounded/rounded.inc"

uniform float _Spread = 0.6;

vec4 shade()
{
    return color * softCover(_Spread);
}
