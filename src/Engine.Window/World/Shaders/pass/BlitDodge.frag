// Burns the picture towards white, bright places first.
in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _scaleOffset = vec4(1, 1, 0, 0);
uniform float _opacity;

void main() {
    vec3 c = texture(_MainTex, uv * _scaleOffset.xy + _scaleOffset.zw).rgb;
    result = vec4(min(c / max(1. - _opacity * .92, .02) + _opacity * .06, vec3(1)), 1);
}
