import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { view } from '@/engine/ui';
import { type ShownBy, TipBase } from '@/ui/windows';

const VIEW = view('common', 'sjtx');

function attributesAt(level: number) {
  const row = LocalConfig.mRelife.getLevelInfo(level);
  return row && LocalConfig.mStove.getChuanshiInfo(row.attribute);
}

/** Shows what a new level brings; it takes no touches and closes at the end of its animation. */
export class LevelupView extends TipBase<ShownBy<typeof VIEW>> {
  private showings = 0;

  constructor() {
    super(VIEW);
    this.hideOrShowBG(false);
    this.tip_bg.addChild(this._viewComp);
    this.touchable = false;
    this._viewComp.m_up_bg.url = this.loadUI('common', 'up_bg.png');
  }

  setData(oldLevel: number, newLevel: number): void {
    const panel = this._viewComp;
    for (const [side, level] of [
      [1, oldLevel],
      [2, newLevel],
    ] as const) {
      const attributes = attributesAt(level);
      panel[`m_l${side}`].text = String(level);
      panel[`m_hp${side}`].text = String(attributes?.maxhp ?? '');
      panel[`m_att${side}`].text = String(attributes?.maxdc ?? '');
      panel[`m_def${side}`].text = String(attributes?.maxdef ?? '');
    }
    // A second level ends the first run of the transition, which must not close the view.
    const showing = ++this.showings;
    panel.m_t0.play({ onEnd: () => showing === this.showings && moduleLoader().hidelevel() });
  }

  override destroy(): void {
    this.showings++;
    super.destroy();
    // Shows the hub again, which this view may have kept hidden.
    if (!GConst.BIG_CITY) GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }
}
