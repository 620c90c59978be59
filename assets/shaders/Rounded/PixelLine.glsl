// Name: Tarnwick/UI/Procedural/Pixel Line
// Tag PixelPerfectUI: Simple
// Tag SpriteRole: Hide
// Tag PerEdgeData: Linked
// Tag ShaderTip: A hairline through the middle, along the longer side.
#include "Rounded/rounded.inc"

vec4 shade()
{
    float across = abs(uv1.x < 0.0 ? uv.x - 0.5 : uv.y - 0.5) * 2.0;
    return color * clamp(1.25 - across / pixel(), 0.0, 1.0) * cover(depth());
}
