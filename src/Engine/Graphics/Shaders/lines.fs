#version 330
in vec2 vPlace;
uniform sampler2D _MainTex;
uniform vec4 _LineColor, _LineBlend, _LineVertFreq, _VerticalOffset;
out vec4 oColour;
void main() {
  vec3 c = texture(_MainTex, vPlace).rgb;
  float line = 0.5 + 0.5 * sin((vPlace.y + _VerticalOffset.x) * _LineVertFreq.x);
  oColour = vec4(mix(c, c * _LineColor.rgb * line, _LineBlend.x), 1.0);
}
