// The processed picture of the screen. With FADE_TO_CENTER it clears from the edges towards the pointer as it fades.
// Tag Blend: Opaque

uniform sampler2D _twBw_Global_Screen_Effect;
#ifdef FADE_TO_CENTER
uniform vec4 _twBw_MousePosition = vec4(0.5, 0.5, 1.0, 0.5625);
#endif

vec4 shade()
{
    vec4 picture = vec4(texture(_twBw_Global_Screen_Effect, screenUv()).rgb, 1.0) * color;
#ifdef FADE_TO_CENTER
    float away = length((screenUv() - _twBw_MousePosition.xy) * vec2(_twBw_MousePosition.w, 1.0)) / 1.2;
    picture *= clamp(2.0 * color.a - away, 0.0, 1.0) / max(color.a, 0.001);
#endif
    return picture;
}
