// All opaque objects: two soft toon bands, coloured shade, point light, gloss, rim and fog.
in vec3 worldPos; in vec3 normal; in vec4 tint; in vec2 uv; in float gloss; out vec4 result;
#include Light.glsl
uniform float outline; uniform vec4 outlineColor; uniform vec4 lamp; uniform vec3 lampTint;
uniform float isReflection; uniform float waterHeight; uniform vec3 eye;
uniform float storesSunlight;                       // 1 writes the amount of sunlight to alpha

uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1.);
uniform vec4 _Flat = vec4(0.);                  // one colour over everything, and how much of it
uniform float _Glow = 0.;                       // 0 lit by the sun, 1 shows its own colour
uniform float _Bright = 0.;                     // added light, for hot things
uniform float _Fog = 1.;                        // the strength of the scene's fog
uniform float _DisappearancePower = 0.;         // 0 visible, 1 gone
uniform vec4 _ColorOverrideR = vec4(1., 0., 0., 1.);
uniform vec4 _ColorOverrideG = vec4(0., 1., 0., 1.);
uniform vec4 _ColorOverrideB = vec4(0., 0., 1., 1.);
float heat = 0.;                                 // the block's strain at this fragment

#ifdef TENSION
// Tints the wood around strained joints, and adds cracks.
vec3 strained(vec3 base) {
    vec2 p = worldPos.xy;
    vec4 far = vec4(distance(p, _TensionPointA.xy), distance(p, _TensionPointB.xy),
        distance(p, _TensionPointC.xy), distance(p, _TensionPointD.xy));
    // The joints themselves show it early, the wood around them only when it gets serious.
    vec4 each = mix(_TensionPower * smoothstep(.62, .08, far), sqrt(_TensionPower), smoothstep(.13, .10, far));
    heat = min(max(max(each.x, each.y), max(each.z, each.w)), 1.);
    vec3 tone = mix(mix(vec3(.96, .76, .33), vec3(.88, .59, .18), smoothstep(.2, .6, heat)),
        vec3(.88, .33, .25), smoothstep(.55, 1., heat));
    base = mix(base, tone, min(heat * 1.3, 1.));
    float crack = abs(noise(p * 9. + worldPos.z * 3.) + .5 * noise(p * 23.) - .75);
    return mix(base, vec3(.17, .14, .19), smoothstep(.05 * _CracksPower, 0., crack) * step(.01, _CracksPower));
}
#endif

void main() {
    if (isReflection > 0. && worldPos.y < waterHeight) discard;
    // Dissolving: the body first turns to light, then melts away in a few round patches with a white edge.
    vec4 dissolve = vec4(0.);
    if (_DisappearancePower > 0.) {
        float patches = .5 + .25 * (sin(worldPos.x * 7. + 2. * sin(worldPos.y * 3.)) + sin(worldPos.y * 6.));
        float left = patches + .2 - 1.21 * smoothstep(.55, 1., _DisappearancePower);
        if (left <= 0.) discard;
        dissolve = vec4(mix(vec3(1.), vec3(.62, .92, 1.), smoothstep(.04, .2, left)), .9 * smoothstep(.1, .7, _DisappearancePower));
    }
    vec4 albedo = texture(_MainTex, uv); albedo.a *= _Color.a; if (albedo.a < .02) discard;
    vec3 base = tint.rgb * albedo.rgb;
    base = (base.r * _ColorOverrideR.rgb + base.g * _ColorOverrideG.rgb + base.b * _ColorOverrideB.rgb) * _Color.rgb;
#ifdef TENSION
    base = strained(base);
#endif
    base = mix(base, _Flat.rgb, _Flat.a);
    if (outline > 0.) { result = vec4(mix(mix(outlineColor.rgb, base * .45, outlineColor.a), vec3(1.), dissolve.a), 1.); return; }
    vec3 n = normalize(normal);
#ifdef HAZE
    float facing = dot(n, sunDirection), light = 1.;
#else
    float facing = dot(n, sunDirection), light = sunlight(worldPos, n);
#endif
    float band = (.55 * smoothstep(-.06, .12, facing) + .45 * smoothstep(.34, .60, facing)) * light;
    vec3 c = base * mix(shadeTint, sunTint, band);
    c *= mix(.90, 1.01, n.y * .5 + .5);                                                     // sky above, earth below
    c += base * vec3(.05, .22, .24) * smoothstep(2.2, 0., worldPos.y - waterHeight) * (1. - band);   // light off the water
    vec3 to = lamp.xyz - worldPos; float far = length(to) / lamp.w;
    c += base * lampTint * smoothstep(1., 0., far) * (.35 + .65 * smoothstep(-.1, .5, dot(n, to / max(length(to), .01))));
    float shine = dot(n, normalize(sunDirection + eye));
    c += gloss * (vec3(.30) * smoothstep(.80, .84, shine) + vec3(.45) * smoothstep(.955, .97, shine)) * (.4 + .6 * light);
    c += base * pow(1. - clamp(dot(n, eye), 0., 1.), 5.) * .55 * max(n.y * .6 + .4, 0.) * sunTint * (.35 + .65 * light);
    c = mix(c, base, min(_Glow, 1.)) + base * (_Bright + .3 * heat);
    c = mix(c, dissolve.rgb, dissolve.a);
#ifdef HAZE
    vec2 within = smoothstep(0., 1., (worldPos.zy - _HazeRange.xz) / (_HazeRange.yw - _HazeRange.xz));
    c = mix(c, _Haze.rgb, _Haze.a * within.x * within.y);
    band = 0.;
#endif
    result = vec4(fog(c, worldPos.z * _Fog), storesSunlight > 0. ? band * (1. - min(_Glow, 1.)) * _Fog : albedo.a);
}
