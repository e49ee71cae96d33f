#include "surface.glsl"

uniform sampler2D uShadows;
uniform mat4 uSunCamera;
uniform float uShadowed, uShadowGrain;
uniform float uTime;
uniform vec4 _ambientLight, _colorMod = vec4(1);
uniform sampler2D _Lightmap;
uniform vec4 _Lightmap_ST = vec4(1, 1, 0, 0);
uniform vec4 _openings[8];                  // the middle of whom one must see, and how far from there they reach; the first without a reach ends them

// How much is left of a place that hides somebody: it stands before them, and higher than their feet.
float leftBefore() {
    const vec3 slim = vec3(1.25, 1, 1.25);
    float left = 1.;
    for (int i = 0; i < 8 && _openings[i].w > 0.; i++) {
        vec3 way = _openings[i].xyz - uEye, here = position - uEye;
        float near = dot(here, way) / dot(way, way);
        if (near < 1. && position.y > _openings[i].y - _openings[i].w * .6) left = min(left, smoothstep(.7, 1., length((here / near - way) * slim) / _openings[i].w));
    }
    return mix(.2, 1., left);
}

// 1 where nothing stands between here and the sun. Over each grain of the shadows a steep slope rises more, and must not shade itself.
float sunlight(float facing) {
    if (uShadowed < .5) return 1.;
    float steep = min(sqrt(max(1. - facing * facing, 0.)) / max(facing, .01), 12.), margin = uShadowGrain * (1. + 2.5 * steep);
    vec3 at = (uSunCamera * vec4(position, 1)).xyz * .5 + .5;
    vec2 texel = 1.2 / vec2(textureSize(uShadows, 0));
    float sum = 0.;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++) sum += step(at.z - margin, texture(uShadows, at.xy + vec2(x, y) * texel).r);
    return sum / 9.;
}

// A glazed tile: dark joint, light upper edge, glaze a little thinner towards the rim.
vec3 glaze(vec3 base) {
    vec2 edge = min(uv, 1. - uv);
    float rim = min(edge.x, edge.y), blur = max(fwidth(uv.x), fwidth(uv.y)) + .001;
    vec3 c = base * mix(.955, 1., smoothstep(.02, .16, rim));
    bool sunny = edge.x < edge.y ? uv.x < .5 : uv.y < .5;
    c = mix(c, sunny ? min(base * 1.12 + .10, vec3(1)) : base * .90, smoothstep(.042, .030, rim) * .75);
    return mix(base * .50 + vec3(.04, .02, .05), c, smoothstep(.011 - blur, .011 + blur, rim));
}

// Neighbouring tiles move together, and never so far that a pattern runs into the next.
vec2 swell() {
    return vec2(.07, .04) * sin(vec2(.9, 1.3) * uTime + position.x * vec2(.8, 1.1) + position.z * vec2(.6, -.7));
}

void main() {
    bool painted = kind == PAINTED || kind == WATER, tile = kind == CLAY || painted;
    if (uOutline.x > .5 && tile) discard;
    if (_openings[0].w > 0.) thin(leftBefore());
    vec3 base = painted ? color.rgb : trimmed(color.rgb);
    if (uOutline.x > .5) {
        result = finished(fogged(inked(base) * _colorMod.rgb), 0.);
        return;
    }
    vec3 n = surfaceNormal(), c;
    float facing = dot(n, uSun);
    if (tile) {
        if (painted) {
            // Patterns lie side by side; the trim's distance is their number.
            vec2 drift = kind == WATER ? swell() : vec2(0);
            vec4 paint = texture(_MainTex, (uv + drift + vec2(floor(surface.y + .5), 0)) * _MainTex_ST.xy + _MainTex_ST.zw);
            base = paint.rgb + base * (1. - paint.a);
            if (kind == WATER) base += .05 * sin(uTime * 1.1 + position.x * 2.3 - position.z * 1.7);
        }
        base = glaze(base);
        float light = min(smoothstep(-.05, .12, facing), sunlight(facing)), side = mix(.93, 1., step(.5, n.y));
        c = base * mix(vec3(.60, .62, .84) * (n.y > .5 ? 1.08 : .98), vec3(side), light) * mix(vec3(.62, .58, .74), vec3(1), surface.x);
    } else {
        base *= texture(_MainTex, uv * _MainTex_ST.xy + _MainTex_ST.zw).rgb;
        float light = min(tone(facing), sunlight(facing));
        c = polished(base * mix(shade(), vec3(1), light), base, n, light);
    }
    c *= texture(_Lightmap, uv2 * _Lightmap_ST.xy + _Lightmap_ST.zw).rgb;
    c = (c + base * _ambientLight.rgb) * _colorMod.rgb;
    result = finished(fogged(c), kind == GLOW ? .7 : 0.);
}
