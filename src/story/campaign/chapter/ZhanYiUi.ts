/*
 * Draws two chapter entries from the chapter table and the player's progress, and opens a
 * chapter's card when one is clicked. The drawing happens in initEvent alone, so a picture, name
 * or percentage reflects the progress at that moment. There are two ways out: the back button goes
 * through closeWindow, while command 12391 hides the window directly.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { CampaignRow } from '@/config/tables/ZhanYiConfig';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { FIRST_CHAPTER, isCleared, screenPercent } from './chapterRules';

const VIEW = view('zhanyi', 'zhanyi');
type Entry = ShownBy<typeof VIEW>['m_n11'];

/**
 * Undefined while no progress is held or the chapter has no record; the chapter rules then count
 * zero for bosses, chests and events.
 */
const progressOf = (row: CampaignRow) => GameService.zhanyi.getProgress()?.[row.id];

/** The campaign screen: the first chapter, and the one that follows it. */
export class ZhanYiUi extends GameWindowE<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.packageName = 'mijing';
    const { m_bg_1, m_img_01, m_img_02 } = this.viewComp();
    m_bg_1.url = this.getUI('bg_2.png');
    m_img_01.url = this.getUI('img_01.png');
    m_img_02.url = this.getUI('img_02.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n11: laterEntry, m_n12: firstEntry, m_btn_back } = this._viewComp;
    const [first, ...later] = LocalConfig.mZhanYi.getZhanyiArr();
    // Takes the earliest later chapter that is not cleared, or the last one once all are. With
    // chapters 2 and 3 this gives 2, then 3 after 2 is cleared, and still 3 at the end. It is
    // undefined when the table has one row or none.
    const current = later.find((row) => !isCleared(row, progressOf(row))) ?? later.at(-1);
    this.drawEntry(laterEntry, 'dt_new_1.png', current);
    this.drawEntry(firstEntry, first && 'dt_new_2.png', first);
    this.eL.addClick(m_btn_back, this.closeWindow);
    this.eL.addClick(firstEntry, () => moduleLoader().showZhanyiUiTip(FIRST_CHAPTER));
    // The handler keeps the row chosen above, so the click opens the same chapter that was drawn.
    if (current) this.eL.addClick(laterEntry, () => moduleLoader().showZhanyiUiTip(current.id));
    // Close without changing the music: the chapter's map brings its own.
    this.eL.addServicCommand(Cmd[12391], () => moduleLoader().hideZhanyiUi(), GameService.zhanyi);
    // Replaces the background music; closeWindow brings the earlier track back.
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.ZHANYI_BGM, sounds.SOUND_TYPE_BG);
  }

  override closeWindow(): void {
    moduleLoader().hideZhanyiUi();
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
    use('GameSoundManager').I.backToBeforeBgMusic();
  }

  private drawEntry(entry: Entry, picture: string | undefined, row: CampaignRow | undefined): void {
    entry.m_picture.url = picture ? this.getUI(picture) : '';
    entry.m_name.text = row?.name ?? '';
    // One boss, two chests and one event make 40 + 20 + 10 = 70%.
    entry.m_percent.text = row ? gettext('{0}%', [screenPercent(row, progressOf(row))]) : '';
    entry.m_done.visible = !!row && isCleared(row, progressOf(row));
  }
}
