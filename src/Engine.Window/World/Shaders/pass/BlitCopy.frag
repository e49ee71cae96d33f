in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _scaleOffset = vec4(1, 1, 0, 0), _color = vec4(1);
uniform float USE_COLOR;

void main() {
    result = texture(_MainTex, uv * _scaleOffset.xy + _scaleOffset.zw);
    if (USE_COLOR > .5) result.rgb *= _color.rgb;
}
