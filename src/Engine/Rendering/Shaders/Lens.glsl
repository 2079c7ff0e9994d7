// The projection warp; it must match Lens.Warp.
uniform vec4 lens;                  // tilt, play depth, vista length, horizon
uniform float lensX;                // of the camera

vec3 warp(vec3 p) {
    if (lens.z <= 0.) return p;
    float size = lens.z / (lens.z + max(p.z - lens.y, 0.));
    float y = p.y + lens.x * min(p.z, lens.y);
    return vec3(lensX + (p.x - lensX) * size, lens.w + (y - lens.w) * size, p.z);
}
