#version 440
#extension GL_GOOGLE_include_directive : require

layout(location = 0) in vec2 at;

layout(location = 0) out vec4 colour;

#include "common.glsl"
layout(binding = 1) uniform sampler2D distances;

void main()
{
    float away = texture(distances, at).r * (limits.x + limits.y) - limits.x;
    float left = clamp(1.0 - away * scale / size, 0.0, 1.0);
    colour = vec4(1.0, 0.7608, 0.2902, 1.0) * (0.8 * left * left * qt_Opacity);
}
