// What all shaders of the map are told.
layout(std140, binding = 0) uniform buf {
    mat4 qt_Matrix;
    float qt_Opacity;
    float scale;    // units of the window for each map unit
    float pixels;   // for each unit of the window
    float size;     // half the width of lines, the reach of a glow, the zoom for names, the height of the sea
    mat4 view;      // from the map to the window; for the sea the way back
    vec4 field;     // corner and size of the distance field, in map units
    vec2 limits;    // of its distances, inland and at sea
};
