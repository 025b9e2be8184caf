#version 330
// Flat quads in the world: shadows, floor light, halos, beams, trails, sparks.
layout(location=0) in vec3 aPosition;  // -1..1 square
layout(location=1) in vec2 aPlace;
layout(location=4) in vec4 iX;       // xy: the quad's two axes  z: column on the sheet  w: centre
layout(location=5) in vec4 iY;       //                          z: row on the sheet
layout(location=6) in vec4 iZ;       //                          z: share of the fog
layout(location=7) in vec4 iLook;    // colour; a: 1 paints over, 0 adds light
uniform mat4 uView;
uniform vec4 uFog;
uniform vec4 _Color;
out vec2 vPlace;
out vec4 vColour;
void main() {
  vec2 q = aPosition.xy;
  vec3 w = vec3(dot(iX.xy, q) + iX.w, dot(iY.xy, q) + iY.w, dot(iZ.xy, q) + iZ.w);
  gl_Position = uView * vec4(w, 1.0);
  float fog = clamp((gl_Position.w - uFog.x) * uFog.y, 0.0, 1.0) * uFog.z * iZ.z;
  vPlace = (aPlace * 0.94 + 0.03 + vec2(iX.z, iY.z)) * 0.25;
  vColour = vec4(iLook.rgb * _Color.rgb, iLook.a) * (_Color.a * (1.0 - fog));
}
