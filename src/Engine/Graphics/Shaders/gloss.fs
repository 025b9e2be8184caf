#version 330
in vec3 vNormal, vWay, vOwn;
in vec2 vPlace;
in vec4 vLook;
flat in float vAlpha;
uniform vec4 uLight, uSky, uGround;
uniform vec4 _ColorD, _ColorS, _ColorSa, _ColorR, _ColorF, _ColorE, _ColorEAlt, _Ammount, _Specular, _Shell, _Crystal;
#ifdef TEXTURE
uniform sampler2D _MainTex;
#endif
out vec4 oColour;
void main() {
  vec3 n = normalize(vNormal), v = normalize(vWay);
  float d = dot(n, uLight.xyz) * 0.5 + 0.5;
  float nv = clamp(dot(n, v), 0.0, 1.0);
  float f = 1.0 - nv; f = f * f * f;
  vec3 r = 2.0 * dot(n, v) * n - v;
  float up = -r.z;
  float blue = max(_ColorD.b - max(_ColorD.r, _ColorD.g), 0.0);            // looks darker than it is
  vec3 body = mix(_ColorD.rgb * 1.3, vec3(1.0), 0.09 + 0.15 * blue);       // lacquer and glass scatter a little light
#ifdef TEXTURE
  vec4 paint = texture(_MainTex, vPlace);
  body *= paint.rgb;
#endif
  vec3 c = mix(body * (0.3 + 0.5 * _ColorSa.rgb), body, d * d) * vLook.w;
  c += uGround.rgb * body * (0.45 * max(-up, 0.0) * (1.0 - d));            // light thrown back by the path
  c = mix(c, up > 0.0 ? uSky.rgb : uGround.rgb, 0.06 + 0.42 * f);          // sky above, path below
  float s = max(dot(r, uLight.xyz), 0.0); s *= s; s *= s; s *= s;
  c += _ColorS.rgb * (_Specular.x * (0.20 * s + smoothstep(0.55, 0.75, s * s)));
#ifdef TEXTURE
  c = mix(c, paint.rgb, 1.0 - paint.a);                                    // where the paint is thin, light from inside shines through
#else
  float t = max(dot(n, vec3(0.52, -0.58, 0.62)), 0.0);
  c = mix(c, _ColorR.rgb * 1.2, 0.85 * t * t * _Crystal.x);                // crystal: light leaves on the far side
  if (_Shell.x > 0.5) {                                                    // eight panels, six windows, light in the joints
    vec3 a = abs(normalize(vOwn));
    float big = max(a.x, max(a.y, a.z)), small = min(a.x, min(a.y, a.z));
    float window = a.x + a.y + a.z - big;                                  // a diamond around each of the six poles
    float g = min(small - 0.022, (window - 0.30) * 0.7);
    float soft = max(fwidth(g), 0.012);                                    // towards the rim a joint is thinner than a pixel
    c *= 0.45 + 0.55 * smoothstep(0.015, 0.048 + soft, g);
    c = mix(mix(_ColorE.rgb, _ColorEAlt.rgb, smoothstep(0.05, 0.30, window)), c, smoothstep(-soft, soft, g));
  }
#endif
  c = mix(c, mix(_ColorEAlt.rgb, _ColorE.rgb, 0.25 * d), max(max(vLook.x, vLook.z), _Ammount.x));
  c = mix(c, _ColorF.rgb, _ColorF.a * clamp((vLook.y - 0.5) / 9.0, 0.0, 1.0));   // what falls is lost in the depth
  oColour = vec4(c, 1.0) * vAlpha;
}
