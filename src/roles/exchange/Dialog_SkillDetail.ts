import type { RoleSkillRow } from '@/config/tables/roleRows';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { PopUpWin, type ShownBy } from '@/ui/windows';
import { cooldownText, energyText, type Growth } from '../abilities/shownSkill';
import { DEALINFO } from '../DEALINFO';
import { SingleDialog } from '../detail/SingleDialog';

const VIEW = view('zhuangbeichuandai', 'Dialog_SkillDetail');
const ULTIMATE = 1;
const MAIN = 2;
const MARGIN = 12;

const single: SingleDialog<Dialog_SkillDetail> = new SingleDialog(() => new Dialog_SkillDetail());

/** One skill of a character: its kind or its cost, and its description. */
export class Dialog_SkillDetail extends PopUpWin<ShownBy<typeof VIEW>> {
  static get Ins(): Dialog_SkillDetail {
    return single.get();
  }

  static destroyIns(): void {
    single.destroy();
  }

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    this._isUseOpenEffect = false;
    this.closeBy(this._viewComp.m_n26);
  }

  /** `owner` is whose skill it is; without one, the fighting character's. */
  showDialog(row: RoleSkillRow, type = ULTIMATE, level = 1, owner?: Growth): void {
    this.initSkill(row, type, level, owner ?? GameService.role.getRoleById(DEALINFO.battleRoleId()));
    this.open();
  }

  /** Places the card, as far as it stays on the screen. */
  setXYPoint(x = 133, y = 194): void {
    const { m_content: card, width, height } = this._viewComp;
    card.setXY(Math.min(x, width - card.width - MARGIN), Math.min(y, height - card.height - MARGIN));
  }

  private initSkill(row: RoleSkillRow, type: number, level: number, owner: Growth | null | undefined): void {
    const card = this._viewComp.m_content;
    const { m_txt_bd: kind, m_n7: description } = card;
    card.m_energycd.visible = type === ULTIMATE;
    kind.visible = type !== ULTIMATE;
    kind.text = type === MAIN ? gettext('主战技能') : gettext('随从技能');
    card.m_txt_name.text = `${row.name} LV.${level}`;
    description.m_html_explain.text = StringUtil.replaceAll(row.txt1);
    description.scrollPane?.scrollTop();
    if (type !== ULTIMATE || !owner) return;
    card.m_txt_cooling.text = cooldownText(row, owner);
    card.m_txt_expend.text = energyText(row, owner);
  }
}
