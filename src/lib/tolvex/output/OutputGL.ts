/*
 * Draws decoded pictures with WebGL and leaves the colour conversion to a fragment shader. Two
 * programs share one vertex buffer and one attribute slot. The loader's program is in use from
 * construction on, until setUp switches to the picture's. After that, each frame refills the three
 * textures and draws the same four corners.
 */
import type { Geometry, Planes } from '../decoder/geometry';
import type { Output } from './Output';
import { SHADER_FRAGMENT_LOADING, SHADER_FRAGMENT_YCBCRTORGBA, SHADER_VERTEX_IDENTITY } from './shaders';

/**
 * In triangle strip order: the first three corners make one triangle, the last three the other.
 */
const CORNERS = new Float32Array([0, 0, 0, 1, 1, 0, 1, 1]);
/** By texture unit. */
const SAMPLERS = ['YTexture', 'CBTexture', 'CRTexture'];
const VERTEX_ATTRIBUTE = 0;

/** The GPU output, or none where the canvas gives no context. Throws when a shader is refused. */
export function initWebGL(canvas: HTMLCanvasElement): Output | undefined {
  let gl: RenderingContext | null;
  try {
    gl = canvas.getContext('webgl') ?? canvas.getContext('experimental-webgl');
  } catch {
    return undefined;
  }
  // Outside the try, so that a shader error reaches the caller and is not taken for a missing
  // context.
  return gl && 'drawArrays' in gl ? new OutputGL(gl) : undefined;
}

/** Uploads the three planes as textures and converts them in one draw. */
class OutputGL implements Output {
  private readonly program: WebGLProgram;
  private readonly loadingProgram: WebGLProgram;

  constructor(private readonly gl: WebGLRenderingContext) {
    gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
    gl.bufferData(gl.ARRAY_BUFFER, CORNERS, gl.STATIC_DRAW);
    gl.enableVertexAttribArray(VERTEX_ATTRIBUTE);
    gl.vertexAttribPointer(VERTEX_ATTRIBUTE, 2, gl.FLOAT, false, 0, 0);

    this.program = this.linkProgram(SHADER_FRAGMENT_YCBCRTORGBA);
    if (!gl.getProgramParameter(this.program, gl.LINK_STATUS))
      throw new Error(gl.getProgramInfoLog(this.program) ?? '');
    // createTexture sets a sampler uniform, which goes to the program in use, so this has to come
    // first.
    gl.useProgram(this.program);
    for (const [unit, sampler] of SAMPLERS.entries()) this.createTexture(unit, sampler);

    this.loadingProgram = this.linkProgram(SHADER_FRAGMENT_LOADING);
    // Stays in use, because updateLoader sets its uniform without choosing a program.
    gl.useProgram(this.loadingProgram);
  }

  setUp({ width, height }: Geometry): void {
    this.gl.useProgram(this.program);
    this.gl.viewport(0, 0, width, height);
  }

  renderFrame({ Y, Cb, Cr }: Planes, { codedWidth, halfWidth, height }: Geometry): void {
    this.upload(0, Y, codedWidth, height);
    // Unit 1 belongs to the sampler named CBTexture, which the shader reads as Cr. Changing the
    // order here alone would exchange the two colour planes.
    this.upload(1, Cr, halfWidth, height >> 1);
    this.upload(2, Cb, halfWidth, height >> 1);
    this.draw();
  }

  updateLoader(share: number): void {
    this.gl.uniform1f(this.gl.getUniformLocation(this.loadingProgram, 'loaded'), share);
    this.draw();
  }

  private draw(): void {
    this.gl.drawArrays(this.gl.TRIANGLE_STRIP, 0, 4);
  }

  private upload(unit: number, plane: Uint8Array, width: number, height: number): void {
    const { gl } = this;
    gl.activeTexture(gl.TEXTURE0 + unit);
    // Rows are read at the default alignment of 4, so the width has to be a multiple of four.
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.LUMINANCE, width, height, 0, gl.LUMINANCE, gl.UNSIGNED_BYTE, plane);
  }

  /** The texture stays bound to its unit for good. */
  private createTexture(unit: number, sampler: string): void {
    const { gl } = this;
    gl.activeTexture(gl.TEXTURE0 + unit);
    gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.LINEAR);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);
    // WebGL 1 samples a texture whose sides are not powers of two as black unless it is clamped
    // and filtered without mipmaps.
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
    gl.uniform1i(gl.getUniformLocation(this.program, sampler), unit);
  }

  private linkProgram(fragmentSource: string): WebGLProgram {
    const { gl } = this;
    const program = gl.createProgram();
    gl.attachShader(program, this.compileShader(gl.VERTEX_SHADER, SHADER_VERTEX_IDENTITY));
    gl.attachShader(program, this.compileShader(gl.FRAGMENT_SHADER, fragmentSource));
    // Counts only from the next link on, so it has to precede linkProgram.
    gl.bindAttribLocation(program, VERTEX_ATTRIBUTE, 'vertex');
    gl.linkProgram(program);
    return program;
  }

  private compileShader(kind: GLenum, source: string): WebGLShader {
    const { gl } = this;
    const shader = gl.createShader(kind);
    if (!shader) throw new Error('The GPU context is lost');
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS)) throw new Error(gl.getShaderInfoLog(shader) ?? '');
    return shader;
  }
}
