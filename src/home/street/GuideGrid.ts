/*
 * Draws a grid of tiled lines over the visible stretch of road, in a layer that starts hidden. The
 * first flash() finds no picture, so it starts loading it, and switch() can turn the grid on only
 * once that has arrived. Later calls of flash() fit the lines to the road's present position while
 * the grid is on. Lines no longer needed go to a pool, from which both directions take them again.
 */
import { Container, type Texture, TilingSprite } from 'pixi.js';
import { res } from '@/engine/res';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { Streel_splace } from './Streel_splace';

const ROWS = 10;
const IMAGE = 'blockLine.png';

/** The lines that show the squares while the layout is edited. */
export class GuideGrid {
  readonly layer = new Container({ label: 'guidLayer', visible: false });
  bGuidView = false;
  private str_guideLine = '';
  /** Lines that run across, and those that stand. */
  private aryLine_col: TilingSprite[] = [];
  private aryLine_row: TilingSprite[] = [];
  private readonly aryLine_pool: TilingSprite[] = [];
  private len_texture = 0;

  constructor(private readonly view: Streel_splace) {}

  /** Without its picture it stays off. */
  switch(on: boolean): void {
    if (on === this.bGuidView || (on && !this.texture())) return;
    this.bGuidView = on;
    this.layer.visible = on;
    if (on) this.draw();
    else this.clear();
  }

  flash(): void {
    if (this.texture()) {
      this.draw();
      return;
    }
    console.warn('= > [Streel_bg] 家园背景格子引导线的数据没有准备好');
    // The address must be set before loading, as texture() answers null without it.
    this.str_guideLine = cacheCDN.UI_Group_jiayuanxitong_2().markUrl(IMAGE);
    cacheCDN.getResByUrl(this.str_guideLine, this.draw, this);
  }

  clear(): void {
    this.spare(this.aryLine_col.splice(0));
    this.spare(this.aryLine_row.splice(0));
  }

  private texture(): Texture | null {
    return this.str_guideLine ? res.getRes<Texture>(this.str_guideLine) : null;
  }

  private spare(lines: readonly TilingSprite[]): void {
    for (const line of lines) line.removeFromParent();
    this.aryLine_pool.push(...lines);
  }

  private line(texture: Texture, label: string): TilingSprite {
    const line = this.aryLine_pool.pop() ?? new TilingSprite();
    line.texture = texture;
    line.width = texture.width;
    line.label = label;
    return this.layer.addChild(line);
  }

  private draw(): void {
    const texture = this.texture();
    // The picture may arrive while the grid is off; then nothing is drawn.
    if (!this.bGuidView || !texture) return;
    const left = -this.view.roadPosX;
    this.drawAcross(texture, left);
    this.drawStanding(texture, left);
  }

  private drawAcross(texture: Texture, left: number): void {
    const { earthY, stageW } = this.view;
    const square = this.view.view_squW();
    // These lines are made once and kept until clear(); after that only their x changes.
    if (!this.aryLine_col.length) {
      this.len_texture = texture.height;
      // Stops at the top of the stage. With earthY 500 and squares of 60, row 8 lies at 20 and row
      // 9 would lie at -40, so nine lines are made.
      for (let row = 0; row < ROWS && earthY - square * row >= 0; row++) {
        const line = this.line(texture, `col_${row}`);
        // One pattern longer than the stage, because the line starts up to one pattern left of the
        // edge. Turned by a quarter, its height runs to the right.
        line.height = stageW + this.len_texture;
        line.rotation = -Math.PI / 2;
        line.y = earthY - square * row;
        this.aryLine_col.push(line);
      }
    }
    // In steps of the pattern, so that it keeps still against the street.
    for (const line of this.aryLine_col) line.x = left - (left % this.len_texture);
  }

  private drawStanding(texture: Texture, left: number): void {
    const { earthY, stageW } = this.view;
    const square = this.view.view_squW();
    const count = this.view.squX_road(stageW);
    const first = this.view.squX_road(left) + 1;
    const kept = this.aryLine_row.filter(({ x }) => x > left && x < left + stageW).slice(0, count);
    this.spare(this.aryLine_row.filter((line) => !kept.includes(line)));
    // The field and kept are the same array, so lines added in the loop are remembered too.
    this.aryLine_row = kept;
    for (let i = 0; i < count; i++) {
      const line = (kept[i] ??= this.line(texture, 'row'));
      // A line from the pool may have lain across before.
      line.rotation = 0;
      line.height = earthY;
      line.position.set(square * (first + i), 0);
    }
  }
}
