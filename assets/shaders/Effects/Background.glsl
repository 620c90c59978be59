// The blurred background that lies behind popups.
// Tag Blend: Opaque

uniform sampler2D _twBw_Global_Screen_Background;

vec4 shade()
{
    return vec4(texture(_twBw_Global_Screen_Background, screenUv()).rgb, 1.0) * color;
}
