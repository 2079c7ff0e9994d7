// Stands in for a shader that does not compile.
out vec4 result;
void main() { result = vec4(mix(vec3(1., 0., .8), vec3(.1), mod(floor(gl_FragCoord.x / 8.) + floor(gl_FragCoord.y / 8.), 2.)), 1.); }
