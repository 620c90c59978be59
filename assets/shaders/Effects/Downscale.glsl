// Averages the texels under one pixel of a smaller target; each of the two taps blends four.

vec4 shade()
{
    vec2 reach = 0.25 * vec2(dFdx(uv.x), dFdy(uv.y));
    return 0.5 * (texture(_MainTex, uv - reach) + texture(_MainTex, uv + reach));
}
