#version 330
in vec2 vPlace;
in float vDistance;
uniform vec4 uScreen;                // left, bottom, 1 / width, 1 / height of the screen; the picture may go on beside it
uniform vec4 uSkyLow, uSkyHigh, uSkyGlow;
uniform vec4 _Ground, _GroundEnd;    // how much of the ground shows; the distance where it is lost
uniform sampler2D _MainTex;
#ifdef BLEND
uniform sampler2D _AltTex;
uniform vec4 _Ammount;
#endif
out vec4 oColour;
void main() {
  vec2 s = (gl_FragCoord.xy - uScreen.xy) * uScreen.zw;
  vec2 d = (s - vec2(0.5, 1.05)) * vec2(1.1, 1.5);
  vec3 c = mix(uSkyLow.rgb, uSkyHigh.rgb, s.y) + uSkyGlow.rgb * max(1.0 - dot(d, d), 0.0);
  vec3 ground = texture(_MainTex, vPlace).rgb;
#ifdef BLEND
  ground = mix(ground, texture(_AltTex, vPlace).rgb, _Ammount.x);
#endif
  oColour = vec4(mix(c, ground, max(1.0 - vDistance / _GroundEnd.x, 0.0) * _Ground.x), 1.0);
}
