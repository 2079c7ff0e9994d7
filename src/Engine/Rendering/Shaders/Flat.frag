// Unlit textures and shapes.
in vec4 tint; in vec2 uv; out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1.);
uniform vec4 _HighlightColor = vec4(1.);        // over all of a thing that has several colours

void main() {
    result = texture(_MainTex, uv) * tint * _Color * _HighlightColor;
    if (result.a < .004) discard;
}
