// Boxes, icons, letters and pictures of the interface. Colours leave premultiplied.
#include Interface.glsl

void main() {
    result = paint() * maskCover();
}
