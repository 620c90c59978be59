// One pass that lets the picture run down in streaks, like wet paint.
#include "Effects/soften.inc"

uniform float _twBw_Screen_Blur_Iteration;
uniform sampler2D _Global_Noise_Lookup;
uniform vec4 tw_RND_SEEDS;

vec4 shade()
{
#ifdef USE_NOISE_TEXTURE
    float streak = texture(_Global_Noise_Lookup, uv * vec2(0.6, 0.04) + tw_RND_SEEDS.xy).r;
#else
    float streak = 0.5 + 0.25 * (sin(uv.x * 47.0) + sin(uv.x * 19.0));
#endif
    vec2 run = vec2(0.0, (0.2 + streak) * 0.002 * _twBw_Screen_Blur_Iteration);
    return mix(texture(_MainTex, uv), soften(uv + run, vec2(0.005, 0.0)), 0.7);
}
