// uv: from the centre of the box. flat1: half width, half height, rim (below zero: the width of a hollow box's line), softness.
// flat2: the radii of the corners. flat3: the colour of the rim, multiplied by its alpha.

vec4 shade()
{
    float distance = roundedBox(uv, flat1.xy, flat2);
    float sharpness = 1.0 / max(flat1.w, 1.4 * length(dFdx(uv)));
    vec2 cover = smoothstep(0.0, 1.0, 0.5 - vec2(distance, distance - flat1.z) * sharpness);
    float fill = flat1.z < 0.0 ? cover.x - cover.y : cover.x;
    return color * fill + flat3 * tint * max(cover.y - cover.x, 0.0);
}
