/*
 * Draws the state of the chapter buttons and moves a looping marker to the selected one. A tap on
 * an open chapter only calls onChoose; the picture changes when show is called with the new
 * selection. The lock lives in the button's grayed flag, which show sets and onTap reads.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { CHAPTERS, type Progress, STAGES } from './dungeonRules';
import type { MainView } from './views';

const AMBIENT: readonly (readonly [key: string, id: number, x: number, y: number, scale: number])[] = [
  ['dwview', 7012, 720, 0, 10_000],
  ['dwview1', 7010, 720, 0, 30_000],
  ['dwview2', 7010, 300, 400, 30_000],
  ['dwview3', 7011, 600, 250, 30_000],
  ['dwview4', 7011, 300, 100, 30_000],
];
const AMBIENT_MS = 3000;
const MARK = { key: '7051_eff', id: 7051, x: -80, y: -60, ms: 1000, scale: 10_000 };
const OPENING_MS = 1667;

type ChapterButton = MainView['m_map']['m_btn1'];

/** The map of the dungeon window, with a button for each chapter. */
export class ChapterMap extends ScreenPart {
  private readonly buttons: ChapterButton[];
  /**
   * 0 until the first call of show; chapters count from 1, so the button of a chapter is at its
   * number minus one.
   */
  private selected = 0;

  constructor(
    private readonly map: MainView['m_map'],
    skin: (file: string) => string,
    private readonly onChoose: (chapter: number) => void,
  ) {
    super();
    this.buttons = Array.from({ length: CHAPTERS }, (_, index) => map.getChild(`btn${index + 1}`) as ChapterButton);
    const rows = LocalConfig.mCopy.getdxcGqDicByType(1);
    for (const [index, button] of this.buttons.entries()) {
      button.m_up.url = skin(`d${index + 1}.png`);
      button.m_chosen.url = skin(`d${index + 1}_1.png`);
      button.m_name.text = rows[index]?.name ?? '';
    }
  }

  override initEvent(): void {
    super.initEvent();
    for (const [index, button] of this.buttons.entries()) this.eL.addClick(button, () => this.onTap(index + 1));
    for (const [key, id, x, y, scale] of AMBIENT)
      this.eL.loopEffect(this.map.m_ambient, id, x, y, key, AMBIENT_MS, scale);
  }

  show(progress: Progress, selected: number): void {
    for (const [index, button] of this.buttons.entries()) {
      const chapter = index + 1;
      button.grayed = button.m_lock.visible = chapter > progress.chapter;
      // At chapter 7, stage 2, chapters 1 to 6 are done, 7 is open and those above are locked.
      // Chapter 7 is done once its stage reaches STAGES.
      button.m_done.visible = chapter < progress.chapter || (chapter === progress.chapter && progress.stage >= STAGES);
      button.m_chosen.visible = chapter === selected;
    }
    // Progress may change under the same selection; the marker then goes on undisturbed.
    if (selected === this.selected) return;
    const isFirst = this.selected === 0;
    this.selected = selected;
    // Only the first marker waits. If another chapter is selected meanwhile, markSelected runs at
    // once and cancels the pending call, which would otherwise start the effect a second time.
    if (isFirst) this.eL.after(OPENING_MS, this.markSelected);
    else this.markSelected();
  }

  private markSelected(): void {
    this.eL.cancel(this.markSelected);
    const { x, y } = this.buttons[this.selected - 1]!;
    this.eL.loopEffect(this.map.m_mark, MARK.id, x + MARK.x, y + MARK.y, MARK.key, MARK.ms, MARK.scale);
  }

  private onTap(chapter: number): void {
    if (this.buttons[chapter - 1]!.grayed) SystemAlert.showTip(gettext('当前章节未解锁'));
    else this.onChoose(chapter);
  }
}
