import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { OtherUtil } from '@/core/OtherUtil';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { type ShownBy, SkinWindow } from '@/ui/windows';

const VIEW = view('common', 'good_item');
const PLACE = { x: 480, y: 450 };
const STAY = 2000;
const FADE = 500;
const FRAMES = 3;
/** The frames are numbered from this quality on. */
export const FIRST_RARE_QUALITY = 5;

/** A toast for a rare item; it fades out by itself. */
export class GetItemPanel extends SkinWindow<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW.createInstance());
    this.contentPane = this._viewComp;
    this.relations = ['center', 'bottom'];
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.destroy);
  }

  setTip(item: { entry: number | string; quality?: number | string }): void {
    const row = LocalConfig.getItemLInfo(item.entry);
    if (!row) return;
    const { m_frame: frame, m_n4: name, m_n2: cell } = this._viewComp;
    const quality = Math.max(Number(row.quality), Number(item.quality) || 0);
    this.setXY(
      Math.floor(Math.abs(GConst.STAGE_REAL_WIDTH - GConst.STAGE_WIDTH) / 2) + PLACE.x,
      Math.abs(GConst.STAGE_REAL_HEIGHT - GConst.STAGE_HEIGHT) + PLACE.y,
    );
    frame.url = this.loadUIPng('common', `good${Math.min(FRAMES, Math.max(1, quality - FIRST_RARE_QUALITY + 1))}`);
    name.text = row.getUbbName(quality);
    OtherUtil.SetCommonItem(cell, row);
    // The name of equipment stands beside the cell already, and is too long for it.
    cell.m_n2.text = '';
    this.alpha = 1;
    Tween.get(this, { override: true }).wait(STAY).to({ alpha: 0 }, FADE).call(this.destroy, this);
  }

  override destroy(): void {
    if (this.disposed) return;
    Tween.removeTweens(this);
    this.hide();
    this.dispose();
    // Shows the hub again, which this toast may have kept hidden.
    if (!GConst.BIG_CITY) GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }
}
