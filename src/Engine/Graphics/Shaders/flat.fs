#version 330
in vec2 vPlace;
in vec4 vColour;
#ifdef FADES
in float vAcross;
uniform vec4 uCanvas;
#endif
uniform sampler2D uSheet;
uniform vec4 uStraight;              // x: 1 when the picture's colours were not yet multiplied by its alpha
out vec4 oColour;
void main() {
  vec4 t = texture(uSheet, vPlace);
  t.rgb *= mix(1.0, t.a, uStraight.x);
  oColour = vec4(t.rgb * vColour.rgb, t.a) * vColour.a;
#ifdef FADES
  oColour *= 1.0 - smoothstep(0.0, 1.0, (abs(vAcross) - uCanvas.z) * uCanvas.w); // softly, or the eye would see a line where it begins
#endif
}
