/*
 * Shows the title, text and picture of a newly opened feature, found by its id in the guide table.
 * showUnlock fills the view and remembers the id; stopEvent reports that id to the server. If the
 * row names an opening effect, its transition plays first and a burst follows at its end.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { GameWindowE, type ShownBy } from '@/ui/windows';

const VIEW = view('a_zhucheng', 'tips_js');
const FADE_IN = 1300;
const BURST = { id: 7076, x: -90, y: -90, ms: 1000, scale: 20_000 };

/** Presents a feature that has just opened; closing it tells the server that it was seen. */
export class UnlockWin extends GameWindowE<ShownBy<typeof VIEW>> {
  /**
   * The id still to be reported; 0 means there is none.
   */
  private unlockId = 0;

  constructor() {
    super(VIEW);
    this.viewComp();
    this.packageName = 'a_zhucheng';
    this._viewComp.m_mask.leadsOn = true;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_mask, () => moduleLoader().hideUnlockWin());
  }

  showUnlock(id: number | string): void {
    const row = LocalConfig.mInitGuide.getGuideById(id);
    if (row) {
      const { m_txt_title, m_txt_sec, m_n0: rays } = this._viewComp;
      this.unlockId = Number(id);
      // A picture of 0 means none. A name that is no number gives NaN here and so counts as a
      // picture.
      if (Number(row.explainicon) !== 0) this.showPictures(row.explainicon);
      // "Forge|Now open" gives the title "Forge" and the text "Now open"; without a bar both stay
      // empty.
      const [title = '', text = ''] = row.opentxt.includes('|') ? row.opentxt.split('|') : [];
      m_txt_title.text = title;
      m_txt_sec.text = text;
      rays.visible = Number(row.openeffect) !== 0;
      if (rays.visible) this._viewComp.getTransition(String(row.openeffect))?.play({ onEnd: () => this.burst() });
    }
    // Sent even when the id has no row.
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }

  override stopEvent(): void {
    super.stopEvent();
    if (this.unlockId) GameService.copy.req1000(this.unlockId);
    // Cleared after the report, so that another stopEvent doesn't send it twice.
    this.unlockId = 0;
  }

  override destroy(): void {
    // A repeated call ends here and doesn't send CITY_VIEW again.
    if (this.disposed) return;
    Tween.removeTweens(this._viewComp.m_jianzhu);
    super.destroy();
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }

  private showPictures(picture: string): void {
    const { m_n8: rays, m_img_lizi: sparks, m_tips: emblem, m_jianzhu: building } = this._viewComp;
    rays.url = this.getUIPng('img_san');
    sparks.url = this.getUIPng('img_lizi');
    emblem.url = this.getUIPng('tips');
    building.url = this.getUIPng(picture);
    // Starts invisible for the fade-in; the override replaces a fade still running from an earlier
    // call.
    building.alpha = 0;
    Tween.get(building, { override: true }).to({ alpha: 1 }, FADE_IN);
  }

  private burst(): void {
    // The transition may end after the window has closed, and then no effect should start.
    if (!this.isShowing) return;
    use('EffectManager').playOneUIEffect(this._viewComp.m_tips, BURST.id, BURST.x, BURST.y, BURST.ms, BURST.scale);
  }
}
