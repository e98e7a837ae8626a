/*
 * Lists the battle skills with the player's levels and lets the player activate or raise the
 * selected one. The server's 12355 answer drives the tab: it rebuilds the list and then redraws
 * either the detail or the level-up panel, depending on its type. The buttons only send requests
 * or switch panels; no level is changed on this side. The selection is kept as an index, from
 * which the selected skill is looked up anew, so it follows each rebuilt list. Each switch of
 * panels also passes the skill on to LevelNotes.
 */
import { SkillManager } from '@/battle/SkillManager';
import type { BattleSkillRow } from '@/battle/skills/skillRows';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList, CostList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows';
import { AdventurePage } from './AdventurePage';
import { activationCost, canActivate, effectText, TOP_LEVEL, upgradeCost } from './adventureRules';
import { LevelNotes } from './LevelNotes';

const PAGE = view('bdjn_re', 'lanmu1');
const TILE = view('bdjn_re', 'skillTile');
/** `type` of 12355. */
const Cause = { ASKED: 1, ACTIVATED: 2, RAISED: 3 } as const;

interface Skill {
  row: BattleSkillRow;
  /** The place in the table, from 1, by which the server names it. */
  number: number;
  /** 0 until it is activated. */
  level: number;
}

/** The adventure tab of the skill window: shows, activates and raises the player's battle skills. */
export class GeneralSkillsTabRe extends AdventurePage<ShownBy<typeof PAGE>> {
  private skills!: BoundList<Skill, ShownBy<typeof TILE>>;
  private notes!: LevelNotes;
  private index = 0;

  constructor() {
    super(PAGE);
  }

  private get selected(): Skill | undefined {
    // Undefined until the first answer has filled the list, which is why the callers check it.
    return this.skills.items[this.index];
  }

  protected override initComp(panel: ShownBy<typeof PAGE>): void {
    super.initComp(panel);
    const { m_n55: medal } = panel;
    panel.m_yard.url = this.picture('img_bg');
    panel.m_bg_sec.url = this.picture('img_z');
    panel.m_img_g.url = this.picture('img_g');
    medal.m_img_yuan.url = this.picture('img_yuan');
    panel.m_img_45.url = panel.m_img_45_1.url = this.picture('img_45');
    this.skills = new BoundList(panel.m_skill_list, TILE, this, {
      draw: this.drawTile,
      tap: (_skill, _tile, index) => index !== this.index && this.select(index),
    });
    this.notes = new LevelNotes(panel, (name) => this.picture(name));
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { battle } = GameService;
    const { m_btn_sj: activateButton, m_btn_sz: raiseButton, m_n86: confirmButton, m_n85: backButton } = view;
    // Hides both panels until the first answer brings the levels.
    this.showPart(null);
    eL.include(this.notes);
    eL.addClick(activateButton, this.activate);
    eL.addClick(raiseButton, this.drawLevelUp);
    // The skill is looked up at the time of the tap, so the request names the one selected then.
    eL.addClick(confirmButton, () => this.selected && battle.req12357(this.selected.number));
    eL.addClick(backButton, this.drawDetail);
    eL.addServicCommand(Cmd.req12355, this.get12355, battle);
    battle.req12355();
  }

  /**
   * The type tells why the list came; a type outside Cause is ignored and leaves the tab as it is.
   */
  private get12355({ type, list }: AnswerOf<12355>): void {
    const cause = Number(type);
    if (!Object.values<number>(Cause).includes(cause)) return;
    const rows = SkillManager.getInstance().getSkillArr();
    // Must be taken before show replaces the items, as the old level is compared with the new one
    // below.
    const before = this.selected;
    // The server counts skills from 1, so row 0 reads list[1] and gets number 1. A skill missing
    // from the list gets level 0.
    this.skills.show(rows.map((row, i) => ({ row, number: i + 1, level: Number(list?.[i + 1]) || 0 })));
    // The player may have gone on to another skill.
    const isRaised = before && this.selected!.level > before.level;
    // After a raise from 1 to 2 the panel is drawn again with 2 as the current level. It also
    // stays up if it was open for another skill; any other answer goes back to the detail.
    if (cause === Cause.RAISED && (isRaised || this.view.m_n105.visible)) this.drawLevelUp();
    else this.select(this.index);
  }

