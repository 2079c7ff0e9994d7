// A stored part of the interface as it is, premultiplied.
in vec2 uv; out vec4 result;
uniform sampler2D layer;
void main() { result = texture(layer, uv); }
