/*
 * Lists a character's voice lines in a folding list and plays the one that is opened. The favour
 * level from the detail record and the category picked on the panel decide together what
 * updateInfo shows. FoldingList then taps the first row by itself, so an unlocked first line
 * starts playing without a tap. `playing` links the sound to the marks on the rows.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { VoiceRow } from '@/config/tables/roleRows';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { RoleRecord } from '../roleMessages';
import { CharacterPage } from '../window/CharacterPage';
import { playVoice, stopVoice } from '../window/characterViews';
import { FoldingList } from './FoldingList';

const PAGE = view('juese', '5_yuying');
const ROW = view('juese', 'voiceRow');
/** Taps on the same row within this time do not play it again. */
const REPLAY_PAUSE_MS = 800;

/** The voice tab: everyday and battle lines, which play when they are opened. */
export class JueseMusic_Sub extends CharacterPage<ShownBy<typeof PAGE>> {
  private lines: FoldingList<VoiceRow, ShownBy<typeof ROW>> | null = null;
  /**
   * Null until the first record has come; until then updateInfo draws nothing.
   */
  private favour: number | null = null;
  private playing: VoiceRow | null = null;
  /**
   * Lets the first repeated tap through, whatever the clock says.
   */
  private lastReplay = Number.NEGATIVE_INFINITY;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_com_role: area, m_n15: panel } = this.view;
    this.showPortrait(area);
    this.playLights(area.y);
    panel.m_txt_cv.text = gettext('声优：{0}', this.row.cv);
    // Reset before the listener is added, so that this change does not itself call updateInfo.
    panel.m_c1.selectedIndex = 0;
    this.eL.addEvent(panel.m_c1, Ev.CHANGE, this.updateInfo);
    this.eL.atStop(() => {
      this.playing = null;
      stopVoice();
    });
    this.followDetail(this.get12332);
  }

  get12332({ haogan_level }: RoleRecord): void {
    this.favour = haogan_level;
    this.updateInfo();
  }

  protected initComp(page: ShownBy<typeof PAGE>): void {
    this.dress(page.m_comtx, page.m_n11);
    this.lines = new FoldingList<VoiceRow, ShownBy<typeof ROW>>(page.m_n15.m_n20, ROW, {
      lockedTip: gettext('请提升好感度解锁语音'),
      mark: ({ m_n0: header, m_n3: playingMark }, isOpen, line) => {
        playingMark.visible = isOpen && line === this.playing;
        header.m_icon_state.url = this.picture(playingMark.visible ? 'b3.png' : 'b1.png');
      },
      toggled: (line, isOpen, isAgain) => this.toggled(line, isOpen, isAgain),
    });
  }

  private updateInfo(): void {
    if (this.favour === null) return;
    // The controller counts from 0 and the categories from 1: page 0 asks for category 1.
    const category = this.view.m_n15.m_c1.selectedIndex + 1;
    this.lines?.show(LocalConfig.mRole.getRoleYuyinByType(this.row.music, category) ?? [], this.favour);
  }

  private toggled(line: VoiceRow, isOpen: boolean, isAgain: boolean): void {
    if (isAgain) {
      // The closing tap counts too: a line closed at 1000 and reopened at 1500 unfolds without
      // being started again, while reopening at 1800 plays it.
      if (clock.now - this.lastReplay < REPLAY_PAUSE_MS) return;
      this.lastReplay = clock.now;
    }
    if (!isOpen) return;
    const ended = () => {
      // Another line may have started meanwhile; its mark must stay.
      if (this.playing !== line) return;
      this.playing = null;
      this.lines?.redraw();
    };
    // Set before returning, because FoldingList redraws right after this call and the mark looks
    // at `playing`.
    this.playing = line;
    playVoice(line.music, ended, this);
  }
}
