// Cross-fades two textures over an image. Colours leave premultiplied.
#include Interface.glsl
uniform sampler2D _FirstTex;
uniform sampler2D _SecTex;
uniform float _Blend = 0.;
uniform float _SecAlpha = 1.;

vec4 premultiplied(vec4 color) { return vec4(color.rgb * color.a, color.a); }

void main() {
    vec4 blended = mix(premultiplied(texture(_FirstTex, uv)), premultiplied(texture(_SecTex, uv)) * _SecAlpha, _Blend);
    result = blended * premultiplied(tint) * sweep() * maskCoverage();
}
