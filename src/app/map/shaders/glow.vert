#version 440
#extension GL_GOOGLE_include_directive : require

// The light around the player's land.

layout(location = 0) in vec2 place;

layout(location = 0) out vec2 at;

#include "common.glsl"

void main()
{
    gl_Position = qt_Matrix * view * vec4(place, 0.0, 1.0);
    at = (place - field.xy) / field.zw;
}
