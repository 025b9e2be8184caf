#version 330
// Everything matt: path, props, scenery. Light, fog, rim and glow are worked out per corner and folded into two colours,
// so that a pixel costs one texture read and one multiply-add.
layout(location=0) in vec3 aPosition;
layout(location=1) in vec2 aPlace;
layout(location=2) in vec3 aNormal;
layout(location=3) in vec4 aMarks;   // open to the sky (1) .. tucked away (0), rim, glow, sheen
layout(location=4) in vec4 iX;       // three rows of the instance's matrix
layout(location=5) in vec4 iY;
layout(location=6) in vec4 iZ;
layout(location=7) in vec4 iLook;    // heat 0..1, brightness, shift on the sheet
uniform mat4 uView;                  // from the world to the picture
uniform vec4 uBreadth;               // x: how many times as wide as the screen the picture is
uniform vec4 uLight;                 // xyz: towards the light  w: vignette
uniform vec4 uFog;                   // start, 1 / length, 1 when on, light of rims
uniform vec4 uFogColour, uLit, uShade, uSheen;
uniform vec4 uSkyLow, uSkyHigh;      // what lies behind the lower and the upper border of the picture
uniform vec4 uShift;                 // xy: shift of the sheet
uniform vec4 _Color, _ColorR, _ColorG, _ColorF, _Alpha, _Specular, _Gloss, _Lit, _FogShare, _MistTop, _MistDepth, _Dissolve;
out vec3 vMultiply;
out vec4 vAdd;                       // a: what is left after dissolving
out vec2 vPlace;
void main() {
  vec4 p = vec4(aPosition, 1.0);
  vec3 w = vec3(dot(iX, p), dot(iY, p), dot(iZ, p));
  float mistDepth = max(_MistDepth.x, 0.001);
  if (_Dissolve.x > 0.5) w.z = min(w.z, _MistTop.x + mistDepth);        // nothing is drawn below the end of the mist
  vec3 n = normalize(vec3(dot(iX.xyz, aNormal), dot(iY.xyz, aNormal), dot(iZ.xyz, aNormal)));
  gl_Position = uView * vec4(w, 1.0);
  vec2 s = clamp(gl_Position.xy * vec2(uBreadth.x, 1.0) / max(gl_Position.w, 0.5), -1.3, 1.3);

  float d = dot(n, uLight.xyz) * 0.5 + 0.5;
  vec3 light = mix(uShade.rgb, uLit.rgb, d * d * (3.0 - 2.0 * d));
  light += uLit.rgb * (_Specular.x * 0.15 * pow(d, 6.0 + 10.0 * _Gloss.x));
  light = mix(vec3(1.0), light * aMarks.r, _Lit.x) * iLook.y;
  float glow = clamp(aMarks.b + iLook.x, 0.0, 1.0), rim = aMarks.g;
  vec3 multiply = _Color.rgb * light * (1.0 - rim) * (1.0 - glow);
  vec3 add = mix(_ColorR.rgb * (rim * (0.55 + 0.45 * d) * iLook.y), _ColorG.rgb, glow) * uFog.w;
  float up = max(-n.z, 0.0);
  add += uSheen.rgb * (aMarks.a * up * up * exp(-2.2 * s.x * s.x) * smoothstep(-0.5, 1.1, s.y));

  // Edges and glow shine through the fog, so that dangers stay crisp far ahead.
  float fog = clamp((gl_Position.w - uFog.x) * uFog.y, 0.0, 1.0) * uFog.z * _FogShare.x * (1.0 - 0.6 * glow) * (1.0 - 0.45 * rim);
  multiply *= 1.0 - fog;
  add = mix(add, mix(uFogColour.rgb, _ColorF.rgb, _ColorF.a), fog);

  float mist = clamp((w.z - _MistTop.x) / mistDepth, 0.0, 1.0) * step(0.001, _MistDepth.x);
  vec3 behind = mix(uSkyLow.rgb, uSkyHigh.rgb, clamp(s.y * 0.5 + 0.5, 0.0, 1.0));
  float v = (1.0 - uLight.w * dot(s, s)) * _Alpha.x * _Color.a;
  vMultiply = multiply * (1.0 - mist) * v;
  vAdd = vec4((add * (1.0 - mist) + behind * mist * (1.0 - _Dissolve.x)) * v, (1.0 - mist * _Dissolve.x) * _Alpha.x * _Color.a);
  vPlace = aPlace + iLook.zw + uShift.xy;
}
