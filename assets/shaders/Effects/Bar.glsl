// Fills from the left. The thickness is a share of the height.
#include "Effects/progress.inc"

uniform float _Thickness = 1.0;

vec4 shade()
{
    vec2 size = pixelSize();
    return color * coverage(uv.x, (uv.y - 0.5) * size.y, size.x, 0.5 * size.y * _Thickness);
}
