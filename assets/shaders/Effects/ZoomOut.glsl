// One pass that draws the picture in towards the middle and leaves a trail.

uniform float _twBw_Screen_Blur_Iteration;

vec4 shade()
{
    vec2 pull = (uv - 0.5) * 0.003 * _twBw_Screen_Blur_Iteration;
    return (texture(_MainTex, uv) + texture(_MainTex, uv + pull) + texture(_MainTex, uv + 2.0 * pull)) / 3.0;
}
