// Fills from the top, with the clock. The thickness is a share of the radius.
#include "Effects/progress.inc"

uniform float _Thickness = 0.25;

const float TURN = 6.2831853;

vec4 shade()
{
    vec2 size = pixelSize();
    vec2 point = (uv - 0.5) * size;
    float radius = 0.5 * min(size.x, size.y) - 0.5;
    float halfWidth = 0.5 * radius * _Thickness;
    float across = length(point) - (radius - halfWidth);
#ifndef _SEPARATORS
    if (_FillPortion >= 1.0) return color * clamp(0.5 + halfWidth - abs(across), 0.0, 1.0);
#endif
    return color * coverage(fract(atan(point.x, point.y) / TURN), across, TURN * (radius - halfWidth), halfWidth);
}
