#version 440

layout(location = 0) in vec3 shade;
layout(location = 1) in float depth;

layout(location = 0) out vec4 fragColor;

layout(std140, binding = 0) uniform buf {
    mat4 matrix;
    vec4 scales;
    vec4 haze;
    float hazeReach;
} u;

void main()
{
    float veil = clamp((depth - u.haze.a) / u.hazeReach, 0.0, 1.0);
    fragColor = vec4(mix(shade, u.haze.rgb, veil * veil * (3.0 - 2.0 * veil)), 1.0);
}
