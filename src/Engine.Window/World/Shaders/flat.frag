// Unlit pictures: sky, effects, cursors. Textures come multiplied by their alpha.
in vec2 uv;
in vec4 color;
out vec4 result;
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1, 1, 0, 0);
uniform vec4 _Color = vec4(1), _color = vec4(1);
uniform float uAdds;

void main() {
    vec4 tint = color * _Color * _color;
    result = texture(_MainTex, uv * _MainTex_ST.xy + _MainTex_ST.zw) * vec4(tint.rgb * tint.a, tint.a);
    if (uAdds > .5) result.a = 0.;
}
