/**
 * GLSL sources: one vertex shader that serves both fragment shaders. It flips y, so vertex (0, 0)
 * lands at the top left and a plane's first row is on top.
 */
export const SHADER_VERTEX_IDENTITY = `
attribute vec2 vertex;
varying vec2 texCoord;
void main() {
  texCoord = vertex;
  gl_Position = vec4(2.0 * vertex.x - 1.0, 1.0 - 2.0 * vertex.y, 0.0, 1.0);
}`;

// Mind the names: CBTexture is given the Cr plane, and CRTexture the Cb plane.
export const SHADER_FRAGMENT_YCBCRTORGBA = `
precision mediump float;
uniform sampler2D YTexture, CBTexture, CRTexture;
varying vec2 texCoord;
void main() {
  float y = texture2D(YTexture, texCoord).r;
  float cr = texture2D(CBTexture, texCoord).r - 0.5;
  float cb = texture2D(CRTexture, texCoord).r - 0.5;
  gl_FragColor = vec4(y + 1.4 * cr, y - 0.343 * cb - 0.711 * cr, y + 1.765 * cb, 1.0);
}`;

/**
 * With loaded at 0.25, a texCoord.y of 0.8 gives ceil(0.05), white, and 0.5 gives ceil(-0.25),
 * black.
 */
export const SHADER_FRAGMENT_LOADING = `
precision mediump float;
uniform float loaded;
varying vec2 texCoord;
void main() {
  gl_FragColor = vec4(vec3(ceil(loaded - (1.0 - texCoord.y))), 1.0);
}`;
