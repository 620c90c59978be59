// One pass of the blur. The taps reach further and turn with every pass, so that together they leave no pattern.
#include "Effects/soften.inc"

uniform float _twBw_Screen_Blur_Iteration;

vec4 shade()
{
    float angle = 1.25 * _twBw_Screen_Blur_Iteration;
    return soften(uv, vec2(cos(angle), sin(angle)) * (0.003 + 0.001 * _twBw_Screen_Blur_Iteration));
}
