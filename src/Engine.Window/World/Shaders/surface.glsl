// What all solid things share: corners from the mesh, the drawn finishes, fog.
in vec3 position, normal, rest;
in vec2 uv, uv2;
in vec4 color, trimColor;
flat in float kind;
in vec2 surface;                            // openness, distance into the trim
out vec4 result;

uniform vec3 uEye;
uniform vec3 uSun;
uniform vec4 uOutline;
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1, 1, 0, 0);
uniform vec4 _fogParam, _fogColor;
uniform float BGMASK_ON;

const float CLOTH = 0., SKIN = 1., HAIR = 2., LEAF = 3., CLAY = 4., GLOW = 5., JELLY = 6., METAL = 7., PAINTED = 8., WATER = 9.;
const vec3 INK = vec3(.106, .137, .314);

vec3 surfaceNormal() {
    // Merged maps bring no normals.
    return dot(normal, normal) > 1e-4 ? normalize(normal) : normalize(cross(dFdy(position), dFdx(position)));
}

// The second colour begins where the distance runs through zero.
vec3 trimmed(vec3 base) {
    float width = max(fwidth(surface.y), 1e-5);
    return mix(base, trimColor.rgb, smoothstep(-width, width, surface.y));
}

// Two tones with a sharp border; folds move the border instead of darkening, and shadows are tinted, never grey.
float tone(float facing) {
    float border = .08 + (1. - surface.x) * .85;
    return smoothstep(border - .045, border + .045, facing);
}

vec3 shade() {
    return kind == SKIN ? vec3(.91, .73, .74) : kind == HAIR ? vec3(.76, .62, .70) : kind == LEAF ? vec3(.55, .70, .76)
        : kind == JELLY ? vec3(.76, .80, .94) : vec3(.68, .64, .84);
}

// Highlights of metal, jelly and things that shine by themselves, and light round the edges.
vec3 polished(vec3 c, vec3 base, vec3 n, float light) {
    vec3 view = normalize(uEye - position);
    float away = 1. - max(dot(n, view), 0.), shine = max(dot(n, normalize(uSun + view)), 0.);
    if (kind == METAL) {
        c = mix(c, vec3(1), .5 * smoothstep(.90, .95, shine) * light);
        c = mix(c, c * vec3(.74, .80, 1.), away * away * .6);
    }
    if (kind == JELLY) c = mix(mix(c, base * 1.15 + .12, smoothstep(.45, .95, away) * .8), vec3(1), smoothstep(.978, .984, shine) * .85);
    if (kind == GLOW) return base * mix(1.12, .96, away);
    float edge = smoothstep(.70, .80, away) * smoothstep(-.15, .35, dot(n, normalize(uSun + vec3(0, .3, 0))));
    return c + edge * smoothstep(.45, .8, surface.x) * (kind == SKIN ? .3 : .9) * vec3(.30, .28, .24) * (.4 + base);
}

vec3 fogged(vec3 c) {
    return mix(c, _fogColor.rgb, clamp((distance(uEye, position) - _fogParam.x) * _fogParam.y, 0., 1.));
}

vec3 inked(vec3 base) {
    return mix(base * base, INK, .62) * .80;
}

// Half there means every second pixel: no order of drawing, no insides showing through.
void thin(float share) {
    const mat4 order = mat4(0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5);
    ivec2 cell = ivec2(gl_FragCoord.xy) & 3;
    if (share < .999 && share * 16. <= order[cell.x][cell.y]) discard;
}

// While the picture passes run, alpha tells them how strongly a place shines: 1 not at all, 0 fully.
vec4 finished(vec3 c, float glow) {
    return vec4(c, BGMASK_ON > .5 ? 1. - glow : 1.);
}
