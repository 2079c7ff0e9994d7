// In low detail, all of the toy look that changes slowly over a surface is computed here, once for each vertex.
#ifdef HIGH
#include World.vert
#else
in vec3 vertexPosition; in vec3 vertexNormal; in vec4 vertexColor; in vec4 vertexTangent;
uniform mat4 model; uniform mat4 viewProjection; uniform mat4 sunView;
uniform float outline; uniform float outlineDepthBias; uniform float time; uniform vec4 outlineColor;
uniform vec3 sunDirection; uniform vec3 eye;
uniform vec4 _Flat = vec4(0.);
uniform float _Glow = 0.;
out vec4 base;                                  // the colour under neutral light, and the gloss
out vec4 sunSpace;                              // the position on the shadow map, and how much the surface faces the sun
out float shine;

void main() {
    vec4 w = model * vec4(vertexPosition, 1.);
    vec3 paint = mix(vertexColor.rgb, _Flat.rgb, _Flat.a);
    if (outline > 0.) {
        w.xyz += normalize(mat3(model) * vertexTangent.xyz) * outline;
        base = vec4(mix(outlineColor.rgb, paint * .45, outlineColor.a), 0.); sunSpace = vec4(0.); shine = 0.;
    } else {
        vec3 n = normalize(mat3(model) * vertexNormal);
        float away = 1. - max(dot(n, eye), 0.), rim = away * away * away * away * away * .4 * max(n.y * .6 + .4, 0.);
        base = vec4(paint * mix(mix(.90, 1.01, n.y * .5 + .5) + rim, 1., _Glow), vertexTangent.w);
        sunSpace = vec4((sunView * vec4(w.xyz + n * .045, 1.)).xyz * .5 + .5 - vec3(0., 0., .0013), dot(n, sunDirection));
        shine = dot(n, normalize(sunDirection + eye));
    }
    gl_Position = viewProjection * w;
    gl_Position.z += outline * outlineDepthBias * gl_Position.w;
}
#endif
