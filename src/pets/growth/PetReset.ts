/*
 * Shows a pet before and after a reset, works out how many items it gives back, and sends the
 * reset once the player agrees. `setData` keeps the count in `_recoveryCount`, which `confirm`
 * checks and `reset` sends. Opening the pop-up asks for the records with 1910, and the answer runs
 * `setData` again, so the terms and the count follow the newest record.
 */
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { ResetKind, resetTerms } from '@/ui/growth/resetTerms';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetPopUp } from '../window/PetPopUp';
import { curveOf, kindOf } from '../window/petRules';
import { PACKAGE } from '../window/petViews';
import { REFUND_ITEM, refundOf, totalExp } from './refund';

const VIEW = view(PACKAGE, 'Component5');
/** What 1917 takes in place of an item. */
const RESET = -1;
const RARE = 2;

/** Takes a pet back to level 1 for a share of its experience. The level-up pop-up closes it on the answer. */
export class PetReset extends PetPopUp<ShownBy<typeof VIEW>> {
  private _currInfo: PetRecord | null = null;
  /**
   * Goes to the server with the request, so it has to come from the same calculation as the
   * server's.
   */
  private _recoveryCount = 0;

  constructor() {
    super(VIEW);
    this._viewComp.m_bg.url = this.picture('cz_bg');
    this.closeBy(this._viewComp.m_btn_close);
  }

  setData(pet: PetRecord | null): void {
    this._currInfo = pet;
    if (!pet) return;
    const { m_n6: before, m_n10: after, m_n11: refund, m_n14: text } = this._viewComp;
    for (const { m_head, m_frame } of [before, after]) {
      m_head.url = this.loadUIPng('kaizhanxitong', `zhst${pet.entry}`);
      m_frame.url = this.loadUIPng('kaizhanxitong', pet.quality >= RARE ? 'zp1' : 'zp2');
    }
    before.m_level.text = `LV.${pet.level}`;
    after.m_level.text = 'LV.1';
    const terms = resetTerms(ResetKind.pet, pet.reset);
    // A pet of level 3 with 50 experience, on a curve of 100 and 200, has gathered 350: that is 35
    // items at the first reset, and 17 at 50 percent.
    this._recoveryCount = refundOf(totalExp(pet, curveOf(kindOf(pet))), terms);
    fillCell(refund, REFUND_ITEM, { text: String(this._recoveryCount) });
    text.text = terms.text;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_n13, this.confirm);
    this.eL.addServicCommand(Cmd[1910], this.get1910, GameService.pet);
    // The first reset of any pet changes the price for all, of which the server tells only with their records.
    GameService.pet.req1910();
  }

  get1910(): void {
    // Takes the record from the service again, since the one kept here may be older than the
    // answer.
    if (this._currInfo) this.setData(GameService.pet.getItemByUid(this._currInfo.uid));
  }

  private confirm(): void {
    // While 1910 is on its way the terms may still change, and while 1917 is, a second reset could
    // go out.
    if (awaits(Cmd[1910]) || awaits(Cmd.req1917)) return;
    const { isFirst, costItem, costAmount, question } = resetTerms(ResetKind.pet, this._currInfo?.reset ?? 0);
    if (this._recoveryCount < 1) {
      SystemAlert.showTip(gettext('当前召唤兽无法重置！'));
    } else if (!isFirst && costItem === GConst.ITEM_STONE_YCS && GameService.myDetail.myDetail.ingot < costAmount) {
      SystemAlert.showTip(gettext('当前源初石不足！'));
    } else {
      const note = `\n \n[color=#cc273e][size=16](${gettext('所有召唤兽共用首次重置次数')})[/size][/color]`;
      const text = isFirst ? question + note : question;
      ask({ dialog: 'PortalTip', text, onYes: () => this.reset() });
    }
  }

  private reset(): void {
    // The question can be answered after this pop-up was destroyed.
    if (!this.disposed && this._currInfo) GameService.pet.req1917(this._currInfo.uid, RESET, this._recoveryCount);
  }
}
