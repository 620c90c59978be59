// The shape of a picture, flat in the colour of its graphic.

vec4 shade()
{
    return color * texture(_MainTex, uv).a;
}
