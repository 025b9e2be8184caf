#version 330
in vec2 vPlace;
uniform sampler2D _MainTex;
uniform vec4 uBreadth;
uniform vec4 _VertOffset, _HoriOffset, _ColorDistance, _BlendEffect;
out vec4 oColour;
void main() {
  vec3 c = texture(_MainTex, vPlace).rgb;
  vec2 way = vec2(_HoriOffset.x / uBreadth.x, _VertOffset.x) * 0.2, apart = vec2(_ColorDistance.x / uBreadth.x, 0.0);
  vec3 moved = vec3(texture(_MainTex, vPlace + way + apart).r, texture(_MainTex, vPlace + way).g, texture(_MainTex, vPlace + way - apart).b);
  oColour = vec4(mix(c, moved, _BlendEffect.x), 1.0);
}
