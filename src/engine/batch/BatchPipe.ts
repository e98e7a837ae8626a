import { type BatcherPipe, ExtensionType, extensions, type InstructionSet, type Renderer } from 'pixi.js';

export const BATCH_PIPE = 'lightBatch';
/** `globalDisplayStatus` of an object that is visible, renderable and not culled, like all that it lies in. */
export const DISPLAYED = 7;

/** A display object that keeps its own entries in a batch. */
export interface Batched {
  /** False when it has changed so that the draw list has to be built anew. */
  readonly fitsBatch: boolean;
  addToBatch(batch: BatcherPipe, instructions: InstructionSet): void;
  updateBatch(): void;
}

/**
 * Draws the sprites and meshes of which a fight has hundreds. Any object that comes or goes has the draw list of its
 * whole layer built anew, nearly every frame; the package's own pipes spend most of that on lookups and accessors.
 */
class BatchPipe {
  static readonly extension = { type: ExtensionType.WebGLPipes, name: BATCH_PIPE };

  constructor(private readonly renderer: Renderer) {}

  addRenderable(view: Batched, instructions: InstructionSet): void {
    view.addToBatch(this.renderer.renderPipes.batch, instructions);
  }

  updateRenderable(view: Batched): void {
    view.updateBatch();
  }

  validateRenderable(view: Batched): boolean {
    return !view.fitsBatch;
  }

  destroy(): void {}
}

extensions.add(BatchPipe);
