#version 330
// A ball of glass: one colour, seen at its outline. Only the near side is drawn; the far one would look the same, and shine through it.
in float vFacing;
uniform vec4 _Color, _Alpha, _AllPower, _Paint;
out vec4 oColour;
void main() {
  float edge = 1.0 - vFacing, a = _Color.a * _Alpha.x * _AllPower.x * edge * edge, side = min(a * _Paint.x, 1.0);
  oColour = vec4(_Color.rgb * a, side) * (2.0 - side);
}
