/*
 * Draws the side panel for one stage and sends the claims for its star gifts. `show` stores the
 * stage and fills three lists, whose draw callbacks read that stored stage again. Whether a gift
 * is earned or taken comes from the event's data at each drawing and each tap, so nothing about it
 * is kept here. The window calls `show` again whenever the stage, the multiplier or the state
 * changes.
 */
import { toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import type { StageRow } from '../data/rows';
import type { StageLooks, StageProfile } from '../profiles';
import { GiftCells } from './GiftCells';

type Looks<K extends keyof StageLooks> = ShownBy<StageLooks[K]>;

const CLAIM_DOT = [118, -6] as const;

/** The chosen stage: who guards it, what it grants and what it costs. */
export class StagePanel {
  private readonly rewards: CommonNewItemList;
  private readonly elements: BoundList<number, Looks<'element'>>;
  private readonly firstClears: BoundList<string, Looks<'firstClear'>>;
  private stage: StageRow | null = null;

  /** `showsDots` puts red points on what can be claimed. */
  constructor(
    private readonly panel: Looks<'map'>['m_side'],
    private readonly event: StageProfile,
    private readonly skin: (name: string) => string,
    private readonly showsDots: () => boolean,
  ) {
    const { looks } = event;
    this.rewards = new CommonNewItemList(panel.m_rewards);
    this.elements = new BoundList(panel.m_elements, looks.element, this, { draw: this.drawElement });
    // The gifts stand in the order of their stars, so row 0 belongs to star 1; hence `i + 1` here
    // and `index + 1` in the drawing.
    this.firstClears = new BoundList(panel.m_firstClears, looks.firstClear, this, {
      draw: this.drawFirstClear,
      taps: { m_claim: (_gift, _row, i) => this.claim(i + 1) },
    });
  }

  show(stage: StageRow, multiplier: number, isOpen: boolean, doubledRuns: number): void {
    const { panel, event } = this;
    const settings = event.tables().get_stage_changliang_ById(1);
    // Has to be set before the lists are shown, since `drawElement` and `giftState` read it.
    this.stage = stage;
    panel.m_difficulty.text = use('RuinedDomainConst').name_nandu(toNumber(stage.nandu));
    panel.m_name.text = stage.name2;
    panel.m_number.text = String(stage.guanqia);
    this.elements.show(stage.getShuxingArr());
    this.rewards.setArray(LocalConfig.mGift.getGift(stage.gift2)?.items);
    this.firstClears.show(toParts(stage.gift));
    panel.m_beishu.text = gettext('倍数奖励x{0}', multiplier);
    panel.m_btn_fight.grayed = !isOpen;
    panel.m_btn_fight.m_title.text = isOpen ? gettext('进入备战') : gettext('未解锁');
    // Without the settings row the two texts below keep what they said before.
    if (!settings) return;
    const limit = toNumber(settings.shuangbei);
    // The cost grows with the multiplier: a factor of 2 and a `tili` of 10 read "-20".
    panel.m_cost.text = `-${multiplier * toNumber(settings.tili)}`;
    panel.m_double.text = gettext('本周双倍碎片次数:{0}/{1}', [limit - doubledRuns, limit]);
  }

  private drawElement(element: number, row: Looks<'element'>, index: number): void {
    const { name_layer } = use('RuinedDomainConst');
    // A single layer has no name in fights.
    row.m_title.text = name_layer(index + 1, toNumber(this.stage?.nandu)) || gettext('上层');
    row.m_icon.url = this.skin(`x_${element}`);
  }

  private drawFirstClear(gift: string, { m_claim: button, m_items: items }: Looks<'firstClear'>, index: number): void {
    const { isEarned, isTaken, score } = this.giftState(index + 1);
    button.subject = isTaken;
    // Taken is tested before earned, because a taken gift is also an earned one.
    button.m_icon.url = this.skin(isTaken ? 'mw2' : isEarned ? 'mw1' : 'mw3');
    button.m_title.text = isTaken ? gettext('已领取') : isEarned ? gettext('领取') : gettext('{0}分解锁', score);
    OtherUtil.addredPoint(button, this.showsDots() && isEarned && !isTaken, ...CLAIM_DOT);
    GiftCells.of(items).show(LocalConfig.mGift.getGift(gift)?.items, isTaken);
  }

  private giftState(star: number) {
    const data = this.event.data();
    const id = this.stage?.id ?? 0;
    const isEarned = data.checkState_list_firstGift_unlock_by_index(id, star);
    // A claim counts only together with the stars for it, so `isTaken` implies `isEarned`. A
    // missing score is shown as 0.
    return {
      isEarned,
      isTaken: isEarned && data.checkState_list_firstGift_get_by_index(id, star),
      score: this.event.tables().get_stage_changliang_ById(1)?.get_xingji_score(star) ?? 0,
    };
  }

  private claim(star: number): void {
    // Worked out anew at the tap, as the state may have changed since the drawing. A gift not
    // earned brings a tip, a taken one nothing, and one that is due is asked for.
    const { isEarned, isTaken } = this.giftState(star);
    const { stage } = this;
    if (!isEarned) projUtils.showTip(gettext('暂未解锁该奖励'));
    else if (stage && !isTaken) this.event.requests.claimStage(stage.id, star);
  }
}
