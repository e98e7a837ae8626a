/*
 * Draws the chosen chapter and its row of stage buttons, and reports which open stage is tapped.
 * It keeps no selection of its own: a tap goes to the owner's callback, and the owner calls `show`
 * with the result. Lock and done marks are worked out from the progress on each call.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { UrlManager } from '@/res/urls/UrlManager';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { highestOpenStage, isCleared, type Progress, STAGES } from './dungeonRules';
import type { PanelView } from './views';

const MARK = { key: '7074_eff', id: 7074, ms: 1000 };

type StageButton = PanelView['m_btn_gq1'];

/** The chosen chapter: its name, story, stages and elite affix. */
export class StagePanel extends ScreenPart {
  /**
   * In stage order, so index 0 is stage 1.
   */
  private readonly buttons: StageButton[];

  constructor(
    private readonly panel: PanelView,
    private readonly hold: (address: string) => string,
    private readonly onChoose: (stage: number) => void,
  ) {
    super();
    this.buttons = Array.from({ length: STAGES }, (_, index) => panel.getChild(`btn_gq${index + 1}`) as StageButton);
  }

  override initEvent(): void {
    super.initEvent();
    for (const [index, button] of this.buttons.entries()) {
      // A locked button swallows the tap: the lock's visibility, set by `show`, is the only thing
      // tested.
      this.eL.addClick(button, () => button.m_lock.visible || this.onChoose(index + 1));
    }
  }

  /**
   * `stage` must lie between 1 and `STAGES`, as the mark is placed on that stage's button.
   */
  show(progress: Progress, chapter: number, stage: number): void {
    this.showChapter(chapter);
    // With chapter 3 reached and 2 stages cleared, chapter 3 opens stages 1 to 3, while chapter 2
    // opens all five.
    const open = highestOpenStage(progress, chapter);
    for (const [index, button] of this.buttons.entries()) {
      const isLocked = index + 1 > open;
      button.grayed = button.m_lock.visible = isLocked;
      button.m_title.visible = !isLocked;
      button.m_done.visible = isCleared(progress, chapter, index + 1);
      button.m_chosen.visible = index + 1 === stage;
    }
    const { x, y } = this.buttons[stage - 1]!;
    this.eL.loopEffect(this.panel.m_mark, MARK.id, x, y, MARK.key, MARK.ms);
  }

  private showChapter(chapter: number): void {
    const { panel } = this;
    const row = LocalConfig.mCopy.getDxcgqData(chapter);
    // Splits off the first character, which is drawn larger than the rest; without a row both
    // parts are empty.
    const [initial = '', ...rest] = row?.name ?? '';
    panel.m_art.url = this.hold(UrlManager.getMView_Skin('dixiacheng', `zj${chapter}.png`));
    panel.m_name.text = `[size=59][color=#DFCD8D]${initial}[/color][/size][size=41]${rest.join('')}[/size]`;
    panel.m_number.text = String(chapter).padStart(2, '0');
    panel.m_explain.text = row?.explain ?? '';
    this.showCopyCiTiao(row?.citiao);
  }

  private showCopyCiTiao(id: number | undefined): void {
    const { m_affix: box } = this.panel;
    const affix = id === undefined ? undefined : LocalConfig.jingying[id];
    // A chapter without an affix, or with an unknown id, hides the box and leaves its old contents
    // untouched.
    box.visible = !!affix;
    if (!affix) return;
    const buff = LocalConfig.buff[affix.buff];
    box.m_name.text = affix.name;
    box.m_explain.text = buff?.explain ?? '';
    box.m_sign.url = buff ? this.hold(UrlManager.getMView_Skin('dixiacheng_fuben', `tb${buff.icon}.png`)) : '';
  }
}
