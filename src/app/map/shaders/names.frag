#version 440
#extension GL_GOOGLE_include_directive : require

layout(location = 0) in vec2 at;

layout(location = 0) out vec4 colour;

#include "common.glsl"
layout(binding = 1) uniform sampler2D names;

void main()
{
    colour = texture(names, at) * qt_Opacity;
}
