// A picture in the tones of what is disabled, each colour at its own lightness.

const vec3 Dark = vec3(0.200, 0.255, 0.373);
const vec3 Middle = vec3(0.490, 0.573, 0.667);
const vec3 Light = vec3(0.890, 0.922, 0.957);

vec4 shade()
{
    vec4 picture = texture(_MainTex, uv);
    float lightness = 2.0 * dot(picture.rgb, vec3(0.3, 0.59, 0.11)) / max(picture.a, 0.001);
    vec3 tone = lightness < 1.0 ? mix(Dark, Middle, lightness) : mix(Middle, Light, lightness - 1.0);
    return vec4(tone, 1.0) * picture.a * color;
}
