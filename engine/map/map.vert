#version 440

layout(location = 0) in vec3 place;
layout(location = 1) in vec2 side;
layout(location = 2) in vec4 kind;
layout(location = 3) in vec4 colour;

layout(location = 0) out vec3 shade;
layout(location = 1) out float depth;

layout(std140, binding = 0) uniform buf {
    mat4 matrix;      // to the item's clip space; its third row is not used
    vec4 scales;      // metre of height, layout unit in tile units, nearest depth, farthest depth
    vec4 haze;        // colour, and the depth at which it begins
    float hazeReach;  // from there to its full strength
} u;

const float LINE_LAYER = 12.0;  // MapLayer::Line

void main()
{
    vec2 at = place.xy;
    float reach = length(side);
    if (reach > 0.0) {
        // Roads keep a width that can be seen, and narrow ones have narrow borders.
        float unit = u.scales.y;
        float wide = max(reach, kind.x * 255.0 / 16.0 * unit);
        float border = kind.y * 255.0 / 16.0 * clamp(wide / unit / 9.0, 0.45, 1.0);
        at += side / reach * (wide + border * unit);
    }
    vec4 clip = u.matrix * vec4(at, place.z * u.scales.x, 1.0);
    float layer = floor(kind.z * 255.0 + 0.5);
    if (layer == LINE_LAYER) {
        clip.z = 0.0;
    } else if (layer < 128.0) {
        // What lies flat is painted by its order, never by its distance.
        clip.z = (1.0 - (layer + 1.0) * 0.004) * clip.w;
    } else {
        float near = u.scales.z;
        float far = u.scales.w;
        clip.z = 0.9 * far / (far - near) * (clip.w - near);
    }
    gl_Position = clip;
    shade = colour.rgb;
    depth = clip.w;
}
