/*
 * A tip window that hides itself on a click on its `tip_bg`.
 */
import { TipBase } from '@/ui/windows/TipBase';

/** TODO(dungeon): explains a skill. */
export class SkillExplain_Tip extends TipBase {
  setData2(): void {}

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.tip_bg, this.hide);
  }
}
