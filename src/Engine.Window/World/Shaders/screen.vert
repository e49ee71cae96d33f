// One triangle that covers the target.
layout(location = 0) in vec3 aPosition;
out vec2 uv;
void main() {
    uv = aPosition.xy * .5 + .5;
    gl_Position = vec4(aPosition.xy, 0, 1);
}
