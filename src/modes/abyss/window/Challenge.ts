/*
 * Runs the multiplier row and the start button for one floor at a time. The window calls show with
 * the chosen floor and the highest cleared one, and from these come whether the floor is passed,
 * locked or next in line. The multiplier steps through doubleArr and sets the stamina cost, which
 * is redrawn whenever floor, multiplier or player data change. Starting checks floor, lock, bag
 * and stamina in that order before the matching window opens.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ask } from '@/ui/dialogs/ask';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { doubleArr, isBossFloor, STAMINA_A_RUN } from '../abyssRules';
import type { AbyssView } from './abyssView';

const DEFAULT_STAMINA = 60;

/**
 * A missing or unreadable value counts as 0, so the comparisons with the cost never meet NaN.
 */
const stamina = (): number => Number(GameService.myDetail.myDetail.dxc_tili) || 0;

/** The reward multiplier with its cost, and the way into the chosen floor. */
export class Challenge extends ScreenPart {
  /** 0 until the server's record has come. */
  private floor = 0;
  private isPass = false;
  /** Position of the multiplier in `doubleArr`, from 1. */
  private doubleNum = 1;

  constructor(private readonly view: AbyssView) {
    super();
  }

  /**
   * The index is in range because changeBeishu keeps doubleNum between 1 and the length of
   * doubleArr.
   */
  private get multiplier(): number {
    return doubleArr[this.doubleNum - 1]!;
  }

  private get needTili(): number {
    return STAMINA_A_RUN * this.multiplier;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_n72: lower, m_n73: higher, m_n80: lowest, m_n81: highest, m_n79: start } = this.view;
    eL.addClick(lower, () => this.changeBeishu(-1));
    eL.addClick(higher, () => this.changeBeishu(1));
    eL.addClick(lowest, () => this.explainLimit(gettext('当前为最低倍数！')));
    eL.addClick(highest, () => this.explainLimit(gettext('当前为最高倍数！')));
    eL.addClick(start, this.start);
    eL.addServicCommand(Cmd.req12370, this.get12370, GameService.copy);
    eL.addServicCommand(Cmd[1401], this.drawStamina, GameService.myDetail);
  }

  /**
   * With 12 as the highest cleared floor, 12 counts as passed, 13 can be fought and 14 is greyed.
   * The multiplier carries over between passed floors but falls back to the first one on a floor
   * not yet passed.
   */
  show(floor: number, highest: number): void {
    this.floor = floor;
    this.isPass = floor <= highest;
    if (!this.isPass) this.doubleNum = 1;
    this.view.m_n79.grayed = floor > highest + 1;
    // A step of 0 leaves the multiplier alone and only redraws cost, factor and buttons.
    this.changeBeishu(0);
  }

  private changeBeishu(step: number): void {
    const { m_n72: lower, m_n73: higher, m_n80: lowest, m_n81: highest, m_n77: cost, m_n78: factor } = this.view;
    this.doubleNum = Math.max(1, Math.min(doubleArr.length, this.doubleNum + step));
    cost.text = `-${this.needTili}`;
    factor.text = gettext('倍数奖励[color=#f7e394]x{0}[/color]', this.multiplier);
    lower.visible = this.isPass && this.doubleNum > 1;
    higher.visible = this.isPass && this.doubleNum < doubleArr.length;
    // Each limit button shows exactly when its step button is hidden. On a floor not yet passed
    // both limits show, and explainLimit then names clearing the floor as the condition.
    lowest.visible = !lower.visible;
    highest.visible = !higher.visible;
    this.drawStamina();
  }

  private drawStamina(): void {
    const most = LocalConfig.mRelife.getLevelInfo(GameService.myDetail.myDetail.level)?.energy ?? DEFAULT_STAMINA;
    const color = stamina() < this.needTili ? '#ff8048' : '#9aff48';
    this.view.m_txt_tili.text = `[color=${color}]${stamina()}[/color]/${most}`;
  }

  private get12370(): void {
    this.drawStamina();
    GameService.copy.req12311(0, 0);
  }

  private explainLimit(atLimit: string): void {
    projUtils.showTip(this.isPass ? atLimit : gettext('通关当前无光深渊深度后开启！'));
  }

  private start(): void {
    if (!this.floor) return;
    // The greyed state set in show doubles as the lock, so whoever changes the look of the button
    // changes this check too.
    if (this.view.m_n79.grayed) {
      projUtils.showTip(gettext('完成前置关卡后解锁'));
      return;
    }
    if (BasicRule.isBagFull()) return;
    // The type sent along is the multiplier itself, not its position in doubleArr.
    const canshu = { floor: this.floor, type: this.multiplier };
    const lineUp = () => openModule('kzzb', { copYtype: BasicRule.kzzb_2_wgsy, canshu });
    if (stamina() < this.needTili) {
      moduleLoader().openTiliPanel();
      tipBase_blurMsg.I.HideMain(this.view);
    } else if (this.isPass && isBossFloor(this.floor)) {
      const text = gettext('直接挑战首领关卡所获得的奖励比一般的关卡少，确定继续挑战吗?');
      const kind = DefConst.WUGUANGSHENYUAN_CHALLENGE_ALERT;
      ask({ kind, text, onYes: lineUp });
    } else lineUp();
  }
}
