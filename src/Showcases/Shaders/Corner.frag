// One colour in the upper left corner, the source elsewhere.
in vec2 uv; out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1.);
void main() { result = uv.x < .5 && uv.y < .35 ? _Color : texture(_MainTex, uv); }
