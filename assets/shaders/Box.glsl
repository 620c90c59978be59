// uv: from the centre of the box. uv1: half width, half height, rim (below zero: the width of a hollow box's line), softness.
// uv2: the radii of the corners. uv3: the colour of the rim, multiplied by its alpha.

vec4 shade()
{
    float distance = roundedBox(uv, uv1.xy, uv2);
    float sharpness = 1.0 / max(uv1.w, 1.4 * length(dFdx(uv)));
    vec2 cover = smoothstep(0.0, 1.0, 0.5 - vec2(distance, distance - uv1.z) * sharpness);
    float fill = uv1.z < 0.0 ? cover.x - cover.y : cover.x;
    return color * fill + uv3 * tint * max(cover.y - cover.x, 0.0);
}
