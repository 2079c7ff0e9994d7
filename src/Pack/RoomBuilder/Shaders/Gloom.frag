// A tinted box whose alpha grows towards its top: the gloom under the ceiling of an unfinished room.
#include Interface.glsl
uniform float _BottomAlpha = .3;

void main() {
    float height = clamp(.5 - uv.y / (2. * shapeData.y), 0., 1.);
    result = vec4(tint.rgb, 1.) * tint.a * mix(_BottomAlpha, 1., height * height) * maskCoverage();
}
