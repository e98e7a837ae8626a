import {
  type Batch,
  type BatcherPipe,
  DefaultShader,
  ExtensionType,
  extensions,
  type Geometry,
  GlBatchAdaptor,
  type Shader,
  type WebGLRenderer,
} from 'pixi.js';

/** Draws batches of one texture with a shader that has no others to choose from. */
class BatchAdaptor extends GlBatchAdaptor {
  static override readonly extension = { type: [ExtensionType.WebGLPipesAdaptor], name: 'batch' } as const;

  private readonly single = new DefaultShader(1);
  private geometry!: Geometry;
  private shader!: Shader;
  private bound: Shader | null = null;

  override start(_pipe: BatcherPipe, geometry: Geometry, shader: Shader): void {
    this.geometry = geometry;
    this.shader = shader;
    this.bound = null;
  }

  override execute(pipe: BatcherPipe, batch: Batch): void {
    const shader = batch.textures.count === 1 ? this.single : this.shader;
    if (shader !== this.bound) {
      this.bound = shader;
      if (shader === this.single) this.bindSingle(pipe.renderer as WebGLRenderer);
      else super.start(pipe, this.geometry, shader);
    }
    super.execute(pipe, batch);
  }

  /**
   * Without setting its sampler, which reads the first texture anyway: Pixi would set those of larger batches the same way.
   */
  private bindSingle({ shader, globalUniforms, geometry }: WebGLRenderer): void {
    shader.bind(this.single, true);
    shader.updateUniformGroup(globalUniforms.uniformGroup);
    geometry.bind(this.geometry, this.single.glProgram);
  }
}

extensions.remove(GlBatchAdaptor);
extensions.add(BatchAdaptor);
