// The toy look at a fraction of its cost in low detail. It never discards, so hidden fragments are rejected before it runs.
#ifdef HIGH
#include Toy.frag
#else
#include Light.glsl
in vec4 base; in vec4 sunSpace; in float shine; out vec4 result;
uniform float outline; uniform float storesSunlight;
uniform float _Glow = 0.;

void main() {
    result = vec4(base.rgb, 1. - storesSunlight);
    if (outline > 0. || _Glow >= 1.) return;
    vec2 edge = abs(sunSpace.xy - .5);
    float light = max(filterShadow(shadowMap, sunSpace.xyz), step(.48, max(edge.x, edge.y)));
    float band = (.55 * smoothstep(-.06, .12, sunSpace.w) + .45 * smoothstep(.34, .60, sunSpace.w)) * light;
    vec3 c = base.rgb * mix(mix(shadeTint, sunTint, band), vec3(1.), _Glow);
    c += base.a * (.30 * smoothstep(.80, .84, shine) + .45 * smoothstep(.94, .96, shine)) * (.4 + .6 * light);
    result = vec4(c, storesSunlight > 0. ? band * (1. - _Glow) : 1.);
}
#endif
