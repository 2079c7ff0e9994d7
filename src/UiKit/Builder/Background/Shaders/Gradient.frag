// A gradient of up to six keys. Unused slots repeat the last colour, so there is no loop and no branch.
in vec2 offset; out vec4 result;
uniform vec4 _GradientColors0; uniform vec4 _GradientColors1; uniform vec4 _GradientColors2;
uniform vec4 _GradientColors3; uniform vec4 _GradientColors4; uniform vec4 _GradientColors5;
uniform float _GradientTimes0; uniform float _GradientTimes1; uniform float _GradientTimes2;
uniform float _GradientTimes3; uniform float _GradientTimes4; uniform float _GradientTimes5;
uniform float _InvertDirection; uniform float storesSunlight;

float ramp(float from, float to, float t) { return clamp((t - from) / max(to - from, 1e-5), 0., 1.); }

void main() {
    float t = abs(_InvertDirection - min(length(offset), 1.));
    vec3 c = mix(_GradientColors0.rgb, _GradientColors1.rgb, ramp(_GradientTimes0, _GradientTimes1, t));
    c = mix(c, _GradientColors2.rgb, ramp(_GradientTimes1, _GradientTimes2, t));
    c = mix(c, _GradientColors3.rgb, ramp(_GradientTimes2, _GradientTimes3, t));
    c = mix(c, _GradientColors4.rgb, ramp(_GradientTimes3, _GradientTimes4, t));
    c = mix(c, _GradientColors5.rgb, ramp(_GradientTimes4, _GradientTimes5, t));
    result = vec4(c, 1. - storesSunlight);          // in the static layer, opacity 0 says that no shadow falls here
}
