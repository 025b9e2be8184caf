#version 330
// Lacquer and crystal: the ball and its pieces, gems, crowns.
layout(location=0) in vec3 aPosition;
layout(location=1) in vec2 aPlace;
layout(location=2) in vec3 aNormal;
layout(location=3) in vec4 aMarks;
layout(location=4) in vec4 iX;
layout(location=5) in vec4 iY;
layout(location=6) in vec4 iZ;
layout(location=7) in vec4 iLook;    // heat 0..1, brightness, shift on the sheet
uniform mat4 uView;
uniform vec4 uEye, uShift, uTime;
uniform vec4 _Alpha, _AinmSpeed;
out vec3 vNormal, vWay, vOwn;
out vec2 vPlace;
out vec4 vLook;                      // heat, height in the world, glow, brightness
flat out float vAlpha;
void main() {
  vec4 p = vec4(aPosition, 1.0);
  vec3 w = vec3(dot(iX, p), dot(iY, p), dot(iZ, p));
  vNormal = vec3(dot(iX.xyz, aNormal), dot(iY.xyz, aNormal), dot(iZ.xyz, aNormal));
  vWay = uEye.xyz - w;
  vOwn = aPosition;
  vPlace = aPlace + iLook.zw + uShift.xy;
  vLook = vec4(iLook.x, w.z, aMarks.b, aMarks.r * iLook.y);
  float breath = 0.85 + 0.15 * cos(uTime.x * _AinmSpeed.x * 6.2831853);
  vAlpha = _Alpha.x * mix(1.0, breath, step(0.001, _AinmSpeed.x));
  gl_Position = uView * vec4(w, 1.0);
}
