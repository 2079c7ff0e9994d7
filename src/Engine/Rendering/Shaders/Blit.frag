// Copies a texture unchanged.
in vec2 uv; out vec4 result;
uniform sampler2D _MainTex;
void main() { result = vec4(texture(_MainTex, uv).rgb, 1.); }
