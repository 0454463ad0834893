#version 440
#extension GL_GOOGLE_include_directive : require

// The sea fills the whole window, so its corners lie there, and the way back to the map starts here.

layout(location = 0) in vec2 inWindow;

layout(location = 0) out vec3 place;  // on the map, still to be divided by its depth
layout(location = 1) out float down;  // from the top of the window, 0, to its foot, 1

#include "common.glsl"

void main()
{
    gl_Position = qt_Matrix * vec4(inWindow, 0.0, 1.0);
    place = (view * vec4(inWindow, 0.0, 1.0)).xyw;
    down = inWindow.y / size;
}
