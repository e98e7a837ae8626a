/*
 * Shows how far the mission of a board fight has come and asks whether to leave without a reward.
 * Staying resumes the battle through the base class, while leaving sends the early exit and closes
 * without resuming.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { LeavePrompt } from './LeavePrompt';
import { leaveEarly } from './leaving';

const VIEW = view('dixiacheng_fuben', 'com_ty');

interface BoardMission {
  nowNum?: number;
  needNum?: number;
  text?: string;
}

/** Asks before a fight of the dice board is given up. */
export class GoBackFuWengPanel extends LeavePrompt<ShownBy<typeof VIEW>> {
  /**
   * Kept between calls, so an update may bring just one number: after 2 of 5, a call with only
   * nowNum 3 shows 3/5. The text isn't kept and falls back to the wording about monsters.
   */
  private _nowNum = 0;
  private _needNum = 0;

  constructor() {
    super(VIEW);
    this.hideOrShowBG(false);
    const { m_n3: title, m_n4: message, m_ty_05: picture } = this._viewComp;
    title.text = gettext('退出关卡');
    message.text = gettext('尚未达成任务目标，离开关卡将无法获得任何奖励，是否确认离开？');
    picture.url = this.getUIPng('ty_05');
  }

  /** `text` is the mission's own, where it isn't about any monsters. */
  setData({ nowNum = this._nowNum, needNum = this._needNum, text = '' }: BoardMission): void {
    this._nowNum = nowNum;
    this._needNum = needNum;
    this._viewComp.m_n8.text = text
      ? gettext('任务目标：{2}[color=#FF5b5b]（{0}/{1}）[/color]', [nowNum, needNum, text])
      : gettext('任务目标：击败怪物[color=#FF5b5b]（{0}/{1}）[/color]', [nowNum, needNum]);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n0: outside, m_n2: close, m_n5: cancel, m_n6: leave } = this._viewComp;
    // A tap outside counts as an answer too, and means staying.
    for (const button of [outside, close, cancel]) this.eL.addClick(button, this.stay);
    this.eL.addClick(leave, this.levelBattle);
  }

  private levelBattle(): void {
    leaveEarly();
    this.clickCloseHandler();
  }
}
