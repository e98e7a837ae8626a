/*
 * Offers a reset of the tower for a key or for the month card's privilege. `mStart` shows what the
 * player has and wires the buttons; each tap reads the amount again, asks through `askUnlessOff`,
 * and ends in `reset` with the topic that tells the server how it is paid.
 */
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { NO_PRIVILEGE } from '../_TrialTowerService';
import { TrialTowerCommon } from '../TrialTowerCommon';
import { TOWER_KEY, Topic } from '../towerMessages';

const VIEW = view('shilianta', 'tips_ty');

export const keysHeld = (): number => GameService.bag.getItemcountByBaseid(TOWER_KEY);
/**
 * Red below one, green from one up, and never negative: -1 gives a red 0/1, while 2 gives a green
 * 2/1.
 */
const ofOne = (held: number): string => `[color=${held < 1 ? '#fb1f29' : '#07f349'}]${Math.max(0, held)}[/color]/1`;

/** Resets the season's progress, for a key or by the month card's privilege. */
export class TrialTowerReset extends PopUpWin<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.closeBy(this._viewComp.m_mask, this._viewComp.m_btn_close);
    this._viewComp.m_question.text = gettext(
      '是否消耗[color=#f08318]月神钥匙[/color]或[color=#f08318]曙光祝福特权[/color]，重置当前月神梦境？',
    );
  }

  mStart(): void {
    const { m_keys, m_privileges, m_btn_key, m_btn_privilege } = this._viewComp;
    const privileges = GameService.trialTower.getYueka();
    m_keys.text = ofOne(keysHeld());
    m_privileges.text = ofOne(privileges);
    m_btn_key.grayed = keysHeld() <= 0;
    // A privilege already used, 0, doesn't grey the button; its tap explains the state instead.
    m_btn_privilege.grayed = privileges === NO_PRIVILEGE;
    this.open();
    this.eL.addClick(m_btn_key, this.useKey);
    this.eL.addClick(m_btn_privilege, this.usePrivilege);
  }

  private useKey(): void {
    const common = TrialTowerCommon.I;
    const question = gettext('是否消耗一枚月神钥匙，重置当前月神梦境进度？');
    if (keysHeld() <= 0) projUtils.showTip(gettext('当前持有月神钥匙数量不足'));
    else common.askUnlessOff(common._useYaoshi, question, () => this.reset(Topic.keyReset));
  }

  /**
   * Tells three states apart: without the privilege it offers the way to the month card, with some
   * left it asks to reset, and at 0 it just says that the privilege is used.
   */
  private usePrivilege(): void {
    const common = TrialTowerCommon.I;
    const left = GameService.trialTower.getYueka();
    if (left === NO_PRIVILEGE) {
      const question = gettext('当前未激活曙光祝福，是否前往激活曙光祝福?');
      common.askUnlessOff(common._actZhufu, question, () => openModule('yueka'));
    } else if (left > 0) {
      const question = gettext('是否使用今日曙光祝福特权，重置当前月神梦境进度？');
      common.askUnlessOff(common._useZhufu, question, () => this.reset(Topic.privilegeReset));
    } else projUtils.showTip(gettext('曙光祝福特权已使用!'));
  }

  private reset(topic: number): void {
    // The window closes without waiting for the server's answer.
    GameService.trialTower.req12430(topic);
    this.close();
  }
}
