// Transforms a mesh vertex to clip space.
in vec3 vertexPosition; in vec3 vertexNormal; in vec4 vertexColor; in vec4 vertexTangent; in vec2 vertexTexCoord;
uniform mat4 model; uniform mat4 viewProjection;
uniform float outline; uniform float outlineDepthBias; uniform float time; uniform float waterHeight; uniform float isReflection;
uniform vec4 _MainArea = vec4(0., 0., 1., 1.);
uniform vec4 cloudOverlay; uniform vec4 riverOverlay; uniform vec4 distanceOverlay;
uniform float _IsCloud = 0.; uniform float _IsRiver = 0.;
out vec3 worldPos; out vec3 normal; out vec4 tint; out vec2 uv; out float gloss;

#include Lens.glsl

// The colour that the scene's lighting lays over this vertex.
vec4 overlayAt(float z) {
    if (_IsCloud > 0.) return cloudOverlay;
    if (_IsRiver > 0.) return riverOverlay;
    return vec4(distanceOverlay.rgb, lens.z > 0. ? distanceOverlay.a * smoothstep(12., 45., z) : 0.);
}

void main() {
    vec4 w = model * vec4(vertexPosition, 1.);
    w.xyz += normalize(mat3(model) * vertexTangent.xyz) * outline;
    w.x += (1. - vertexColor.a) * .07 * sin(time * 1.7 + w.x * .9 - w.z);       // leaves in the wind
    worldPos = w.xyz;
    normal = normalize(mat3(model) * vertexNormal);
    vec4 overlay = overlayAt(w.z);
    tint = vec4(mix(vertexColor.rgb, overlay.rgb, .75 * overlay.a), vertexColor.a);       // the baked shading still shows
    gloss = vertexTangent.w;
    uv = _MainArea.xy + vertexTexCoord * _MainArea.zw;
    if (isReflection > 0.) w.y = 2. * waterHeight - w.y;
    gl_Position = viewProjection * vec4(warp(w.xyz), 1.);
    gl_Position.z += outline * outlineDepthBias * gl_Position.w;                        // a depth bias against z-fighting
}
