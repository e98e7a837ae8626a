/*
 * Shared body of the passive tab: a list of lines, and the present and next level of the selected
 * one. initEvent subscribes to the battle service's answer and then asks for the levels; get12350
 * rebuilds the list from GameService.battle.bdSkill and draws the selection. A press on the button
 * is checked by dealSkillSj, which only sends a request, so the shown level changes when the next
 * answer is handled. Subclasses supply the activation verdict and the index selected at first.
 */
import { SkillManager } from '@/battle/SkillManager';
import type { PassiveSkillRow } from '@/battle/skills/skillRows';
import { toParts } from '@/config/archive/cells';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BoundList, CostList } from '@/ui/widgets';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { judgeConsumeEnough, type Verdict } from './passiveRules';

const PAGE = view('bdjn_re', 'lanmu');
const CARD = view('bdjn_re', 'passiveCard');
const RISE_EFFECT = { id: 7039, x: -138, y: -116, time: 1000, scale: 20_000 };
const CONDITION_COLORS = { met: '#5c83c1', unmet: '#ff0000' };

export type PassiveView = ShownBy<typeof PAGE>;

/** A line of passive skills, at the level that the player has. */
export interface Line {
  type: number;
  level: number;
}

/**
 * With `further` = 1 this is the row that the next raise leads to; undefined means that there is
 * none, which the page treats as the top level.
 */
export const rowOf = ({ type, level }: Line, further = 0): PassiveSkillRow | undefined =>
  SkillManager.getInstance().getSkillNewInfoByTypeLevel(type, level + further);
const costOf = (row: PassiveSkillRow) => toParts(row.need, '|');

/** The passive tab of both skill windows: the lines, and the next level of the selected one. */
export abstract class PassivePage<V extends PassiveView> extends LazyPage<V> {
  protected lines!: BoundList<Line, ShownBy<typeof CARD>>;
  private costs!: CostList;
  private isFirstShow = true;
  /**
   * Set by a sent raise and taken back by the next answer with levels, so that the effect and
   * sound do not play when the page merely opens.
   */
  private awaitsRise = false;

  protected abstract judgeActivation(row: PassiveSkillRow): Verdict;

  /** The index of the line that is selected at first. */
  protected abstract firstSelection(): number;

  protected initComp(panel: V): void {
    const { m_bgringht: sheet, m_n66: iconFrame, m_manji01: maxBadge } = panel;
    sheet.url = this.picture('img_z');
    panel.m_img_g.url = this.picture('img_g');
    iconFrame.url = this.picture('img_k');
    maxBadge.url = this.picture('manji01');
    panel.m_img_45.url = panel.m_img_45_1.url = this.picture('img_45');
    this.lines = new BoundList(panel.m_list, CARD, this, { draw: this.drawCard, tap: this.drawDetail });
    this.costs = new CostList(panel.m_xhlist);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqBeidongSkill, this.get12350, GameService.battle);
    this.eL.addClick(this.view.m_btn_sj, this.dealSkillSj);
    GameService.battle.reqBeidongSkill();
  }

  /**
   * Needs all three: a next level, no shortage (judgeConsumeEnough is true when something is
   * short) and a met condition.
   */
  protected isReady(next: PassiveSkillRow | undefined): boolean {
    return next !== undefined && !judgeConsumeEnough(costOf(next)) && this.judgeActivation(next).condition;
  }

  protected drawDetail(line: Line): void {
    const { view } = this;
    const { m_n15: currentPane, m_n17: nextPane, m_n16: nextHeading, m_n76: conditionHeading, m_n18: condition } = view;
    const [current, next] = [rowOf(line), rowOf(line, 1)];
    // A line at level 0 may have no row of its own; its name and icon then come from level 1.
    const shown = current ?? next;
    view.m_mid_name.text = shown?.name ?? '';
    view.m_bigicon.url = shown ? this.picture(`sk${shown.png}`) : '';
    view.m_txt_level.text = `LV.${line.level}/${SkillManager.getInstance().getBdSkillMaxLevel(line.type)}`;
    currentPane.m_curr_sec.text = current?.txt ?? '';
    conditionHeading.text = current ? gettext('升级条件') : gettext('激活条件');
    for (const part of [nextPane.m_next_sec, view.m_img_45_1, nextHeading, view.m_groupsj])
      part.visible = Boolean(next);
    view.m_manji01.visible = !next;
    view.m_btn_sj.text = view.m_btn_sj.subject = line.level > 0 ? gettext('升级') : gettext('激活');
    view.m_btn_sj.enabled = Boolean(next);
    this.costs.show(next?.need ?? '');
    if (!next) return;
    const verdict = this.judgeActivation(next);
    nextPane.m_next_sec.text = next.txt;
    condition.text = verdict.txt;
    condition.color = verdict.condition ? CONDITION_COLORS.met : CONDITION_COLORS.unmet;
  }

  protected picture(name: string): string {
    return this.skin('bdjn', `${name}.png`);
  }

  private get12350(): void {
    const { lines } = this;
    const levels = Object.entries(GameService.battle.bdSkill ?? {});
    // An answer without levels changes nothing, and both flags stay as they are.
    if (!levels.length) return;
    // Taken before `show` replaces the items, so that a later answer keeps the player's line
    // selected.
    const index = this.isFirstShow ? this.firstSelection() : lines.list.selectedIndex;
    lines.show(levels.map(([type, level]) => ({ type: Number(type), level: Number(level) })));
    // An index outside the list, such as -1 for no selection or 7 among six lines, falls back to
    // the first line.
    lines.list.addSelection(index in levels ? index : 0, this.isFirstShow);
    this.isFirstShow = false;
    this.drawDetail(lines.selected!);
    if (!this.awaitsRise) return;
    this.awaitsRise = false;
    const { id, x, y, time, scale } = RISE_EFFECT;
    const sounds = use('GameSoundManager');
    use('EffectManager').playOneUIEffect(this.view.m_bigicon, id, x, y, time, scale);
    sounds.I.playSND(sounds.SKILL_UP_EFFECT);
  }

  private drawCard(line: Line, card: ShownBy<typeof CARD>): void {
    const { m_n3: icon, m_n6: lock, m_n5: readyMark } = card;
    const first = rowOf({ type: line.type, level: 1 });
    icon.url = first ? this.picture(`sk${first.png}`) : '';
    card.m_name.text = first?.name ?? '';
    card.m_level.text = String(line.level);
    icon.grayed = card.m_ground.grayed = lock.visible = line.level < 1;
    const next = rowOf(line, 1);
    // The mark needs a cost of two or more entries: "196103;4|210001;8000" qualifies, a single
    // "196103;4" does not, even when it can be paid.
    readyMark.visible = next !== undefined && costOf(next).length > 1 && this.isReady(next);
  }

  private dealSkillSj(): void {
    const line = this.lines.selected;
    const next = line && rowOf(line, 1);
    if (!next) return;
    const { txt, condition } = this.judgeActivation(next);
    // The condition goes first, so its text is what the player reads when materials are short too.
    if (!condition) projUtils.showTip(txt);
    else if (judgeConsumeEnough(costOf(next))) projUtils.showTip(gettext('材料不足'));
    else {
      this.awaitsRise = true;
      GameService.battle.reqBeidongSkillSj(line.type);
    }
  }
}
