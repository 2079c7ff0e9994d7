// The base of UI shaders: paint() returns the element's default colour.
in vec2 uv; in vec4 tint; in vec2 maskAt;
flat in vec4 form; flat in float sort; flat in vec3 maskForm;
out vec4 result;

uniform sampler2D _Icons;       // premultiplied
uniform sampler2D _Letters;     // distance to each glyph's edge; in alpha with its counters filled
uniform sampler2D _MainTex;     // the texture of an image that is not an icon
uniform vec4 _LetterScale = vec4(56., .32, 0., 0.);     // texels of an em, and em between the least and the greatest distance

// The pixel's coverage, for a signed distance d (negative inside) and the size of a pixel.
float cover(float d, float pixel, float blur) {
    if (blur > pixel) return 1. - smoothstep(-blur, blur, d);
    return clamp(.5 - d / pixel, 0., 1.);
}

float boxDistance(vec2 p, vec2 halfSize, float radius) {
    vec2 q = abs(p) - halfSize + radius;
    return length(max(q, 0.)) + min(max(q.x, q.y), 0.) - radius;
}

// The radial fill: hides the fraction of a texture that is swept from the top.
float sweep() {
    if (form.z == 0.) return 1.;
    vec2 way = (uv - form.xy) * vec2(form.w, 1.);
    float turn = fract(atan(way.x, -way.y) / 6.2831853);
    return step(turn, 1. - abs(form.z)) * step(0., form.z) + step(1. - turn, 1. - abs(form.z)) * step(form.z, 0.);
}

vec4 paintBox(vec4 ink, float pixel) { return ink * cover(boxDistance(uv, form.xy, form.z), pixel, form.w); }

vec4 paintIcon() { return texture(_Icons, uv) * vec4(tint.rgb, 1.) * tint.a * sweep(); }

vec4 paintLetter(vec4 ink, float pixel) {
    float em = float(textureSize(_Letters, 0).x) / _LetterScale.x;             // width of the texture in em
    vec4 near = texture(_Letters, uv);
    float d = (.5 - (form.z > .5 ? near.a : near.r)) * _LetterScale.y - form.x;
    return ink * cover(d, pixel * em, form.y);
}

vec4 paintPicture() {
    vec4 picture = texture(_MainTex, uv) * tint;
    return vec4(picture.rgb * picture.a, picture.a) * sweep();
}

// The engine's own shader variants are each compiled for one kind.
vec4 paint() {
    float pixel = length(vec2(dFdx(uv.x), dFdy(uv.x)));
    vec4 ink = vec4(tint.rgb * tint.a, tint.a);
#ifdef ONLY
    return ONLY == 0 ? paintBox(ink, pixel) : ONLY == 1 ? paintIcon() : ONLY == 2 ? paintLetter(ink, pixel) : paintPicture();
#else
    return sort < .5 ? paintBox(ink, pixel) : sort < 1.5 ? paintIcon() : sort < 2.5 ? paintLetter(ink, pixel) : paintPicture();
#endif
}

float maskCover() {
#ifdef MASKED
    if (MASKED == 0) return 1.;
#endif
    if (maskForm.x <= 0.) return 1.;
    float pixel = length(vec2(dFdx(maskAt.x), dFdy(maskAt.x)));
    return cover(boxDistance(maskAt, maskForm.xy, maskForm.z), pixel, 0.);
}
