import { Container, type InstructionSet, type Renderer, type RenderLayer } from 'pixi.js';

/** A layer that is empty most of the time, and then costs a draw list next to nothing. */
export class SparseLayer extends Container {
  override collectRenderables(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    if (this.children.length) super.collectRenderables(instructions, renderer, layer);
  }
}
