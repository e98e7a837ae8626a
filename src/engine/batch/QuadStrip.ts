import { type BatcherPipe, type InstructionSet, Texture, ViewContainer } from 'pixi.js';
import { BatchEntry } from './BatchEntry';
import { BATCH_PIPE, type Batched } from './BatchPipe';

/** Pictures that move as one, such as the glyphs of a number: one display object in place of a sprite for each. */
export class QuadStrip extends ViewContainer implements Batched {
  override readonly renderPipeId = BATCH_PIPE;
  override readonly batched = true;
  private readonly quads: BatchEntry[] = [];

  /** @param spares where its quads come from and go back to; several strips may share the list */
  constructor(private readonly spares: BatchEntry[]) {
    super({});
  }

  /** From back to front. */
  get textures(): Texture[] {
    return this.quads.map(({ texture }) => texture);
  }

  /** It changes only by getting or losing quads. */
  get fitsBatch(): boolean {
    return false;
  }

  /** Adds a picture in front of the others, or behind them, with its left upper corner at that point. */
  addQuad(texture: Texture, x: number, y: number, scaleY = 1, behind = false): void {
    const quad = this.spares.pop() ?? newQuad();
    if (behind) this.quads.unshift(quad);
    else this.quads.push(quad);
    const { trim, orig } = texture;
    const { bounds } = quad;
    quad.texture = texture;
    bounds.minX = x + (trim?.x ?? 0);
    bounds.minY = y + (trim?.y ?? 0) * scaleY;
    bounds.maxX = bounds.minX + (trim ?? orig).width;
    bounds.maxY = bounds.minY + (trim ?? orig).height * scaleY;
    this.onViewUpdate();
  }

  clear(): void {
    for (let quad = this.quads.pop(); quad; quad = this.quads.pop()) {
      quad.texture = Texture.EMPTY;
      this.spares.push(quad);
    }
    this.onViewUpdate();
  }

  addToBatch(batch: BatcherPipe, instructions: InstructionSet): void {
    for (const quad of this.quads) batch.addToBatch(this.refresh(quad), instructions);
  }

  updateBatch(): void {
    for (const quad of this.quads) this.refresh(quad).repack();
  }

  protected override updateBounds(): void {
    const bounds = this._bounds;
    if (this.quads.length) bounds.clear();
    else bounds.set(0, 0, 0, 0);
    for (const quad of this.quads) bounds.addBounds(quad.bounds);
  }

  private refresh(quad: BatchEntry): BatchEntry {
    quad.transform = this.groupTransform;
    quad.blendMode = this.groupBlendMode;
    quad.color = this.groupColorAlpha;
    return quad;
  }
}

function newQuad(): BatchEntry {
  const quad = new BatchEntry(true);
  quad.bounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  return quad;
}
