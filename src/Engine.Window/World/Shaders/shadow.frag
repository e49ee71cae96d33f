// A soft round shadow, or the picture of a projector, on the ground below it.
in vec3 position;
out vec4 result;
uniform vec4 _Projector[4];
uniform vec4 _color = vec4(.106, .137, .314, .42);

void main() {
    vec4 p = vec4(position, 1);
    vec3 at = vec3(dot(_Projector[0], p), dot(_Projector[1], p), dot(_Projector[2], p)) / dot(_Projector[3], p);
    if (abs(at.z) > 1.) discard;
    float a = _color.a * smoothstep(1., .45, length(at.xy));
    if (a <= 0.) discard;
    result = vec4(_color.rgb * a, a);
}
