#version 330
// Surfaces without light: pictures, glass, glowing shells, bars and dials.
layout(location=0) in vec3 aPosition;
layout(location=1) in vec2 aPlace;
layout(location=2) in vec3 aNormal;
layout(location=4) in vec4 iX;
layout(location=5) in vec4 iY;
layout(location=6) in vec4 iZ;
layout(location=7) in vec4 iLook;
uniform mat4 uView;
uniform vec4 uEye, uShift, uFog;
uniform vec4 _FogShare;
out vec2 vPlace;
out float vFacing;                   // 1 towards the eye, 0 at the outline
out float vFog;
out float vBright;
void main() {
  vec4 p = vec4(aPosition, 1.0);
  vec3 w = vec3(dot(iX, p), dot(iY, p), dot(iZ, p));
  vec3 n = normalize(vec3(dot(iX.xyz, aNormal), dot(iY.xyz, aNormal), dot(iZ.xyz, aNormal)) + vec3(0.0, 0.0, 1e-6));
  gl_Position = uView * vec4(w, 1.0);
  vFacing = abs(dot(n, normalize(uEye.xyz - w)));
  vFog = clamp((gl_Position.w - uFog.x) * uFog.y, 0.0, 1.0) * uFog.z * _FogShare.x;
  vPlace = aPlace + iLook.zw + uShift.xy;
  vBright = iLook.y;
}
