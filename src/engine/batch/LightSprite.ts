/*
 * Hands a sprite to the shared batcher as a single quad. A build of the draw list goes from
 * `collectRenderables` straight to `addToBatch`, and a later change through `updateBatch`; both
 * bring the entry up to date in `refresh` first. A new texture keeps the draw list if `fitsBatch`
 * can swap it into the present batch.
 */
import { type BatcherPipe, type InstructionSet, type Renderer, type RenderLayer, Sprite } from 'pixi.js';
import { BatchEntry } from './BatchEntry';
import { BATCH_PIPE, type Batched, DISPLAYED } from './BatchPipe';

/** A sprite without children that enters a draw list by the shortest way. */
export class LightSprite extends Sprite implements Batched {
  override readonly renderPipeId = BATCH_PIPE;
  private readonly entry = new BatchEntry(true);

  get fitsBatch(): boolean {
    return this.entry.swapTexture(this._texture);
  }

  addToBatch(batch: BatcherPipe, instructions: InstructionSet): void {
    batch.addToBatch(this.refresh(), instructions);
  }

  updateBatch(): void {
    this.refresh().repack();
  }

  private refresh(): BatchEntry {
    const { entry } = this;
    entry.texture = this._texture;
    entry.transform = this.groupTransform;
    entry.blendMode = this.groupBlendMode;
    entry.color = this.groupColorAlpha;
    entry.roundPixels = this._roundPixels;
    // A mere move changes only the transform, so the bounds are read again just after a view
    // change, or while the entry has no batcher yet.
    if (this.didViewUpdate || !entry._batcher) entry.bounds = this.visualBounds;
    return entry;
  }

  override collectRenderables(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    if (this.globalDisplayStatus < DISPLAYED) return;
    if (this.isSimple && this.includeInBuild) {
      this.addToBatch(renderer.renderPipes.batch, instructions);
      this.didViewUpdate = false;
    } else super.collectRenderables(instructions, renderer, layer);
  }
}
