// Writes depth only, for the shadow map.
void main() { }
