// The shadows of moving objects on the static layer cache, as a tint to multiply by. The cached alpha is the sunlight.
in vec2 uv; out vec4 result;
#include Light.glsl
#include Lens.glsl
uniform sampler2D staticColor; uniform sampler2D staticDepth; uniform sampler2D staticShadowMap; uniform mat4 unproject;

// Undoes warp().
vec3 unwarp(vec3 p) {
    if (lens.z <= 0.) return p;
    float size = lens.z / (lens.z + max(p.z - lens.y, 0.));
    return vec3(lensX + (p.x - lensX) / size, lens.w + (p.y - lens.w) / size - lens.x * min(p.z, lens.y), p.z);
}

void main() {
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec4 q = unproject * vec4(vec3(uv, texelFetch(staticDepth, at, 0).r) * 2. - 1., 1.);
    vec3 s = (sunView * vec4(unwarp(q.xyz / q.w), 1.)).xyz * .5 + .5 - vec3(0., 0., .0013);
    float light = filterShadow(shadowMap, s);
    // The shadows of static objects are already in the cache.
    if (light >= 1. || texture(staticShadowMap, s.xy).r < s.z || max(abs(s.x - .5), abs(s.y - .5)) > .5) discard;
    result = vec4(mix(vec3(1.), shadeTint / sunTint, texelFetch(staticColor, at, 0).a * (1. - light)), 1.);
}
