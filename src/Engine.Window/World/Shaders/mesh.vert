// Every mesh comes through here: stiff ones, bodies with bones, and the wider copies that make outlines.
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec3 aOutline;
layout(location = 3) in vec2 aUv;
layout(location = 4) in vec2 aUv2;
layout(location = 5) in vec4 aColor;
layout(location = 6) in vec4 aFinish;      // kind, openness, distance into the trim
layout(location = 7) in vec4 aTrimColor;
layout(location = 8) in vec4 aBones;
layout(location = 9) in vec4 aWeights;

uniform mat4 uCamera, uModel;
uniform vec4 uBones[192];
uniform float uSkinned;
uniform vec4 uOutline;                     // on, size of a pixel across and up, line width at one unit away
uniform float uLift;
uniform float _offset, _offsetZ, _offsetFactor, _offsetUnits;

out vec3 position, normal, rest;
out vec2 uv, uv2;
out vec4 color, trimColor;
flat out float kind;
out vec2 surface;                           // openness, distance into the trim

void main() {
    vec4 p = vec4(aPosition, 1);
    vec3 n = aNormal, away = aOutline;
    if (uSkinned > 0.5) {
        vec4 w = aWeights / dot(aWeights, vec4(1)), x = vec4(0), y = vec4(0), z = vec4(0);
        for (int i = 0; i < 4; i++) {
            int bone = int(aBones[i] + 0.5) * 3;
            x += uBones[bone] * w[i];
            y += uBones[bone + 1] * w[i];
            z += uBones[bone + 2] * w[i];
        }
        p = vec4(dot(x, p), dot(y, p), dot(z, p), 1);
        n = vec3(dot(x.xyz, n), dot(y.xyz, n), dot(z.xyz, n));
        away = vec3(dot(x.xyz, away), dot(y.xyz, away), dot(z.xyz, away));
    } else {
        p = uModel * p;
        n = mat3(uModel) * n;
        away = mat3(uModel) * away;
    }
    p.y += _offset;
    position = p.xyz;
    normal = n;
    rest = aPosition;
    uv = aUv;
    uv2 = aUv2;
    color = aColor;
    trimColor = aTrimColor;
    kind = aFinish.x;
    surface = aFinish.yz;
    gl_Position = uCamera * p;
    gl_Position.z += (_offsetZ + _offsetFactor + _offsetUnits - uLift) * gl_Position.w;
    if (uOutline.x > 0.5) {
        // Lines get thinner with distance, but neither vanish nor grow fat.
        vec2 aside = (uCamera * vec4(away, 0)).xy;
        float width = clamp(uOutline.w / gl_Position.w, 0.85, 2.1);
        gl_Position.xy += aside / max(length(aside), 1e-5) * width * uOutline.yz * gl_Position.w;
        gl_Position.z += 0.0005 * gl_Position.w;
    }
}
