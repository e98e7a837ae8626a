/*
 * Shows the hero's present form beside the other one and asks the server to switch between them.
 * `setData` finds both through `heroForms` and keeps the sex of the other form, which `mouseFun`
 * sends on confirmation. On success `get1324` closes the dialog and opens a notice whose button
 * restarts the client.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RoleRow } from '@/config/tables/roleRows';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { ask } from '@/ui/dialogs/ask';
import type { ShownBy } from '@/ui/windows';
import { CardDialog } from './CardDialog';
import { heroForms } from './identityRules';

const VIEW = view('cuangku', 'g_ty1');
const Sex = { UNKNOWN: -1, FEMALE: 0, MALE: 1 } as const;

/**
 * Any gender but 1, a missing one included, counts as female, so a row never yields `UNKNOWN`.
 */
const sexOf = ({ gender }: RoleRow) => (Number(gender) === Sex.MALE ? Sex.MALE : Sex.FEMALE);
/**
 * Gives two values for each form, which fill {0} and {1} for the present one and {2} and {3} for
 * the next.
 */
const described = (row: RoleRow) => [row.name, sexOf(row) === Sex.MALE ? gettext('男') : gettext('女')];
const RestartGame = (): void => UrlManager.refreshGame();

/** Switches the hero to its other form, after which the client restarts. */
export class ReSexTip extends CardDialog<ShownBy<typeof VIEW>> {
  private targetSex: number = Sex.UNKNOWN;

  constructor() {
    super(VIEW);
    const { m_g_ty1: background, m_n4: title, m_n5: note } = this._viewComp;
    background.url = this.loadUIPng('cangku', 'g_ty1');
    title.text = gettext('更改性别');
    note.text = gettext('（注：完成更换后，角色属性会完全继承）');
  }

  setData(): void {
    const { m_n6: question, m_head_now, m_head_next } = this._viewComp;
    const [now, next] = heroForms(GameService.role.getAllRole()).map((id) => LocalConfig.mRole.getRoleById(id));
    // Without a row for the other form this goes back to `UNKNOWN`, and the confirm button then
    // sends nothing.
    this.targetSex = next ? sexOf(next) : Sex.UNKNOWN;
    if (!now || !next) return;
    m_head_now.url = this.loadUIPng('kaizhanxitong', `renwut${now.id}`);
    m_head_next.url = this.loadUIPng('kaizhanxitong', `renwut${next.id}`);
    question.text = gettext(
      '您当前选择的主角为[color=#d80909]{0}({1})[/color]，请确认是否更换性别，更换为[color=#d80909]{2}({3})[/color]？（更换成功后将强制重启）',
      [...described(now), ...described(next)],
    );
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n3: closeButton, m_n7: confirmButton } = this._viewComp;
    this.eL.addServicCommand(Cmd.reqReSex, this.get1324, GameService.myDetail);
    this.eL.addClick(closeButton, this.clickCloseFun);
    this.eL.addClick(confirmButton, this.mouseFun);
  }

  private mouseFun(): void {
    if (this.targetSex !== Sex.UNKNOWN) GameService.myDetail.reqReSex(this.targetSex);
  }

  private get1324(): void {
    if (Number(GameService.myDetail.resexInfo?.success) !== 1) return;
    projUtils.showTip(gettext('性别更改成功！'));
    // Closing stops this dialog's events before the restart notice opens.
    this.clickCloseFun();
    ask({ text: gettext('主角性别更换成功，现将重启！'), no: null, onYes: RestartGame });
  }
}
