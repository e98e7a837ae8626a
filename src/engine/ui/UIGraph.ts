/*
 * Draws a rectangle, ellipse or polygon from a set of options into one Pixi `Graphics` child. The
 * options are kept, and a change of colour, shape or size goes through `redraw`, which clears the
 * child and draws anew.
 */
import { Graphics } from 'pixi.js';
import type { GraphOptions, NodeDef } from './schema';
import { UIObject } from './UIObject';

/** A drawn shape. */
export class UIGraph extends UIObject {
  private readonly view = this.addChild(new Graphics());
  private options: GraphOptions = { shape: 'rect' };

  get color(): string {
    return this.options.color ?? '';
  }

  set color(value: string) {
    this.redraw({ ...this.options, color: value });
  }

  drawRect(lineWidth: number, line: string, fill: string, radius = 0): void {
    this.redraw({ shape: 'rect', lineWidth, line, color: fill, radius });
  }

  override setupNode(node: NodeDef): void {
    if (node.graph) this.redraw(node.graph);
  }

  override containsPoint(point: { x: number; y: number }): boolean {
    // A rectangle is hit anywhere in its box; the other shapes only where they are drawn, so the
    // corners around an ellipse miss.
    return this.options.shape === 'rect' ? super.containsPoint(point) : this.view.containsPoint(point);
  }

  protected override sizeChanged(): void {
    this.redraw(this.options);
  }

  protected override disposing(): void {
    this.view.destroy();
  }

  private redraw(options: GraphOptions): void {
    this.options = options;
    if (this.disposed) return;
    const { view, width, height } = this;
    // A line colour without a width gives a line of 1; an explicit 0 gives none.
    const { shape, color, line, lineWidth = line ? 1 : 0, radius = 0, points } = options;
    view.clear();
    if (shape === 'polygon') view.poly([...(points ?? [])]);
    else if (shape === 'ellipse') view.ellipse(width / 2, height / 2, width / 2, height / 2);
    else if (radius) view.roundRect(0, 0, width, height, radius);
    else view.rect(0, 0, width, height);
    if (color) view.fill(color);
    // Alignment 1 puts the line inside the edge, so a thick one doesn't outgrow the object's size.
    if (line && lineWidth) view.stroke({ color: line, width: lineWidth, alignment: 1 });
  }
}
