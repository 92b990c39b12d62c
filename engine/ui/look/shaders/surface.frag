#version 440
layout(location = 0) in vec2 texturePlace;
layout(location = 1) in vec4 place;
layout(location = 2) in vec3 shape;
layout(location = 3) in vec4 fill;
layout(location = 4) in vec4 line;
layout(location = 0) out vec4 colour;

layout(std140, binding = 0) uniform Values {
    mat4 matrix;
    vec2 viewport;
    float opacity;
} values;
layout(binding = 1) uniform sampler2D picture;

void main()
{
    vec4 inside = texture(picture, texturePlace) * fill;
    float radius = shape.x;
    vec2 corner = abs(place.xy) - place.zw + radius;
    // Distance to the edge, below zero inside.
    float edge = min(max(corner.x, corner.y), 0.0) + length(max(corner, 0.0)) - radius;
    float pixel = max(length(vec2(dFdx(place.x), dFdy(place.x))), 0.0001);
    if (shape.z > 0.0) {
        // A shadow: the colour alone.
        float depth = clamp(0.5 - edge / (2.0 * shape.z), 0.0, 1.0);
        colour = fill * (depth * depth * (3.0 - 2.0 * depth)) * values.opacity;
        return;
    }
    if (shape.y > 0.0)
        inside = mix(inside, line, clamp(0.5 + (edge + shape.y) / pixel, 0.0, 1.0));
    colour = inside * clamp(0.5 - edge / pixel, 0.0, 1.0) * values.opacity;
}
