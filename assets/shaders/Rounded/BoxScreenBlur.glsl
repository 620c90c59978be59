// Name: Tarnwick/UI/Procedural/Box Screen Blur
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: Frosted glass: the blurred background, seen through the box.
#include "Rounded/rounded.inc"

uniform sampler2D _twBw_Global_Screen_Background;

vec4 shade()
{
    return vec4(texture(_twBw_Global_Screen_Background, screenUv()).rgb, 1.0) * color * cover(depth());
}
