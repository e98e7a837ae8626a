/*
 * Turns up to three click targets of a material's table row into a list of icons. A tap hands the
 * target to openTarget and then closes the tip.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { openTarget } from '@/core/openModule';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { ViewTip } from '../ViewTip';

const VIEW = view('common', 'tc2');
const SOURCE = view('common', 'tc2_source');

interface Source {
  key: string;
  param: Cell;
  icon: string;
}

/** Where a material can be obtained; a tap on a place opens its window. */
export class CaiLiaoTip extends ViewTip<ShownBy<typeof VIEW>> {
  private readonly sources = new BoundList(this.view.m_list, SOURCE, this, { draw: this.drawSource, tap: this.visit });

  constructor() {
    super(VIEW);
    this.hideOrShowBG(false);
  }

  override initEvent(): void {
    super.initEvent();
    this.closeOnAnyTap();
  }

  setData(material: Cell): void {
    const row = LocalConfig.mCailiaoTishi[material];
    // Slots without a target are dropped and the order of the others is kept, so targets 1 and 3
    // give two entries. A material without a row gives an empty list.
    const sources = ([1, 2, 3] as const).flatMap((i): Source[] =>
      row?.[`clickTarget${i}`]
        ? [{ key: row[`clickTarget${i}`], param: row[`clickParam${i}`], icon: row[`icon${i}`] }]
        : [],
    );
    this.sources.show(sources);
  }

  private drawSource({ icon }: Source, entry: ShownBy<typeof SOURCE>): void {
    entry.m_Button_up.url = this.loadUI('common', `huoqu${icon}.png`);
  }

  private visit({ key, param }: Source): void {
    // A negative or non-numeric parameter is withheld: -1 opens the target without one.
    openTarget(key, param !== '' && Number(param) >= 0 ? param : undefined);
    this.clickCloseHandler();
  }
}
