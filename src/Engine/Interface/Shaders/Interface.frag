// Boxes, icons, glyphs and textures of the UI. The output is premultiplied.
#include Interface.glsl

void main() {
    result = paint() * maskCoverage();
}
