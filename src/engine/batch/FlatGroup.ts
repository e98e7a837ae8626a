import { Container, type ContainerChild, type InstructionSet, type Renderer, type RenderLayer } from 'pixi.js';

/**
 * A container that keeps a flat list of what it shows, through all flat groups inside it. An actor is six containers
 * around five pictures, and a fight would walk through those of all actors in nearly every frame. Its children can't be
 * sorted by `zIndex`.
 */
export class FlatGroup extends Container {
  /** The flat list; null after a change. It has hidden objects too, which leave themselves out when they are drawn. */
  private leaves: Container[] | null = null;

  override addChild<U extends ContainerChild[]>(...children: U): U[0] {
    this.changed();
    return super.addChild(...children);
  }

  override addChildAt<U extends ContainerChild>(child: U, index: number): U {
    this.changed();
    return super.addChildAt(child, index);
  }

  override swapChildren<U extends ContainerChild>(child: U, other: U): void {
    this.changed();
    super.swapChildren(child, other);
  }

  override removeChild<U extends ContainerChild[]>(...children: U): U[0] {
    this.changed();
    return super.removeChild(...children);
  }

  override removeChildren(begin?: number, end?: number): ContainerChild[] {
    this.changed();
    return super.removeChildren(begin, end);
  }

  /** Called when it gets or loses a filter, a mask or a draw list of its own. */
  override _updateIsSimple(): void {
    this.changed();
    super._updateIsSimple();
  }

  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    this.leaves ??= this.listLeaves([]);
    for (const leaf of this.leaves) leaf.collectRenderables(instructions, renderer, layer);
  }

  private listLeaves(leaves: Container[]): Container[] {
    for (const child of this.children) {
      if (child instanceof FlatGroup && child.isSimple) child.listLeaves(leaves);
      else leaves.push(child);
    }
    return leaves;
  }

  /** The groups around it hold its leaves too. */
  private changed(): void {
    for (let group: Container | null = this; group instanceof FlatGroup; group = group.parent) group.leaves = null;
  }
}
