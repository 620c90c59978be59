// Name: Tarnwick/UI/Procedural/SubtractiveGraphic
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: The rectangle without its box: the four corners that a box leaves free.
#include "Rounded/rounded.inc"

vec4 shade()
{
    return color * (1.0 - cover(depth() + 0.5 * pixel()));
}
