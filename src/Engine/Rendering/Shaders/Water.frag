// The river: two blues, a reflection, and rounded dashes of light that drift.
in vec3 worldPos; in vec3 normal; in vec4 tint; in vec2 uv; in float gloss; out vec4 result;
#include Light.glsl
uniform sampler2D reflectionMap; uniform vec2 resolution; uniform vec3 shallow; uniform vec3 deep; uniform vec3 foam;
uniform vec4 _OverrideColor = vec4(0.);         // one colour over the water, as much as it is opaque
uniform float storesSunlight;                       // 1 writes 0 to alpha: no cached sunlight
uniform float _CalmFrom = 1000.;                // behind this z it has no dashes, no shadows and a faint reflection

float dashes(vec2 p, float rare) {
    vec2 cell = floor(p), f = fract(p) - .5; float r = hash(cell);
    float len = .10 + .26 * hash(cell + 7.), wave = .5 + .5 * sin(time * 1.3 + r * 40.);
    f.x = max(abs(f.x + .2 * (hash(cell + 3.) - .5)) - len * wave, 0.); f.y *= .55;
    return step(rare, r) * smoothstep(.065, .045, length(f)) * wave;
}

void main() {
    vec2 p = vec2(worldPos.x, -worldPos.z);
    float lively = clamp((_CalmFrom - worldPos.z) * .5, 0., 1.);
#ifdef HIGH
    float ripple = noise(p * vec2(.8, 2.) + vec2(time * .3, time * .25)) - .5;
#else
    float ripple = 0.;
#endif
    vec3 c = mix(deep, shallow, smoothstep(9., -7., p.y + ripple * 2.));
#ifdef HIGH
    vec2 at = gl_FragCoord.xy / resolution + ripple * vec2(.016, .010);
    c = mix(c, texture(reflectionMap, at).rgb, mix(.20, .42, smoothstep(4., -20., p.y)) * mix(.4, 1., lively));
#endif
    if (lively > 0.) {
        float shaded = clamp(_CalmFrom - 1.5 - worldPos.z, 0., 1.) * (1. - sunlight(worldPos, vec3(0, 1, 0)));
        c *= mix(vec3(1.), vec3(.84, .86, .94), shaded);
        float calm = smoothstep(14., 2., p.y);
        c = mix(c, foam, dashes(p * vec2(.55, 1.5) + vec2(0., floor(p.x * .55) * .37), .70) * mix(.10, .38, calm) * lively);
    }
    c = mix(c, _OverrideColor.rgb, _OverrideColor.a);
    result = vec4(fog(c, worldPos.z), 1. - storesSunlight);
}
