// Corners that come from the processor each frame, already in the world.
in vec3 vertexPosition; in vec4 vertexColor; in vec2 vertexTexCoord;
uniform mat4 viewProjection;
out vec4 tint; out vec2 uv;
#include Place.glsl

void main() {
    tint = vertexColor; uv = vertexTexCoord;
    gl_Position = viewProjection * vec4(place(vertexPosition), 1.);
}
