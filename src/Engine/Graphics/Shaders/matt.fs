#version 330
in vec3 vMultiply;
in vec4 vAdd;
in vec2 vPlace;
uniform sampler2D _MainTex;
#ifdef BLEND
uniform sampler2D _AltTex;
uniform vec4 _Ammount;               // from the first sheet to the second
#endif
out vec4 oColour;
void main() {
  vec3 t = texture(_MainTex, vPlace).rgb;
#ifdef BLEND
  t = mix(t, texture(_AltTex, vPlace).rgb, _Ammount.x);
#endif
  oColour = vec4(t * vMultiply, 0.0) + vAdd;
}