  private drawTile({ row, level }: Skill, tile: ShownBy<typeof TILE>): void {
    const { m_n3: icon, m_n14: levelText, m_n6: lock } = tile;
    icon.url = this.iconOf(row);
    tile.m_name.text = row.name;
    levelText.text = String(level);
    lock.visible = level === 0;
    // The red point is for skills that can be activated now, not for those that can be raised.
    ItemCells.addredPoint(tile, level === 0 && canActivate(row));
  }

  private select(index: number): void {
    this.index = index;
    if (!this.selected) return;
    this.skills.list.selectedIndex = index;
    this.drawDetail();
    // The preview starts here and not in drawDetail, so coming back from the level-up panel does
    // not restart it.
    this.preview.show(this.selected.row);
  }

  /**
   * Shows one of the two panels, or neither for null, and sets whatever depends on that choice.
   */
  private showPart(part: 'detail' | 'levelUp' | null): void {
    const { m_detailGroup, m_n105: levelUp, m_n86: confirmButton, m_n107: milestones, m_activation } = this.view;
    // Left undefined outside the detail, which hides both the milestones and the activation cost
    // below.
    const skill = part === 'detail' ? this.selected : undefined;
    m_detailGroup.visible = part === 'detail';
    levelUp.visible = part === 'levelUp';
    // An answer may bring it up where the player is about to tap on something else.
    confirmButton.subject = part;
    milestones.visible = skill !== undefined && skill.level > 0;
    // Shown for level 0 only, and not for a skill whose activation cost is empty.
    m_activation.visible = skill?.level === 0 && activationCost(skill.row) !== '';
    // Also closes any milestone or level list that is still open, since LevelNotes.show does so.
    if (this.selected) this.notes.show(this.selected.row, this.selected.level);
  }

  /** A skill that is not activated is shown at its best. */
  private drawDetail(): void {
    if (!this.selected) return;
    const { view } = this;
    const { row, level } = this.selected;
    const { m_n55: medal, m_n31: effectPane, m_n34: storyPane, m_btn_sj: activateButton, m_btn_sz: raiseButton } = view;
    const shownLevel = level || TOP_LEVEL;
    this.showPart('detail');
    this.drawFacts(view, row);
    medal.m_icon_skill.url = this.iconOf(row);
    view.m_txt_name.text = gettext('[color=#286ca7]LV.{0}[/color]{1}', [shownLevel, row.name]);
    effectPane.m_txt_story.text = effectText(row, shownLevel);
    storyPane.m_txt_story.text = row.story;
    // Offered from level 1 up to the one below TOP_LEVEL; level 0 gets the activation button's
    // state below instead.
    raiseButton.visible = level > 0 && level < TOP_LEVEL;
    if (level > 0) return;
    CostList.of(view.m_bb_1).show(activationCost(row));
    // activate reads this grey state again to decide between the tip and the request.
    activateButton.grayed = !canActivate(row);
    ItemCells.addredPoint(activateButton, !activateButton.grayed);
  }

  private drawLevelUp(): void {
    if (!this.selected) return;
    const { row, level } = this.selected;
    const { m_n104: heading, m_n92: currentPane, m_n93: nextPane, m_n86: confirmButton, m_cost, m_xhlist } = this.view;
    // At the top level the next effect and the cost are left empty and the confirm button is
    // turned off.
    const canRise = level < TOP_LEVEL;
    const costs = CostList.of(m_xhlist);
    this.showPart('levelUp');
    heading.text = gettext('LV.{0}技能描述', [level]);
    currentPane.m_curr_sec.text = effectText(row, level);
    nextPane.m_next_sec.text = canRise ? effectText(row, level + 1) : '';
    m_cost.visible = canRise;
    // Costs are looked up by the level to be reached: going from 1 to 2 asks for the cost of 2.
    // They must be shown before affordable is read below, or it would speak of the earlier list.
    costs.show(canRise ? upgradeCost(row, level + 1) : '');
    confirmButton.enabled = canRise && costs.affordable;
    confirmButton.grayed = !confirmButton.enabled;
  }

  private activate(): void {
    // The button is greyed but not disabled, so that a tap can still explain that items are
    // lacking.
    if (this.view.m_btn_sj.grayed) projUtils.showTip(gettext('道具不足，无法激活技能'));
    else if (this.selected) GameService.battle.req12356(this.selected.number);
  }
}
