import { LocalConfig } from '@/config/archive/LocalConfig';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';

const VIEW = view('dixiacheng_fuben', 'campaignVictory');
const DEFAULT_SECONDS = 5;
const SECOND = 1000;

/** The banner of a chapter that is won. It counts down and then offers to leave the map. */
export class ZhanyiSuccessWin extends GameWindowE<ShownBy<typeof VIEW>> {
  private _countdown = DEFAULT_SECONDS;

  constructor() {
    super(VIEW);
    this.packageName = 'dixiacheng_fuben';
    this.viewComp();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n0: emblem, m_n1: leave, m_n2: plate, m_n3: countdown, m_t0: entrance } = this._viewComp;
    const seconds = Number(LocalConfig.mZhanYi.getZhanyi()[GameService.zhanyi.curPass()?.id ?? 0]?.jishi);
    this._countdown = seconds > 0 ? seconds : DEFAULT_SECONDS;
    emblem.url = this.getUI('img_succ.png');
    plate.url = this.getUI('img_di0.png');
    countdown.text = '';
    entrance.play();
    OtherUtil.tutorialComplete();
    this.eL.addClick(leave, () => moduleLoader().showGoBack());
    this.eL.every(SECOND, this.tick);
    // Hide the map's name: the end of the last plot shows it again, where this window has its crest.
    this.eL.after(0, () => moduleLoader().getBattleView()?.banner.hide());
  }

  private tick(): void {
    this._viewComp.m_n3.text = gettext('{0}秒后自动退出战役', [--this._countdown]);
    if (this._countdown > 0) return;
    moduleLoader().showGoBack();
    moduleLoader().hideZhanyiSuccessWin();
  }
}
