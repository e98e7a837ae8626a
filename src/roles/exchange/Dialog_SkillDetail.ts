/*
 * Shows a card for one skill, laid out by its type: an ultimate gets its cost and cooldown,
 * another type a label instead. showDialog fills the card and opens it; setXYPoint can then move
 * it beside whatever was tapped.
 */
import { toParts } from '@/config/archive/cells';
import type { RoleSkillRow } from '@/config/tables/roleRows';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { PopUpWin, type ShownBy } from '@/ui/windows';
import { energyText } from '../abilities/shownSkill';
import { DEALINFO } from '../DEALINFO';
import { SingleDialog } from '../detail/SingleDialog';

const VIEW = view('zhuangbeichuandai', 'Dialog_SkillDetail');
const ULTIMATE = 1;
const MAIN = 2;
const MARGIN = 12;

const single: SingleDialog<Dialog_SkillDetail> = new SingleDialog(() => new Dialog_SkillDetail());

/** In seconds, at that oath level. */
function cooldownText({ cd }: RoleSkillRow, ming: number): string {
  // The cell holds one time in milliseconds per oath level, with ming as the index. 8000 gives 8,
  // while a missing, unreadable or zero part gives the text for no cooldown.
  const ms = Number.parseInt(toParts(cd)[ming] ?? '', 10);
  return ms ? String(ms / 1000) : gettext('无冷却');
}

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

  showDialog(row: RoleSkillRow, type = ULTIMATE, level = 1): void {
    this.initSkill(row, type, level);
    this.open();
  }

  /** Places the card, as far as it stays on the screen. */
  setXYPoint(x = 133, y = 194): void {
    const { m_content: card, width, height } = this._viewComp;
    // On a screen 1000 wide, a card of 300 can start at 1000 - 300 - 12 = 688 at most, so x = 900
    // becomes 688.
    card.setXY(Math.min(x, width - card.width - MARGIN), Math.min(y, height - card.height - MARGIN));
  }

  /** Cost and cooldown are those of the fighting character's oath level, whoever has the skill. */
  private initSkill(row: RoleSkillRow, type: number, level: number): void {
    const card = this._viewComp.m_content;
    const { m_txt_bd: kind, m_n7: description } = card;
    card.m_energycd.visible = type === ULTIMATE;
    kind.visible = type !== ULTIMATE;
    // Any type but MAIN that gets a visible label is called a follower skill.
    kind.text = type === MAIN ? gettext('主战技能') : gettext('随从技能');
    card.m_txt_name.text = gettext('{0}LV.{1}', [row.name, level]);
    description.m_html_explain.text = StringUtil.replaceAll(row.txt1);
    // The dialog is reused, so the pane may still be scrolled down from the previous skill.
    description.scrollPane?.scrollTop();
    const fighter = GameService.role.getRoleById(DEALINFO.battleRoleId());
    if (type !== ULTIMATE || !fighter) return;
    card.m_txt_cooling.text = cooldownText(row, fighter.ming);
    card.m_txt_expend.text = energyText(row, fighter);
  }
}
