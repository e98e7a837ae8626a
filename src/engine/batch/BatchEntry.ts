import { type Batch, type Batcher, type BLEND_MODES, type BoundsData, Matrix, Texture } from 'pixi.js';

const NO_FLOATS = new Float32Array(0);
const NO_INDICES = new Uint32Array(0);
const NO_BOUNDS: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

/** What the batcher reads of a quad or of triangles, as plain fields. */
export class BatchEntry {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  texture = Texture.EMPTY;
  transform: Matrix = Matrix.IDENTITY;
  blendMode: BLEND_MODES = 'normal';
  color = 0;
  roundPixels = 0;
  attributeSize = 4;
  indexSize = 6;
  bounds = NO_BOUNDS;
  positions: Float32Array = NO_FLOATS;
  uvs: Float32Array = NO_FLOATS;
  indices: Uint32Array = NO_INDICES;
  // Written by the batcher.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher = null as unknown as Batcher;
  _batch = null as unknown as Batch;

  constructor(readonly packAsQuad: boolean) {}

  /** Takes another texture if its batch has that bound already. */
  swapTexture(texture: Texture): boolean {
    return !!this._batch?.textures && this._batcher.checkAndUpdateTexture(this, texture);
  }

  /** Writes its vertices into its batch again. */
  repack(): void {
    this._batcher.updateElement(this);
  }
}
