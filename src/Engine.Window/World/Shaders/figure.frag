#include "surface.glsl"

uniform vec3 uMiddle;                       // of the mesh at rest
uniform mat4 uModel;
uniform vec4 _texParam;                     // where the tiles of eyes and mouth lie, from the first one
uniform float _faceSplit = .25;             // the mouth's share of a tile
uniform vec4 _hairColor0, _hairColor1;      // nothing when transparent
uniform vec4 _directLitColor = vec4(1), _indirectLitColor = vec4(0);
uniform vec4 _fadeColor = vec4(1), _colorMod = vec4(1), _blendColor = vec4(0), _glowColor = vec4(0);
uniform float _glowStrength, _colorMultipler = 1.;
uniform float USE_FADE_COLOR, USE_COLORMOD, COLORBLEND_ON, MONOCHROME_ON, MODE_BLOOM, WITHOUT_LIM;

vec3 baseColor() {
    vec3 base = trimmed(color.rgb);
    if (kind == SKIN) {
        const vec2 tiles = vec2(5, 2);
        vec2 inTile = fract(uv * tiles);
        vec4 face = texture(_MainTex, uv + (inTile.y > _faceSplit ? _texParam.xy : _texParam.zw));
        return base * face.rgb;
    }
    if (kind == HAIR && _hairColor0.a > 0.) return mix(_hairColor1.rgb, _hairColor0.rgb, color.r);
    return base * texture(_MainTex, uv * _MainTex_ST.xy + _MainTex_ST.zw).rgb;
}

// A zigzag ring of light round the crown, on the side of the viewer.
float crown(vec3 n) {
    vec3 at = normalize(rest - uMiddle), view = normalize(transpose(mat3(uModel)) * (uEye - position));
    float turn = atan(at.x, at.z), front = dot(normalize(vec3(view.x, 0, view.z)), normalize(vec3(at.x, 1e-4, at.z)));
    float up = at.y - .42 + .035 * sin(turn * 17.) + .022 * sin(turn * 31. + 1.) + .06 * (1. - front);
    return smoothstep(.062, .040, abs(up)) * smoothstep(.25, .75, front) * smoothstep(.5, .8, surface.x) * .6;
}

void main() {
    vec3 base = baseColor();
    if (USE_FADE_COLOR > .5) thin(_fadeColor.a);
    if (USE_COLORMOD > .5) thin(_colorMod.a);
    vec3 c;
    if (uOutline.x > .5) {
        c = inked(base);
    } else {
        vec3 n = surfaceNormal();
        float light = tone(dot(n, uSun));
        vec3 direct = WITHOUT_LIM > .5 ? vec3(1) : _directLitColor.rgb, around = WITHOUT_LIM > .5 ? vec3(0) : _indirectLitColor.rgb;
        c = base * (mix(shade(), vec3(1), light) * direct + around);
        c = polished(c, base, n, light);
        if (kind == HAIR) c = mix(c, min(base * 1.22 + .22, vec3(1)), crown(n));
    }
    float grey = dot(c, vec3(.3, .59, .11)), glow = kind == GLOW ? .6 : 0.;
    if (MONOCHROME_ON > .5) c = grey * vec3(.92, .95, 1.);
    if (COLORBLEND_ON > .5) c = mix(c, _blendColor.rgb * (.35 + grey), _blendColor.a);
    if (MODE_BLOOM > .5) {
        c = c * _colorMultipler + _glowColor.rgb * _glowStrength * .5;
        glow = max(glow, _glowColor.a * min(_glowStrength, 1.));
    }
    if (USE_FADE_COLOR > .5) c *= _fadeColor.rgb;
    if (USE_COLORMOD > .5) c *= _colorMod.rgb;
    result = finished(fogged(c), glow);
}
