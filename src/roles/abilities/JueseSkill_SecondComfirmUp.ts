/*
 * Shows the present and the next level of a skill side by side with the cost, and sends the
 * request to raise it. `setData` must run before a confirmation can do anything, as it stores the
 * skill and fills the cost list that `confirm` relies on. Sending changes nothing on screen; the
 * owner calls `setData` again with the new level, and its flag starts the effects.
 */
import { App } from '@/core/App';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { CostList } from '@/ui/widgets/CostList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { playSound } from '../window/characterViews';
import { currentRow, type LevelledSkill, nextRow } from './shownSkill';

const VIEW = view('juese', '7_shengji_tanchuang');
const SWEEP_EFFECT = 7057;
const BURST_EFFECT = 7056;

/** Compares a skill with its next level and raises it; it stays open for the level after that. */
export class JueseSkill_SecondComfirmUp extends PopUpWin<ShownBy<typeof VIEW>> {
  private skill: LevelledSkill | null = null;
  /**
   * Field initialisers run after `super()` has returned, so `_viewComp` is there by now.
   */
  private readonly cost = new CostList(this._viewComp.m_needItemList);

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    const { m_btnCancel, m_n18: frame, m_bg_mb, m_n24: maxMark } = this._viewComp;
    maxMark.url = this.loadUIPng('juese', 'img13');
    this.closeBy(m_btnCancel, frame.m_btn_close, m_bg_mb);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btnComfirm, this.confirm);
  }

  /**
   * At level 3 the headings read 3 and 4. At the highest level `next` is undefined: the right side
   * says so in words, the cost heading goes and the mark for the maximum appears.
   */
  setData(skill: LevelledSkill, isUpgrade = false): void {
    this.skill = skill;
    const view = this._viewComp;
    const { m_n31: now, m_n34: then, m_n36: arrow, m_n10: costHeading, m_n24: maxMark } = view;
    const next = nextRow(skill);
    view.m_currlevelTtitle.text = gettext('等级{0}', skill.level);
    view.m_nextevelTtitle.text = next ? gettext('等级{0}', skill.level + 1) : gettext('等级Max');
    now.m_skillContent.text = currentRow(skill)?.txt1 ?? '';
    then.m_skillContent.text = next?.txt1 ?? gettext('已满级');
    // Both texts may still be scrolled from the former level, so they start again at the top.
    for (const text of [now, then]) text.scrollPane?.scrollTop();
    this.cost.show(next?.need ?? '');
    costHeading.visible = next !== undefined;
    maxMark.visible = !next;
    // Everything above is needed for a plain opening too; only a real rise in level goes on to the
    // effects and the sound.
    if (!isUpgrade) return;
    const effects = use('EffectManager');
    for (const text of [now, then]) effects.playOneUIEffect(text, SWEEP_EFFECT, -26, -60, 1000, 10_000);
    effects.playOneUIEffect(arrow, BURST_EFFECT, -22, -22, 1000, 10_000);
    playSound('ROLE_SKILL_UP_EFFECT');
  }

  /**
   * The cost list is released first, while the window that holds it still exists.
   */
  override destroy(): void {
    this.cost.destroy();
    super.destroy();
  }

  private confirm(): void {
    const { skill } = this;
    // At the highest level the button stays without effect, because there is no row to raise to.
    if (!skill || !nextRow(skill)) return;
    // The request names the character and the slot but no level. When the cost can't be met, a tip
    // is shown and nothing is sent.
    if (this.cost.affordable) GameService.role.req12333(skill.js_id, skill.type_role);
    else SystemAlert.showTip(gettext('所需道具不足'));
  }
}
