// A blur along one direction.
in vec2 uv; out vec4 result;
uniform sampler2D source; uniform vec2 blurStep; uniform float blurStrength;

void main() {
    vec3 sum = texture(source, uv).rgb; float all = 1.;
    for (int i = 1; i <= 6; i++) {
        float weight = exp(-float(i * i) / 12.);
        sum += weight * (texture(source, uv + blurStep * float(i)).rgb + texture(source, uv - blurStep * float(i)).rgb);
        all += 2. * weight;
    }
    result = vec4(sum / all, blurStrength);
}
