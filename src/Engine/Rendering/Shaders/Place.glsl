// Bends the world into a vista: the same as Lens.Place.
uniform vec4 lens;                  // tilt, play depth, vista length, horizon
uniform vec2 lensPlace;             // x of the camera, and the depth in front of which nothing is bent

vec3 place(vec3 p) {
    if (lens.z <= 0.) return p;
    float size = lens.z / (lens.z + max(p.z - lens.y, 0.));
    float y = p.y + (p.z < lensPlace.y ? 0. : lens.x * min(p.z, lens.y));
    return vec3(lensPlace.x + (p.x - lensPlace.x) * size, lens.w + (y - lens.w) * size, p.z);
}
