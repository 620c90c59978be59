// Name: Effects/Cross Fade
uniform sampler2D _MainTex_Current;
uniform vec4 _MainTex_Current_ST = vec4(1, 1, 0, 0);
uniform sampler2D _Next_MainTex;
uniform vec4 _Next_MainTex_ST = vec4(1, 1, 0, 0);
uniform float _Transition;

// A sampler without a texture reads one white pixel. Here that means nothing.
vec4 read(sampler2D picture, vec4 tiling)
{
    return textureSize(picture, 0).x > 1 ? texture(picture, uv * tiling.xy + tiling.zw) : vec4(0.0);
}

vec4 shade()
{
    return mix(read(_MainTex_Current, _MainTex_Current_ST), read(_Next_MainTex, _Next_MainTex_ST), _Transition) * color;
}
