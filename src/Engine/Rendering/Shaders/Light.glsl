// Sun, shadow and fog, shared by all world shaders.
uniform float time; uniform vec3 sunDirection; uniform vec3 sunTint; uniform vec3 shadeTint; uniform vec3 fogTint;
uniform vec3 fogRange; uniform mat4 sunView; uniform sampler2D shadowMap;

float hash(vec2 p) { return fract(sin(dot(p, vec2(12.9898, 78.233))) * 43758.5453); }
float noise(vec2 p) {
    vec2 i = floor(p), f = fract(p); f = f * f * (3. - 2. * f);
    return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}
const vec2 poissonDisc[12] = vec2[](vec2(-.33,-.41), vec2(-.84,-.07), vec2(-.70,.46), vec2(-.20,.62), vec2(.96,-.20), vec2(.47,-.48),
    vec2(.52,.77), vec2(.19,-.89), vec2(.51,.06), vec2(.90,.41), vec2(-.32,-.93), vec2(-.79,-.60));

// Percentage-closer filtering over the four nearest texels of a shadow map.
float filterShadow(sampler2D map, vec3 s) {
    vec2 size = vec2(textureSize(map, 0)), at = clamp(s.xy * size - .5, vec2(0.), size - 2.), f = fract(at); ivec2 i = ivec2(at);
    vec4 lit = step(s.z, vec4(texelFetch(map, i, 0).r, texelFetch(map, i + ivec2(1, 0), 0).r,
        texelFetch(map, i + ivec2(0, 1), 0).r, texelFetch(map, i + ivec2(1, 1), 0).r));
    return mix(mix(lit.x, lit.y, f.x), mix(lit.z, lit.w, f.x), f.y);
}

float sunlight(vec3 p, vec3 n) {
    vec4 q = sunView * vec4(p + n * .045, 1.); vec3 s = q.xyz * .5 + .5;
    vec2 e = abs(s.xy - .5) * 2.; if (max(e.x, e.y) > 1. || s.z > 1.) return 1.;
    float light = 0.;
#ifdef HIGH
    float a = hash(gl_FragCoord.xy) * 6.283; mat2 r = mat2(cos(a), sin(a), -sin(a), cos(a));
    for (int i = 0; i < 12; i++) light += texture(shadowMap, s.xy + r * poissonDisc[i] * .0021).r > s.z - .0007 ? 1. : 0.;
    light /= 12.;
#else
    light = filterShadow(shadowMap, s - vec3(0., 0., .0013));
#endif
    return mix(light, 1., smoothstep(.88, 1., max(e.x, e.y)));
}
vec3 fog(vec3 c, float z) { return mix(c, fogTint, (1. - exp(-max(z - fogRange.x, 0.) * fogRange.y)) * fogRange.z); }
