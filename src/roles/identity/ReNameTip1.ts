/*
 * Lets the player type a new name and sends it with the rename request. `mouseFun` passes the text
 * through `nameFault` first and shows the fault instead of sending when there is one. The dialog
 * stays open until `get1321` sees a successful result in `myDetail`, so a refused name can be
 * corrected and sent again.
 */
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import type { ShownBy } from '@/ui/windows';
import { CardDialog } from './CardDialog';
import { nameFault } from './identityRules';

const VIEW = view('cuangku', 'g_ty2');
const WITH_CARD = 1;

/** Renames the player with a rename card. */
export class ReNameTip1 extends CardDialog<ShownBy<typeof VIEW>> {
  private readonly nameInput = this._viewComp.m_n3;

  constructor() {
    super(VIEW);
    const { m_g_ty2: background, m_n2: title, m_n4: explanation } = this._viewComp;
    background.url = this.loadUIPng('cangku', 'g_ty2');
    title.text = gettext('更改名字');
    explanation.text = gettext('使用[color=#d80909]改名卡[/color]来修改您的玩家名称');
    this.nameInput.prompt = gettext('请输入名字');
  }

  /** The server picks the card, so the arguments are not needed. */
  setData(_item: unknown, _count: number): void {}

  override initEvent(): void {
    super.initEvent();
    const { m_n5: closeButton, m_n6: confirmButton } = this._viewComp;
    this.eL.addServicCommand(Cmd.reqReName, this.get1321, GameService.myDetail);
    this.eL.addClick(closeButton, this.clickCloseFun);
    this.eL.addClick(confirmButton, this.mouseFun);
    // Clears what was typed during the last showing, as the same input is used again.
    this.nameInput.text = '';
  }

  private mouseFun(): void {
    const name = this.nameInput.text;
    const fault = nameFault(name, use('ConfigUtil').mFilterWord);
    if (fault) SystemAlert.showTip(fault);
    else GameService.myDetail.reqReName(WITH_CARD, name);
  }

  private get1321(): void {
    // `Number` accepts 1 as a number or as text; a missing result becomes NaN and leaves the
    // dialog open.
    if (Number(GameService.myDetail.renameInfo?.success) !== 1) return;
    this.clickCloseFun();
    projUtils.showTip(gettext('改名成功！'));
  }
}
