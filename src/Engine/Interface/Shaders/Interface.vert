// The whole interface is quads of one vertex format; see InterfaceVertex.cs.
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 vertexUv;      // box: offset from its centre; icon, glyph and texture: UV
layout(location = 2) in vec4 shape;      // box: half width, half height, corner radius, blur; glyph: dilation, blur, 1 for the outline
layout(location = 3) in float kind;      // 0 box, 1 icon, 2 glyph, 3 texture
layout(location = 4) in vec4 color;
layout(location = 5) in vec2 vertexMaskOffset;  // offset from the middle of the mask around it
layout(location = 6) in vec3 mask;       // its half width, half height and corner radius; a width of 0 means no mask

uniform mat4 viewProjection;

out vec2 uv; out vec4 tint; out vec2 maskOffset;
flat out vec4 shapeData; flat out float quadKind; flat out vec3 maskShape;

void main() {
    uv = vertexUv; tint = color; shapeData = shape; quadKind = kind; maskOffset = vertexMaskOffset; maskShape = mask;
    gl_Position = viewProjection * vec4(position, 1.);
}
