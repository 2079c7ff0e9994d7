// Composites a cached, premultiplied canvas.
in vec2 uv; out vec4 result;
uniform sampler2D layer;
void main() { result = texture(layer, uv); }
