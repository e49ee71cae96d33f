in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _offsetAndWeight[7];

void main() {
    result = vec4(0);
    for (int i = 0; i < 7; i++) result += texture(_MainTex, uv + _offsetAndWeight[i].xy) * _offsetAndWeight[i].z;
}
