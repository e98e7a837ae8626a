/*
 * Shows the name, kind, description, cooldown and energy cost of one skill in a tip. The caller
 * fills it with initSkill, places it, starts its events and shows it; a tap stops the events and
 * hides it, so the same tip can be filled again.
 */
import { type Cell, toNumber, toParts } from '@/config/archive/cells';
import type { RoleConfig } from '@/config/tables/RoleConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { TipBase } from '@/ui/windows';

const VIEW = view('tempbag', 'skillDetail_tap');
const ULTIMATE = 1;
const MS_PER_SECOND = 1000;

export type SkillRow = NonNullable<ReturnType<RoleConfig['getRoleSkillByType']>>;

/**
 * Indexed by the kind of the skill. Kinds 3 and 4 share a name, and an unknown kind gives an empty
 * label.
 */
const kindNames = () => ['', gettext('终极技能'), gettext('主战技能'), gettext('随从技能'), gettext('随从技能')];

/** A skill of the lead character; any tap closes it. */
export class RoleSkill_Tip extends TipBase {
  private readonly view = this.tip_bg.addChild(VIEW.createInstance());

  initSkill(row: SkillRow, kind: number, level: number): void {
    const { view } = this;
    view.m_txt_bd.text = kindNames()[kind] ?? '';
    view.m_txt_bd.visible = kind !== ULTIMATE;
    view.m_energycd.visible = kind === ULTIMATE;
    view.m_txt_name.text = `${row.name}LV.${level}`;
    view.m_desc.m_txt.text = row.txt1;
    view.m_desc.scrollPane?.scrollTop();
    const role = GameService.role.getRoleById(use('DEALINFO').battleRoleId());
    if (!role) return;
    // A cell lists one value for each stage of the role, and `ming` picks the position from 0. A
    // list that is too short counts as 0.
    const atOath = (values: Cell) => toNumber(toParts(values)[role.ming] ?? 0);
    // The table has milliseconds: 8000 is shown as 8. Zero is falsy and gives the words for no
    // cooldown instead, and the cost below works likewise.
    view.m_txt_cooling.text = String(atOath(row.cd) / MS_PER_SECOND || gettext('无冷却'));
    view.m_txt_expend.text = String(atOath(row.energy) || gettext('无消耗'));
  }

  setContentXY(x: number, y: number): void {
    this.view.setXY(x, y);
    // Centred, like the page that it belongs to.
    this.view.relations = ['center', 'middle'];
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this, this.hideTip);
  }

  hideTip(): void {
    this.stopEvent();
    this.hide();
  }

  override destroy(): void {
    // Stops the events and takes the tip off the screen before its parts are disposed of.
    this.hideTip();
    super.destroy();
    this.dispose();
  }
}
