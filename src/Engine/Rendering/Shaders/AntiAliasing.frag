// Anti-aliasing: where the luminance changes sharply, the image is blurred along the edge, never across it.
out vec4 result;
uniform sampler2D source; uniform vec2 resolution;

const vec4 brightness = vec4(.35, .55, .10, 0.);

#ifdef HIGH
vec4 at(vec2 offset) { return textureLod(source, (gl_FragCoord.xy + offset) / resolution, 0.); }

void main() {
    float rising = dot(at(vec2(.5, .5)) - at(vec2(-.5, -.5)), brightness), falling = dot(at(vec2(.5, -.5)) - at(vec2(-.5, .5)), brightness);
    // Most pixels lie on no edge, and leave before the other four samples.
    if (abs(rising) + abs(falling) < .05) discard;
    vec2 along = vec2(falling - rising, rising + falling), size = abs(along) + .004;
    // The flatter an edge, the longer its steps.
    along *= clamp(.3 * max(size.x, size.y) / min(size.x, size.y), .6, 1.5) / max(size.x, size.y);
    result = (at(along * .35) + at(along * -.35) + at(along) + at(-along)) * .25;
}
#else
// Five plain fetches: each step is softened over its nearest neighbours only.
vec4 at(int x, int y) { return texelFetch(source, clamp(ivec2(gl_FragCoord.xy) + ivec2(x, y), ivec2(0), ivec2(resolution) - 1), 0); }

void main() {
    vec4 here = at(0, 0), beside = (at(-1, 0) + at(1, 0)) * .5, over = (at(0, -1) + at(0, 1)) * .5;
    float upright = abs(dot(beside - here, brightness)), level = abs(dot(over - here, brightness));
    result = mix(here, (beside * level + over * upright) / (upright + level + .0001), .62 * smoothstep(.01, .06, upright + level));
}
#endif
