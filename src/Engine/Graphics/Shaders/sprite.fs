#version 330
in vec2 vPlace;
in vec4 vColour;
uniform sampler2D _MainTex;          // sixteen shapes in its alpha
out vec4 oColour;
void main() { oColour = texture(_MainTex, vPlace).a * vColour; }
