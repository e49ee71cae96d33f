// Only what shines by itself: the scene notes that in its alpha.
in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;

void main() {
    vec4 c = texture(_MainTex, uv);
    result = vec4(c.rgb * (1. - c.a), 1);
}
