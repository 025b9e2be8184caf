#version 330
// Film: moving grain, a little less colour, darker corners.
in vec2 vPlace;
uniform sampler2D _MainTex;
uniform vec4 _Intensity, _Moment;
out vec4 oColour;
void main() {
  vec3 c = texture(_MainTex, vPlace).rgb;
  vec2 p = floor(gl_FragCoord.xy / 1.5) + floor(_Moment.x * 24.0) * vec2(17.0, 59.0);
  float grain = fract(sin(dot(mod(p, 4096.0), vec2(12.9898, 78.233))) * 43758.5453) - 0.5;
  vec2 s = vPlace * 2.0 - 1.0;
  vec3 film = mix(vec3(dot(c, vec3(0.30, 0.59, 0.11))), c, 0.72) * vec3(1.04, 1.0, 0.93);
  film = (film + grain * 0.14) * (1.0 - 0.16 * dot(s, s));
  oColour = vec4(mix(c, film, _Intensity.x), 1.0);
}
