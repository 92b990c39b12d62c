#version 440
layout(location = 0) in vec2 texturePlace;
layout(location = 1) in vec4 place;      // first the place in the mask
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
layout(binding = 2) uniform sampler2D mask;

void main()
{
    colour = texture(picture, texturePlace) * texture(mask, place.xy).a * fill * values.opacity;
}
