/*
 * Feeds a mesh of triangles to the shared batcher through one reused entry. Writers fill
 * `positions` or `uvs` and then call `moved` or `remapped`, which only mark the change. When the
 * draw list is built or updated, `refresh` copies transform, blend mode and color into the entry,
 * and maps the texture coordinates again if they are out of date. `fitsBatch` compares the entry
 * with the present arrays and texture to tell whether the draw list can stay.
 */
import {
  type BatcherPipe,
  type DestroyOptions,
  type InstructionSet,
  type Renderer,
  type RenderLayer,
  Texture,
  ViewContainer,
} from 'pixi.js';
import { BatchEntry } from './BatchEntry';
import { BATCH_PIPE, type Batched, DISPLAYED } from './BatchPipe';

/** Triangles of one texture, always batched, and so without buffers of their own. It has no children. */
export class LightMesh extends ViewContainer implements Batched {
  override readonly renderPipeId = BATCH_PIPE;
  private readonly entry = new BatchEntry(false);
  override readonly batched = true;
  /** Pairs of x and y; call `moved` after writing them. */
  positions = new Float32Array(0);
  /** 0..1 within the texture's frame; call `remapped` after writing them. */
  uvs = new Float32Array(0);
  indices = new Uint32Array(0);
  private picture = Texture.EMPTY;
  /** The entry has the present shape, with coordinates for the present texture. */
  private isMapped = false;

  constructor() {
    super({});
  }

  get texture(): Texture {
    return this.picture;
  }

  set texture(value: Texture) {
    if (value === this.picture) return;
    // A dynamic texture may change its frame later, which makes the mapped coordinates stale; so
    // the mesh listens to the present one only.
    if (this.picture.dynamic) this.picture.off('update', this.remapped, this);
    if (value.dynamic) value.on('update', this.remapped, this);
    this.picture = value;
    this.remapped();
  }

  get fitsBatch(): boolean {
    const { entry } = this;
    // Compares the arrays themselves, not their contents: new numbers in the same array need only
    // a repack. The swap comes last because it changes the entry.
    return entry.positions === this.positions && entry.indices === this.indices && entry.swapTexture(this.picture);
  }

  /** Takes other triangles; their positions are to be written next. */
  setShape(uvs: Float32Array<ArrayBuffer>, indices: Uint32Array<ArrayBuffer>): void {
    // A shape with as many corners keeps the array, and the old positions in it until they are
    // overwritten.
    if (this.positions.length !== uvs.length) this.positions = new Float32Array(uvs.length);
    this.uvs = uvs;
    this.indices = indices;
    this.remapped();
  }

  moved(): void {
    this.onViewUpdate();
  }

  remapped(): void {
    this.isMapped = false;
    this.onViewUpdate();
  }

  addToBatch(batch: BatcherPipe, instructions: InstructionSet): void {
    batch.addToBatch(this.refresh(), instructions);
  }

  updateBatch(): void {
    this.refresh().repack();
  }

  private refresh(): BatchEntry {
    const { entry } = this;
    entry.transform = this.groupTransform;
    entry.blendMode = this.groupBlendMode;
    entry.color = this.groupColorAlpha;
    if (!this.isMapped) this.map();
    return entry;
  }

  override collectRenderables(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    if (this.globalDisplayStatus < DISPLAYED) return;
    if (this.isSimple && this.includeInBuild) {
      this.addToBatch(renderer.renderPipes.batch, instructions);
      this.didViewUpdate = false;
    } else super.collectRenderables(instructions, renderer, layer);
  }

  override destroy(options?: DestroyOptions): void {
    if (this.destroyed) return;
    // Takes the listener off a dynamic texture, which would otherwise hold on to the mesh.
    this.texture = Texture.EMPTY;
    super.destroy(options);
  }

  protected override updateBounds(): void {
    const { positions, _bounds: bounds } = this;
    bounds.clear();
    if (positions.length) bounds.addVertexData(positions, 0, positions.length);
    else bounds.set(0, 0, 0, 0);
  }

  private map(): void {
    const { entry, uvs, picture } = this;
    if (entry.uvs.length !== uvs.length) entry.uvs = new Float32Array(uvs.length);
    // The result goes into the entry's own array, so that `uvs` stays relative to the frame and
    // can be mapped again for another texture.
    picture.textureMatrix.multiplyUvs(uvs, entry.uvs);
    this.isMapped = true;
    entry.texture = picture;
    entry.positions = this.positions;
    entry.indices = this.indices;
    // Two numbers a corner: 8 positions make 4 corners.
    entry.attributeSize = this.positions.length / 2;
    entry.indexSize = this.indices.length;
  }
}
