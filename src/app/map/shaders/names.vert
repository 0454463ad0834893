#version 440
#extension GL_GOOGLE_include_directive : require

// Names keep their size. Each stands in two forms, of which one is seen at a time.

layout(location = 0) in vec2 place;    // on the map
layout(location = 1) in vec2 corner;   // from there, in pixels
layout(location = 2) in vec2 picture;
layout(location = 3) in vec2 zooms;    // seen from the first up to the second

layout(location = 0) out vec2 at;

#include "common.glsl"

void main()
{
    vec4 middle = view * vec4(place, 0.0, 1.0);
    vec2 inWindow = (floor(middle.xy / middle.w * pixels + 0.5) + corner) / pixels;
    bool seen = size >= zooms.x && size < zooms.y;
    gl_Position = seen ? qt_Matrix * vec4(inWindow, 0.0, 1.0) : vec4(2.0, 2.0, 2.0, 1.0);
    at = picture;
}
