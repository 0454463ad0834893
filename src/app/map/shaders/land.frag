#version 440
#extension GL_GOOGLE_include_directive : require

layout(location = 0) in float across;
layout(location = 1) in vec4 shade;

layout(location = 0) out vec4 colour;

#include "common.glsl"

void main()
{
    float pixel = max(fwidth(across), 0.0001);
    colour = shade * clamp((size - abs(across)) / pixel + 0.5, 0.0, 1.0);
}
