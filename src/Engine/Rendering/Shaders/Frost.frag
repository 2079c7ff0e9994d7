// A blur along one direction.
in vec2 uv; out vec4 result;
uniform sampler2D clear; uniform vec2 smear; uniform float frost;

void main() {
    vec3 sum = texture(clear, uv).rgb; float all = 1.;
    for (int i = 1; i <= 6; i++) {
        float weight = exp(-float(i * i) / 12.);
        sum += weight * (texture(clear, uv + smear * float(i)).rgb + texture(clear, uv - smear * float(i)).rgb);
        all += 2. * weight;
    }
    result = vec4(sum / all, frost);
}
