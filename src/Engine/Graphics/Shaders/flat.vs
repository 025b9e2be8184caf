#version 330
// Flat quads of the screens, in canvas units around the middle of the picture.
layout(location=0) in vec2 aPosition;
layout(location=1) in vec2 aPlace;
layout(location=2) in vec4 aColour;
uniform vec4 uCanvas;                // xy: from canvas units to the picture's -1..1  z: half the screen  w: 1 / what fades beside it
out vec2 vPlace;
out vec4 vColour;
#ifdef FADES
out float vAcross;
#endif
void main() {
  gl_Position = vec4(aPosition * uCanvas.xy, 0.0, 1.0);
  vPlace = aPlace;
  vColour = aColour;
#ifdef FADES
  vAcross = aPosition.x;
#endif
}
