// Colours the cells of a map, one pixel of a small texture for each, with a light border.
in vec2 uv;
out vec4 result;
uniform sampler2D _indexTex;
uniform vec4 _indexTex_ST = vec4(1, 1, 0, 0);
uniform float _opacity = 1., WITH_MASK;
uniform float uTime;

void main() {
    vec4 cell = texture(_indexTex, uv * _indexTex_ST.xy + _indexTex_ST.zw);
    vec2 in_ = fract(uv), edge = min(in_, 1. - in_);
    float rim = min(edge.x, edge.y), blur = max(fwidth(uv.x), fwidth(uv.y));
    float line = smoothstep(.055 + blur, .055 - blur, rim) * smoothstep(.012 - blur, .012 + blur, rim);

    // A masked area breathes, so that it stands out from the plain one below it.
    float strength = WITH_MASK > .5 ? .80 + .15 * sin(uTime * 4. + (uv.x + uv.y) * .8) : 1.;
    float inside = smoothstep(.012 - blur, .012 + blur, rim) * strength;
    vec4 fill = vec4(mix(cell.rgb, vec3(cell.a), .22), cell.a) * inside;
    vec4 c = mix(fill, vec4(mix(cell.rgb, vec3(cell.a), .85), cell.a) * .95, line);
    result = c * _opacity;
}
