#version 330
in vec2 vPlace;
uniform sampler2D _MainTex;
out vec4 oColour;
void main() { oColour = vec4(texture(_MainTex, vPlace).rgb, 1.0); }
