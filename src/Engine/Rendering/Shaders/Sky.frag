// A gradient from the horizon up, with a soft sun.
in vec2 uv; out vec4 result;
uniform vec3 skyHigh; uniform vec3 skyMiddle; uniform vec3 skyLow;
uniform vec2 skyBand; uniform vec3 sunSpot; uniform vec3 sunGlow; uniform float aspect; uniform float storesSunlight;

void main() {
    float h = clamp((uv.y - skyBand.x) / (skyBand.y - skyBand.x), 0., 1.);
    vec3 c = mix(mix(skyLow, skyMiddle, smoothstep(0., .45, h)), skyHigh, smoothstep(.35, 1., h));
    vec2 d = vec2(uv.x - sunSpot.x, (uv.y - sunSpot.y) / aspect); float r = length(d);
    c = mix(c, sunGlow, exp(-r * r * sunSpot.z) * .55);
    result = vec4(c, 1. - storesSunlight);
}
