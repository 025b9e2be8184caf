#version 330
in vec2 vPlace;
in float vFacing, vFog, vBright;
uniform vec4 uFogColour;
uniform vec4 uShift;                 // z: 1 when the picture's colours are already multiplied by its alpha
uniform vec4 _Color, _ColorE, _ColorEAlt, _Alpha, _AlPha, _AllPower, _InnerColorPower, _Ammount, _AmmountAlt, _Shape, _Outline, _Core, _Paint, _ShapeOnly;
uniform sampler2D _MainTex;
out vec4 oColour;

// What of the surface shows: 1 a bar filled from the left, 2 a dial with two hands' shares, 3 a ring that bursts,
// 4 a picture uncovered piece by piece.
#ifdef UNCOVERED
float shown() {
  vec2 c = vPlace - 0.5;
  if (_Shape.x < 0.5) return 1.0;
  if (_Shape.x < 1.5) return step(vPlace.x, _Ammount.x);
  float r = length(c) * 2.0;
  if (_Shape.x < 2.5) {
    float turn = fract(atan(c.x, -c.y) / 6.2831853 + 1.0);
    return r < 0.7 ? step(turn, _Ammount.x) : 0.55 * step(turn, _AmmountAlt.x);
  }
  if (_Shape.x < 3.5) {
    float ring = 1.0 - smoothstep(0.0, 0.22, abs(r - _Ammount.x * 0.85));
    return max(ring, (1.0 - smoothstep(0.0, 0.9, r)) * (1.0 - _Ammount.x));
  }
  vec2 cell = floor(vPlace * vec2(9.0, 16.0));
  float when = fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453);
  return smoothstep(_Ammount.x - 0.08, _Ammount.x + 0.001, when * 0.92 + 0.08);
}
#else
float shown() { return 1.0; }
#endif

void main() {
  vec4 t = texture(_MainTex, vPlace);
  t.rgb /= mix(1.0, max(t.a, 0.004), uShift.z);
  vec3 c = mix(t.rgb, vec3(1.0), _ShapeOnly.x) * _Color.rgb * vBright;
  c = mix(c, mix(_ColorEAlt.rgb, _ColorE.rgb, vFacing * vFacing), _Core.x) + _Color.rgb * _InnerColorPower.x;
  float edge = 1.0 - vFacing;
  float a = t.a * _Color.a * _Alpha.x * _AlPha.x * shown() * mix(1.0, edge * edge * _AllPower.x, _Outline.x);
  c = mix(c, uFogColour.rgb, vFog);
  oColour = vec4(c * a, a * _Paint.x);
}
