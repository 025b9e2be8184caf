#version 330
// An old screen of one colour: the picture's lightness in that colour, its own colours shining through.
in vec2 vPlace;
uniform sampler2D _MainTex;
uniform vec4 _MainColor, _GreenIntensity, _BackgroundIntensity, _EffectIntensity;
out vec4 oColour;
vec3 hue(vec3 c) { return normalize(c - dot(c, vec3(1.0 / 3.0)) + 1e-5); }
void main() {
  vec3 c = texture(_MainTex, vPlace).rgb;
  float light = pow(dot(c, vec3(0.30, 0.59, 0.11)), 1.7);                 // with one colour, only steep steps tell things apart
  vec3 screen = _MainColor.rgb * (light * (0.6 + _GreenIntensity.x) + _BackgroundIntensity.x * 0.25);
  screen += c * (0.5 - 0.5 * _GreenIntensity.x);
  // What burns would be put out, since it is colourful and not light. The less it has of the screen's colour, the sooner it counts.
  float colourful = max(c.r, max(c.g, c.b)) - min(c.r, min(c.g, c.b));
  float burning = smoothstep(0.52, 0.66, colourful * (1.0 - 0.25 * dot(hue(c), hue(_MainColor.rgb))));
  screen = mix(screen, c, 0.85 * burning);
  screen *= 0.94 + 0.06 * cos(gl_FragCoord.y * 2.0943951);               // a line every three pixels
  vec2 s = vPlace * 2.0 - 1.0;
  screen *= 1.0 - 0.14 * dot(s, s);
  oColour = vec4(mix(c, screen, clamp(_EffectIntensity.x, 0.0, 1.0)), 1.0);
}
