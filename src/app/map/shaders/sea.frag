#version 440
#extension GL_GOOGLE_include_directive : require

layout(location = 0) in vec3 place;
layout(location = 1) in float down;

layout(location = 0) out vec4 colour;

#include "common.glsl"
layout(binding = 1) uniform sampler2D distances;

const vec3 upper = vec3(0.0902, 0.2549, 0.3098);
const vec3 lower = vec3(0.0627, 0.1922, 0.2431);
const vec3 shallow = vec3(0.3725, 0.6392, 0.6824);

// Every 15 degrees, one unit wide.
float grid(vec2 at)
{
    vec2 lines = (at - vec2(451.4, 325.7)) / vec2(39.8925, 56.2695);
    vec2 away = abs(fract(lines + 0.5) - 0.5) * vec2(39.8925, 56.2695) * scale;
    vec2 pixel = max(fwidth(at) * scale, 0.0001);
    vec2 line = clamp((0.5 - away) / pixel + 0.5, 0.0, 1.0) * min(vec2(1.0), 1.0 / pixel);
    return max(line.x, line.y);
}

void main()
{
    vec2 at = place.xy / place.z;
    vec3 sea = mix(upper, lower, down);
    sea = mix(sea, vec3(1.0), 0.05 * grid(at));

    float value = texture(distances, (at - field.xy) / field.zw).r;
    float away = (value * (limits.x + limits.y) - limits.x) * scale;
    float pixel = max(max(fwidth(at.x), fwidth(at.y)) * scale, 0.0001);
    vec3 strokes = clamp((vec3(13.0, 7.5, 3.5) - away) / pixel + 0.5, 0.0, 1.0) * vec3(0.08, 0.11, 0.18);
    sea = mix(sea, shallow, strokes.x);
    sea = mix(sea, shallow, strokes.y);
    sea = mix(sea, shallow, strokes.z);
    colour = vec4(sea, 1.0) * qt_Opacity;
}
