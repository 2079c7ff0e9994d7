// A quad over the whole target, at the far plane. For every type of gradient, the length of "offset" is the position on it.
in vec3 vertexPosition; in vec2 vertexTexCoord;
out vec2 uv; out vec2 offset;
uniform float _HORIZONTAL_GRADIENT; uniform float _VERTICAL_GRADIENT; uniform float _RADIAL_FIT_GRADIENT;
uniform float _RADIAL_ASPECT_WIDTH_GRADIENT; uniform float _RADIAL_ASPECT_HEIGHT_GRADIENT;
uniform float _ScreenRatioWidthDividedByHeight; uniform float _ScreenRatioHeightDividedByWidth; uniform vec4 _GradientOrigin;

void main() {
    uv = vertexTexCoord;
    vec2 radial = (uv - _GradientOrigin.xy) * 2.;
    offset = uv * vec2(_HORIZONTAL_GRADIENT, _VERTICAL_GRADIENT) + radial * _RADIAL_FIT_GRADIENT
        + radial * vec2(1., _ScreenRatioHeightDividedByWidth) * _RADIAL_ASPECT_WIDTH_GRADIENT
        + radial * vec2(_ScreenRatioWidthDividedByHeight, 1.) * _RADIAL_ASPECT_HEIGHT_GRADIENT;
    gl_Position = vec4(vertexPosition.xy, .99999, 1.);
}
