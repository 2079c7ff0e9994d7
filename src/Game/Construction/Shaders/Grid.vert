// The dots and dashes of the build grid. Each corner knows the middle of its dot or dash, so that they move as a whole.
// A normal with a z of 1 marks the veil behind them, which no wave moves.
in vec3 vertexPosition; in vec3 vertexNormal; in vec4 vertexColor;
uniform mat4 model; uniform mat4 viewProjection;
uniform vec4 _Wave1 = vec4(0., 0., 0., -100.);  // place, direction (1 away, -1 towards) and time of the start
uniform vec4 _Wave2 = vec4(0., 0., 0., -100.);
uniform float _SystemTime = 0.;
uniform vec4 _FadingCenter = vec4(0.);
uniform float _FadingRange = 100.;              // how far from its centre the grid is seen
out vec4 tint;

#include Lens.glsl

vec3 ring(vec4 wave, vec2 middle) {
    float age = _SystemTime - wave.w;
    if (age < 0. || age > 1.6667) return vec3(0.);
    vec2 way = middle - wave.xy; float far = length(way);
    float on = 1. - clamp(abs(age * 12. + .5 - far) / 2., 0., 1.);
    return vec3(far > .01 ? way / far : vec2(0.), on) * vec3(wave.zz * on * on, 1.) * (1. - age / 1.6667);
}

void main() {
    vec3 a = ring(_Wave1, vertexNormal.xy), b = ring(_Wave2, vertexNormal.xy);
    a *= 1. - vertexNormal.z; b *= 1. - vertexNormal.z;
    float lift = max(a.z, b.z);
    // Seen from far they grow bolder, so that no dash is thinner than a pixel or two.
    vec2 corner = vertexPosition.xy - vertexNormal.xy;
    corner += clamp(corner / .0225, -1., 1.) * .0028 * clamp(1. / abs(viewProjection[1][1]) - 5.5, 0., 5.);
    vec2 place2 = vertexNormal.xy + corner * (1. + lift) + (a.xy + b.xy) * .22;
    float seen = clamp(_FadingRange - distance(vertexNormal.xy, _FadingCenter.xy), 0., 1.);
    tint = vertexColor * vec4(1., 1., 1., seen * (1. + .6 * lift));
    gl_Position = viewProjection * vec4(warp((model * vec4(place2, vertexPosition.z, 1.)).xyz), 1.);
}
