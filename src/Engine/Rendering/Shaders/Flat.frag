// Pictures and shapes in their own colours.
in vec4 tint; in vec2 uv; out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1.);

void main() {
    result = texture(_MainTex, uv) * tint * _Color;
    if (result.a < .004) discard;
}
