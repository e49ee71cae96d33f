in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex, _bloomTex, _vignette;
uniform float _bloomStrength, BLOOM_ON, VIGNETTE_ON;

void main() {
    vec3 c = texture(_MainTex, uv).rgb;
    if (BLOOM_ON > .5) {
        vec3 light = min(texture(_bloomTex, uv).rgb * _bloomStrength, vec3(1));
        c += light * (1. - c * .6);
    }
    if (VIGNETTE_ON > .5) c *= texture(_vignette, uv).rgb;
    result = vec4(c, 1);
}
