in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _focus = vec4(.5);
uniform float _strength;

void main() {
    const int taps = 12;
    vec4 sum = vec4(0);
    for (int i = 0; i < taps; i++) sum += texture(_MainTex, mix(uv, _focus.xy, _strength * .25 * float(i) / float(taps)));
    result = sum / float(taps);
}
