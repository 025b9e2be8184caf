#version 330
in vec2 vPlace;
uniform sampler2D _MainTex, _MaskTex;
uniform vec4 uBreadth;
uniform vec4 _MaskBlend, _MaskSize;  // size: tiles across the picture's height, 1 when 0
out vec4 oColour;
void main() {
  vec3 c = texture(_MainTex, vPlace).rgb;
  vec3 mask = texture(_MaskTex, fract(vec2(vPlace.x * 0.5625 * uBreadth.x, 1.0 - vPlace.y) * max(_MaskSize.x, 1.0))).rgb;
  oColour = vec4(mix(c, c * mask, _MaskBlend.x), 1.0);
}
