#version 330
// The ground far below the path: one great square, pushed to the far end of the depth range and drawn after everything
// solid, so that only what is still open gets shaded.
layout(location=0) in vec3 aPosition;
layout(location=4) in vec4 iX;
layout(location=5) in vec4 iY;
layout(location=6) in vec4 iZ;
uniform mat4 uView;
uniform vec4 uShift;
uniform vec4 _Repeat;                // units that a sheet covers
out vec2 vPlace;
out float vDistance;
void main() {
  vec4 p = vec4(aPosition, 1.0);
  vec3 w = vec3(dot(iX, p), dot(iY, p), dot(iZ, p));
  gl_Position = uView * vec4(w, 1.0);
  vDistance = gl_Position.w;
  gl_Position.z = gl_Position.w;
  vPlace = w.xy / _Repeat.x + uShift.xy;
}
