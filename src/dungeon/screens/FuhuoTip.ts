/*
 * Asks the fallen leader to revive or to give up, and decides by itself when thirty seconds are
 * over. Each opening sets the countdown anew and works out which of the two outcomes is announced;
 * the button and the end of the countdown both lead to clickReborn.
 */
import { SoundSpecialRule } from '@/config/rules/SoundSpecialRule';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { isNewcomerMap } from '../hud/hudView';

const VIEW = view('dixiacheng_fuben', 'siwang');
const SECONDS = 30;
/** With fewer seconds left than this, the countdown stops when the dialog is hidden. */
const WATCHED_FROM = 25;

const revivesLeft = (): number => Number(GameService.myDetail.myDetail.dxc_relife);

/** After the leader's death: revives while revives are left, or gives the adventure up. */
export class FuhuoTip extends NewUIWin<ShownBy<typeof VIEW>> {
  private _countdown = SECONDS;
  /** Whether the countdown ends with a revival. */
  private goesOn = false;

  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
    this._viewComp.m_titleurl.url = this.getUIPng('title_1');
  }

  override initEvent(): void {
    super.initEvent();
    // A new connection opens it once more.
    if (!this.isShowing) this._viewComp.noteChange();
    this.eL.addClick(this._viewComp.m_btn_fh, this.clickReborn);
    this._countdown = SECONDS;
    this.eL.every(1000, this.count);
    // Has to come before the countdown is drawn, whose wording depends on goesOn.
    this.initData();
    this.drawCountdown();
  }

  clickReborn(): void {
    // On a newcomer map the revival is requested whatever the number of revives left.
    if (isNewcomerMap() || revivesLeft() > 0) GameService.copy.req12318();
    else {
      SoundSpecialRule.I.SetIsLeaveDxc(true);
      GameService.copy.req12317();
    }
    this.stopEvent();
    this.hide();
  }

  private initData(): void {
    const { m_sw: picture, m_btn_fh: button, m_title: message } = this._viewComp;
    const isFree = isNewcomerMap() && (!!WebParamInfo.VERTYPE_XINSHOU || use('ZYEvent').IS_XINSHOU);
    const goesOn = (this.goesOn = isFree || revivesLeft() > 0);
    picture.url = this.getUIPng(goesOn ? 'sw1' : 'sw2');
    // A free revival shows 0 as the number left, whatever the player still has.
    button.text = goesOn ? gettext('剩余{0}次复活次数', isFree ? 0 : revivesLeft()) : gettext('放弃本次冒险');
    message.text = goesOn ? gettext('挣脱黑雾的束缚,继续战斗吧！') : gettext('心智已经被黑雾腐蚀,冒险失败。。。');
  }

  private drawCountdown(): void {
    this._viewComp.m_time.text = this.goesOn
      ? gettext('{0}秒后自动复活', this._countdown)
      : gettext('{0}秒后自动放弃', this._countdown);
  }

  private count(): void {
    this._countdown--;
    this.drawCountdown();
    // Hidden with 27 seconds left, the timer still ticks to 26 and 25, and is cancelled at 24
    // without reviving or giving up. While the dialog shows, it runs down to 0.
    if (this._countdown < WATCHED_FROM && !this.isShowing) {
      console.log('= > [FuhuoTip] 强制停止复活倒数');
      this.eL.cancel(this.count);
    } else if (this._countdown <= 0) this.clickReborn();
  }
}
