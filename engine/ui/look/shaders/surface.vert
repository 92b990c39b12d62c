#version 440
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 inTexture;
layout(location = 2) in vec4 inPlace;    // from the centre of the rounded rectangle, half its size
layout(location = 3) in vec4 inShape;    // radius, border, softness, on whole pixels
layout(location = 4) in vec4 inFill;
layout(location = 5) in vec4 inLine;
layout(location = 0) out vec2 texturePlace;
layout(location = 1) out vec4 place;
layout(location = 2) out vec3 shape;
layout(location = 3) out vec4 fill;
layout(location = 4) out vec4 line;

layout(std140, binding = 0) uniform Values {
    mat4 matrix;
    vec2 viewport;
    float opacity;
} values;

out gl_PerVertex { vec4 gl_Position; };

void main()
{
    texturePlace = inTexture;
    place = inPlace;
    shape = inShape.xyz;
    fill = inFill;
    line = inLine;
    vec4 at = values.matrix * vec4(position, 0.0, 1.0);
    if (inShape.w > 0.5) {
        // Texts are drawn pixel for pixel: between two pixels they would blur.
        vec2 pixel = (at.xy / at.w * 0.5 + 0.5) * values.viewport;
        at.xy = ((floor(pixel + 0.5) / values.viewport) * 2.0 - 1.0) * at.w;
    }
    gl_Position = at;
}
