import {
  type Batch,
  type BatcherPipe,
  DefaultShader,
  ExtensionType,
  extensions,
  type Geometry,
  GlBatchAdaptor,
  type Shader,
} from 'pixi.js';

/** Draws each batch with a shader that chooses among no more textures than the batch has. */
class BatchAdaptor extends GlBatchAdaptor {
  static override readonly extension = { type: [ExtensionType.WebGLPipesAdaptor], name: 'batch' } as const;

  /** By their number of textures. */
  private readonly shaders: Shader[] = [];
  private geometry!: Geometry;
  private bound = 0;

  override start(_pipe: BatcherPipe, geometry: Geometry): void {
    this.geometry = geometry;
    this.bound = 0;
  }

  override execute(pipe: BatcherPipe, batch: Batch): void {
    const { count } = batch.textures;
    if (count !== this.bound) {
      this.bound = count;
      this.shaders[count] ??= new DefaultShader(count);
      super.start(pipe, this.geometry, this.shaders[count]);
    }
    super.execute(pipe, batch);
  }
}

extensions.remove(GlBatchAdaptor);
extensions.add(BatchAdaptor);
