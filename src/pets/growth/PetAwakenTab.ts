/*
 * Draws one awakening step and sends the request for it. `draw` looks up the row that leads out of
 * the shown stage and keeps it in `next`; the bonuses, the cost, the button and its tap all read
 * that field, so it has to be set before `drawBonuses` and `drawStep` run. A tap changes nothing
 * here: `changed` opens the success pop-up once a record with a higher `juexing` arrives.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PetAwakeningRow, PetRow } from '@/config/tables/petRows';
import { Purse } from '@/core/player/Purse';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import * as rules from '../window/petRules';
import * as views from '../window/petViews';
import { PetSuccessTipType } from './PetSuccessTip';
import { StagePage } from './StagePage';

const VIEW = view(views.PACKAGE, 'lanmu4');
type View = ShownBy<typeof VIEW>;

const HELP = 219;
const PREVIEW_LEVEL = 50;

/**
 * Reads 'entry;num' as two numbers: '100;3' gives entry 100 and num 3. A missing pair becomes '',
 * which gives 0 for the first, and the absent second falls to its default of 0.
 */
function costOf(pair: string | undefined): { entry: number; num: number } {
  const [entry = 0, num = 0] = String(pair ?? '')
    .split(';')
    .map(Number);
  return { entry, num };
}

function isCovered(pair: string | undefined): boolean {
  const { entry, num } = costOf(pair);
  // NaN fails `num > 0` too, so an unreadable amount counts as covered, just as a missing one
  // does.
  return !(num > 0) || Purse.getCoin(entry) >= num;
}

/** What a pet's next awakening brings and costs. A preview shows the highest stage. */
export class PetAwakenTab extends StagePage<View> {
  private next: PetAwakeningRow | undefined;

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_btn_jx, this.awaken);
    eL.addClick(view.m_need_zs, () => explain(costOf(this.next?.xiaohao)));
    this.toggleHelp(view.m_n120, view.m_n121);
  }

  protected initComp(panel: View): void {
    panel.m_n88.url = panel.m_n102.url = this.picture('mingzu_2');
    panel.m_n96.url = this.picture('mingzu_1');
    panel.m_n112.url = this.picture('manji');
    panel.m_n121.m_text.text = views.helpText(HELP);
  }

  protected override changed(pet: PetRecord, former: PetRecord): void {
    if (pet.juexing > former.juexing) this.showSuccess(PetSuccessTipType.tuPo, pet);
  }

  protected draw(kind: PetRow, pet: PetRecord | null): void {
    const { view } = this;
    const stage = (pet ?? rules.topStages(kind)).juexing;
    // At the top the aim stays at the stage itself, so both names are that of the last stage.
    const aim = Math.min(stage + 1, rules.TOP_AWAKENING);
    this.next = rules.awakeningFrom(kind, stage);
    view.m_portrait.url = this.picture(`icon_${kind.id}`);
    view.m_ch.url = this.picture(views.awakeningEmblem(aim));
    view.m_txt_aim.text = views.awakeningName(aim);
    view.m_txt_stage.text = views.awakeningName(stage);
    view.m_txt_stage_next.text = views.awakeningName(aim);
    this.drawBonuses(kind, stage);
    // Without a record the level is the kind's limit, or 50 where that is 0, empty or not a
    // number.
    this.drawStep(pet?.level ?? (Number(kind.limit) || PREVIEW_LEVEL));

    const skill = LocalConfig.mPet.getSkillById(kind.skill);
    const effects = [skill?.skill_jx1, skill?.skill_jx2, skill?.skill_jx3];
    view.m_jn.url = this.picture(rules.skillIconOf(skill, aim));
    view.m_txt_name.text = skill?.skill_name ?? '';
    // `effects` counts from 0, so `effects[stage]` is the text of the stage to come: with a top of
    // 3, stage 1 shows skill_jx2. From stage 2 on it is the last text.
    view.m_n117.text = (rules.topStages(kind).juexing > stage + 1 ? effects[stage] : effects.at(-1)) ?? '';
  }

  private drawBonuses(kind: PetRow, stage: number): void {
    const { view, next } = this;
    // What the pet has now stands in the row that led to its stage: at stage 2, the row that
    // leaves stage 1.
    const current = rules.attributeRow(rules.awakeningFrom(kind, stage - 1)?.att);
    const coming = rules.attributeRow(next?.att);
    views.writeStats(views.statFields(view), current ? rules.statsOf(current) : null);
    views.writeStats(views.nextStatFields(view), rules.statsOf(coming));
    // Has to follow `writeStats`, which writes to the same fields.
    if (!next) for (const field of views.nextStatFields(view)) field.text = 'max';

    const promised = rules.specialOf(coming);
    // An empty text falls through `||` to the promised one with its percentages set to 0: '12.5%'
    // becomes '0%', while numbers without a percent sign stay.
    const given = rules.specialOf(current ?? rules.attributeRow(kind.att)) || promised.replace(/[\d.]+(?=%)/g, '0');
    view.m_attlist.m_current.text = views.specialLine(given);
    view.m_attlist.m_coming.text = views.specialLine(promised);
  }

  private drawStep(level: number): void {
    const { view, next } = this;
    const { m_n112: fullMark, m_n114: lockText, m_n115: lockPlate, m_btn_jx: awaken } = view;
    view.m_next.visible = next !== undefined;
    fullMark.visible = !next;
    awaken.visible = next !== undefined && level >= next.limit;
    lockText.visible = lockPlate.visible = next !== undefined && !awaken.visible;
    if (!next) return;
    lockText.text = gettext('召唤兽达到{0}级解锁突破功能', next.limit);
    const { entry, num } = costOf(next.xiaohao);
    ItemCells.SetNewItemXh(view.m_need_zs, LocalConfig.getItemLInfo(entry), Purse.getCoin(entry), num);
    ItemCells.addredPoint(awaken, isCovered(next.xiaohao));
  }

  private awaken(): void {
    const { next, _currInfo: pet } = this;
    if (!next || !pet) return;
    // Both costs have to be covered; one that the row lacks counts as covered.
    if (isCovered(next.xiaohao_ty) && isCovered(next.xiaohao)) GameService.pet.req1915(pet.uid, 0);
    else SystemAlert.showTip(gettext('所需道具不足'));
  }
}
