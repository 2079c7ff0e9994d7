// A gradient that was evaluated into a texture before.
in vec2 uv; out vec4 result;
uniform sampler2D _MainTex; uniform float storesSunlight;

void main() { result = vec4(texture(_MainTex, uv).rgb, 1. - storesSunlight); }
