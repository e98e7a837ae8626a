/*
 * Adds the wheels and the treasure slot to the shared summon window. `reveal` hides the stage,
 * translates the summoned boss into three wheel slots and starts the spin. When the player
 * dismisses the wheels, `LJZC_SPIN_DONE` runs `drawFigure` first, and the callback given to
 * `reveal` follows.
 */
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { translated } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { LingJianData } from '../data/LingJianData';
import { LING_JIAN } from '../profiles';
import { TreasureSlot } from '../treasures/TreasureSlot';
import { LingJianSpin_UiCom } from './LingJianSpin_UiCom';
import { SummonWindow } from './SummonWindow';

const VIEW = view('lingjian', 'lingjianmingtan_ui');
/** Parts of the bosses' names, by their slot on the wheel of kinds. */
const KINDS = translated(['战场之灵', '九尾妲己', '哪吒']);
/**
 * Slot used when the boss's name contains none of the parts above.
 */
const USUAL_KIND = 2;
/** The slot of each element on its wheel. */
const ELEMENT_SLOTS: Readonly<Record<string, number>> = { 1: 0, 2: 7, 3: 5, 4: 4, 5: 3, 6: 6, 7: 2, 8: 1 };

/** Here three wheels reveal what a boss is like, and the player wears a treasure. */
export class LingJianWin extends SummonWindow<ShownBy<typeof VIEW>> {
  protected override readonly isSecret = true;
  private readonly wheels: LingJianSpin_UiCom;
  private readonly treasures: TreasureSlot;

  constructor() {
    super(LING_JIAN, VIEW);
    this.wheels = new LingJianSpin_UiCom(this._viewComp.m_center, (file) => this.getUIPng(file));
    this.treasures = new TreasureSlot(this._viewComp, (folder, name) => this.loadUIPng(folder, name));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.LJZC_SPIN_DONE, this.drawFigure);
    this.eL.include(this.wheels, this.treasures);
  }

  override destroy(): void {
    // The window for choosing a treasure is opened from here and must not stay behind. The check
    // keeps a repeated `destroy` from closing it again.
    if (!this.disposed) moduleLoader().hide_replaceItemTip();
    super.destroy();
  }

  protected override draw(): void {
    super.draw();
    const { m_n72: bar } = this._viewComp;
    bar.max = LingJianData.I.numT_jsjd();
    bar.value = LingJianData.I._12770_ljzc_boss_num();
  }

  protected reveal(appeared: () => void): void {
    this.stage.visible = false;
    const data = LingJianData.I;
    const boss = data.bossSummoned();
    // Slots don't follow the element numbers: element 3 lies in slot 5. A missing boss or unknown
    // element falls back to slot 0.
    const element = ELEMENT_SLOTS[boss?.element ?? ''] ?? 0;
    // The kind is read from the name, so a name that contains 哪吒 gives 2. Without a match, or
    // without a boss, the result is -1.
    const kind = KINDS().findIndex((part) => boss?.name.includes(part));
    // Stars count from 1 and slots from 0: three stars aim at slot 2. `Math.max` keeps a star
    // count of 0 from giving -1.
    this.wheels.startSpin([element, Math.max(0, data.star() - 1), kind < 0 ? USUAL_KIND : kind], appeared);
  }
}
