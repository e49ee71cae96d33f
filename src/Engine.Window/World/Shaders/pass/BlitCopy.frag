in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _scaleOffset = vec4(1, 1, 0, 0), _color = vec4(1);
uniform float USE_COLOR;

void main() {
    // Pictures may be set to repeat, but the opposite edge must not shine in.
    vec2 half_ = .5 / vec2(textureSize(_MainTex, 0));
    result = texture(_MainTex, clamp(uv * _scaleOffset.xy + _scaleOffset.zw, half_, 1. - half_));
    if (USE_COLOR > .5) result.rgb *= _color.rgb;
}
