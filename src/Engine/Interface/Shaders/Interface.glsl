// The base of UI shaders: paint() returns the element's default colour.
in vec2 uv; in vec4 tint; in vec2 maskOffset;
flat in vec4 shapeData; flat in float quadKind; flat in vec3 maskShape;
out vec4 result;

uniform sampler2D _Icons;       // premultiplied
uniform sampler2D _Glyphs;     // distance to each glyph's edge; in alpha with its counters filled
uniform sampler2D _MainTex;     // the texture of an image that is not an icon
uniform vec4 _GlyphScale = vec4(56., .32, 0., 0.);     // texels of an em, and em between the least and the greatest distance

// The pixel's coverage, for a signed distance d (negative inside) and the size of a pixel.
float coverage(float d, float pixel, float blur) {
    if (blur > pixel) return 1. - smoothstep(-blur, blur, d);
    return clamp(.5 - d / pixel, 0., 1.);
}

float boxDistance(vec2 p, vec2 halfSize, float radius) {
    vec2 q = abs(p) - halfSize + radius;
    return length(max(q, 0.)) + min(max(q.x, q.y), 0.) - radius;
}

// The radial fill: hides the fraction of a texture that is swept from the top.
float sweep() {
    if (shapeData.z == 0.) return 1.;
    vec2 way = (uv - shapeData.xy) * vec2(shapeData.w, 1.);
    float turn = fract(atan(way.x, -way.y) / 6.2831853);
    return step(turn, 1. - shapeData.z);
}

vec4 paintBox(vec4 color, float pixel) { return color * coverage(boxDistance(uv, shapeData.xy, shapeData.z), pixel, shapeData.w); }

vec4 paintIcon() { return texture(_Icons, uv) * vec4(tint.rgb, 1.) * tint.a * sweep(); }

vec4 paintGlyph(vec4 color, float pixel) {
    float em = float(textureSize(_Glyphs, 0).x) / _GlyphScale.x;             // width of the texture in em
    vec4 near = texture(_Glyphs, uv);
    float d = (.5 - (shapeData.z > .5 ? near.a : near.r)) * _GlyphScale.y - shapeData.x;
    return color * coverage(d, pixel * em, shapeData.y);
}

vec4 paintTexture() {
    vec4 texel = texture(_MainTex, uv) * tint;
    return vec4(texel.rgb * texel.a, texel.a) * sweep();
}

// The engine's own shader variants are each compiled for one kind.
vec4 paint() {
    float pixel = length(vec2(dFdx(uv.x), dFdy(uv.x)));
    vec4 color = vec4(tint.rgb * tint.a, tint.a);
#ifdef ONLY
    return ONLY == 0 ? paintBox(color, pixel) : ONLY == 1 ? paintIcon() : ONLY == 2 ? paintGlyph(color, pixel) : paintTexture();
#else
    return quadKind < .5 ? paintBox(color, pixel) : quadKind < 1.5 ? paintIcon() : quadKind < 2.5 ? paintGlyph(color, pixel)
        : paintTexture();
#endif
}

float maskCoverage() {
#ifdef MASKED
    if (MASKED == 0) return 1.;
#endif
    if (maskShape.x <= 0.) return 1.;
    float pixel = length(vec2(dFdx(maskOffset.x), dFdy(maskOffset.x)));
    return coverage(boxDistance(maskOffset, maskShape.xy, maskShape.z), pixel, 0.);
}
