#version 330
// A picture over the whole picture.
layout(location=0) in vec3 aPosition;  // -1..1 square
out vec2 vPlace;
void main() {
  gl_Position = vec4(aPosition.xy, 0.0, 1.0);
  vPlace = aPosition.xy * 0.5 + 0.5;
}
