// A stored picture with its depths, and the shadows of moving things on it. Opacity says how sunny a spot is.
in vec2 uv; out vec4 result;
#include Light.glsl
#include Place.glsl
uniform sampler2D stillPicture; uniform sampler2D stillDepth; uniform sampler2D stillShadows; uniform mat4 unproject;

// Undoes place().
vec3 unplace(vec3 p) {
    if (lens.z <= 0.) return p;
    float size = lens.z / (lens.z + max(p.z - lens.y, 0.));
    return vec3(lensX + (p.x - lensX) / size, lens.w + (p.y - lens.w) / size - lens.x * min(p.z, lens.y), p.z);
}

void main() {
    vec4 c = texture(stillPicture, uv);
    float depth = texture(stillDepth, uv).r;
    gl_FragDepth = depth;
    if (c.a > .05) {
        vec4 q = unproject * vec4(vec3(uv, depth) * 2. - 1., 1.);
        vec3 s = (sunView * vec4(unplace(q.xyz / q.w), 1.)).xyz * .5 + .5;
        vec2 e = abs(s.xy - .5) * 2.;
        float nearest = texture(shadowMap, s.xy).r;
        // What was already there threw its shadow when the picture was stored.
        if (max(e.x, e.y) < 1. && nearest < s.z - .0009 && nearest < texture(stillShadows, s.xy).r) c.rgb *= mix(vec3(1.), shadeTint / sunTint, c.a);
    }
    result = vec4(c.rgb, 1.);
}
