/*
 * Fills a small list with choices, places it beside a point and reports the type of the tapped
 * one. The calls have an order: setComp first, then setData, then setPoint, which needs the number
 * of rows. Taps are ignored until initEvent has been called and again after stopEvent.
 */
import { App } from '@/core/App';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows';

const VIEW = view('cangku', 'select');
const ROW = view('cangku', 'select_row');
const ROW_HEIGHT = 37;
const OFFSET = { x: 5, y: -42 };

interface Choice {
  txt: string;
  type: number;
}

/** A list of choices that is placed beside a point. */
export class CangKuSelectTip {
  private view!: ShownBy<typeof VIEW>;
  private rows!: BoundList<Choice, ShownBy<typeof ROW>>;
  private onChoose: ((type: number) => void) | null = null;
  private listens = false;

  setComp(component: ShownBy<typeof VIEW>): void {
    this.view = component;
    this.rows = new BoundList<Choice, ShownBy<typeof ROW>>(component.m_list, ROW, this, {
      draw: ({ txt }, row) => {
        row.text = txt;
      },
      tap: ({ type }) => {
        // A tap does not hide the tip; that is left to the callback.
        if (this.listens) this.onChoose?.(type);
      },
    });
    component.sortingOrder = App.FUI_LAYER_TIPS;
    this.hide();
  }

  setData(choices: readonly Choice[], callback: (chosen: [type: number]) => void, owner: object | null): void {
    // The type arrives wrapped in an array of one, and `owner` becomes `this` in the callback.
    this.onChoose = (type) => callback.call(owner, [type]);
    this.rows.show(choices);
    this.rows.list.clearSelection();
    this.show();
  }

  setPoint({ x, y }: { x: number; y: number }): void {
    this.view.setXY(x + OFFSET.x, y + OFFSET.y);
    // Three choices give a height of 111 for both list and background, which getHeight then
    // returns.
    this.view.m_bg.height = this.view.m_list.height = ROW_HEIGHT * this.rows.items.length;
  }

  getHeight(): number {
    return this.view.m_bg.height;
  }

  show(): void {
    this.view.visible = true;
  }

  hide(): void {
    this.view.visible = false;
  }

  initEvent(): void {
    this.listens = true;
  }

  stopEvent(): void {
    this.listens = false;
  }

  destroy(): void {
    this.stopEvent();
    this.onChoose = null;
  }
}
