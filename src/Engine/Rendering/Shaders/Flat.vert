// For sprites, particles and lines: no lighting, no outline. Batched vertices are already in world space.
in vec3 vertexPosition; in vec4 vertexColor; in vec2 vertexTexCoord;
uniform mat4 model; uniform mat4 viewProjection;
uniform vec4 _MainArea = vec4(0., 0., 1., 1.);
out vec4 tint; out vec2 uv;
#include Lens.glsl

void main() {
    tint = vertexColor; uv = _MainArea.xy + vertexTexCoord * _MainArea.zw;
    gl_Position = viewProjection * vec4(warp((model * vec4(vertexPosition, 1.)).xyz), 1.);
}
