#version 440
#extension GL_GOOGLE_include_directive : require

// Land and lines on the map. A line's corners are moved apart here, so that it is as wide at every zoom.

layout(location = 0) in vec2 place;
layout(location = 1) in vec2 outwards;
layout(location = 2) in float side;
layout(location = 3) in vec4 colour;

layout(location = 0) out float across;
layout(location = 1) out vec4 shade;

#include "common.glsl"

void main()
{
    float reach = size + 1.5 / pixels;  // with room for soft edges
    vec4 inWindow = view * vec4(place + outwards * reach / scale, 0.0, 1.0);
    gl_Position = qt_Matrix * inWindow;
    across = side * reach;
    shade = vec4(colour.rgb * colour.a, colour.a) * qt_Opacity;
}
