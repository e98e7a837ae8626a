/*
 * Shows the wishing well: the chosen prizes, the progress through the stages and the buttons that
 * make wishes. The answer 13020 is the state from which nearly the whole page is drawn, and the
 * getters read it with fallbacks until it arrives. A wish passes the checks of judgeCount, plays
 * the spell unless it is skipped, and sends 13022, whose answer opens the results. The results
 * call back into this panel to wish again, to switch skipping, or to tell that the odds have
 * risen.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { WishRow, WishStageRow } from '@/activities/shared/backendRows';
import { toInt } from '@/config/archive/cells';
import { isValid, list } from '@/config/archive/store';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { type Registry, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { PoolManager } from '@/res/pools/PoolManager';
import { showPrice } from '@/ui/draw/priceButton';
import { BoundList } from '@/ui/widgets/BoundList';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { BoxPanel } from '../BoxPanel';
import {
  chanceOf,
  GRAND,
  HuoDongBoxDig_SubTip_BGA,
  HuoDongBoxGift_SubTip_BGA,
  HuoDongBoxReward_SubTip_BGA,
  HuoDongBoxUp_SubTip_BGA,
  LUXURY,
  showPrize,
  stageAt,
  WELL,
} from './WishDialogs';

const VIEW = view('yuandanhuodong', 'lanmu9');
const CELL = view('yuandanhuodong', 'wishCell');
const STAGE = view('yuandanhuodong', 'wishStage');
type Cell = ShownBy<typeof CELL>;

const COMMON = 3;
const FIRST_CHANCE = '0.05%';
/** The bar's marks, by stage. */
const BAR = [0, 148, 420, 686, 958, 1228, 1500];
/**
 * Stage ids start at 1, so place 0 is a filler, here as in the marks above.
 */
const STAGE_COLORS = ['', '#FFFFFF', '#CBFFD2', '#CBFFD2', '#9BFFA9', '#9BFFA9', '#E3D23E'];
const LAST_STAGE = 6;
const IN_ROW_ONE = 3;
/**
 * The seven places of the luxuries. The first three go to the upper list, the other four to the
 * lower one.
 */
const LUXURIES = [0, 1, 2, 3, 4, 5, 6];
/**
 * No answer has come yet. Kept apart from 0, which stands for an answer below the first stage.
 */
const UNKNOWN = -1;

const LIGHT = { id: 8017, x: 70, y: 10, key: 'hdpet_8017' };
const SPELL = { style: '10007', x: 125, y: 110, motion: 'newAnimation', backwards: -1, once: 1, asItFaces: -1 };

/** A place of the pool: its prize and how often it was won, or nothing. */
interface Slot {
  prize: WishRow | undefined;
  won: number;
}

/**
 * A prize whose time is 0 or unreadable doesn't count as all won, however often it came. With a
 * time of 2 it does from the second win on.
 */
const isAllWon = ({ prize, won }: Slot): boolean => !!prize && Number(prize.time) > 0 && won >= Number(prize.time);

type Actor = InstanceType<Registry['DragonAction']>;
type Pool = AnswerOf<13020>;

/** The wishing well: the player chooses its prizes, and wishes raise the odds of the grand one. */
export class HuoDongBoxPet_Sub_BGA extends BoxPanel<ShownBy<typeof VIEW>> {
  private luxuries!: readonly [BoundList<Slot, Cell>, BoundList<Slot, Cell>];
  private commons!: BoundList<WishRow, Cell>;
  private stages!: BoundList<WishStageRow, ShownBy<typeof STAGE>>;
  /**
   * Null until the first 13020 answer; until then the places are empty and judgeCount asks for a
   * choice.
   */
  private pool: Pool | null = null;
  private isSkip = false;
  /** The wishes that the stage took which was reached last. */
  private reached = UNKNOWN;
  /**
   * Set when an answer shows a higher stage, and held until the player closes the results, so the
   * notice doesn't cover them.
   */
  private hasRisen = false;
  private spell: Actor | null = null;
  /**
   * True while the spell plays. The request isn't sent yet at that point, so awaits alone wouldn't
   * stop a second tap.
   */
  private isCasting = false;
  /** What was listed last: wishes that come true while another tab shows are listed when the player is back. */
  private listed = BgActivityData.I.get13022()?.list;
  /**
   * The dialogs are made at first use, reused afterwards and destroyed together with the panel.
   */
  private results: HuoDongBoxDig_SubTip_BGA | null = null;
  private chooser: HuoDongBoxGift_SubTip_BGA | null = null;
  private rules: HuoDongBoxReward_SubTip_BGA | null = null;
  private notice: HuoDongBoxUp_SubTip_BGA | null = null;

  constructor(art: cacheCDN) {
    super(VIEW, art);
  }

  protected override initComp(page: ShownBy<typeof VIEW>): void {
    page.m_pool.url = this.art.markUrl('yd_11.png');
    page.m_well.url = this.art.markUrl('yd_12.png');
    page.m_track.url = this.art.markUrl('yd_14.png');
    page.m_progress.max = BAR.at(-1)!;
    const slots = { draw: this.drawSlot, tap: () => this.onListClick(LUXURY) };
    this.luxuries = [
      new BoundList<Slot, Cell>(page.m_luxuries1, CELL, this, slots),
      new BoundList<Slot, Cell>(page.m_luxuries2, CELL, this, slots),
    ];
    this.commons = new BoundList<WishRow, Cell>(page.m_commons, CELL, this, {
      // Common prizes carry no count of wins here; with 0 won they are not shaded out.
      draw: (prize, cell) => this.drawSlot({ prize, won: 0 }, cell),
      tap: showPrize,
    });
    this.stages = new BoundList(page.m_stages, STAGE, this, { draw: this.drawStage, tap: this.tapStage });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view: page } = this;
    const { BGA } = GameService;
    eL.addClick(page.m_grand, this.tapGrand);
    eL.addClick(page.m_btn_one, () => this.judgeCount(1));
    eL.addClick(page.m_btn_ten, () => this.judgeCount(10));
    eL.addClick(page.m_btn_skip, () => this.changeIsSkip(page.m_btn_skip.selected));
    eL.addClick(page.m_btn_rules, this.showRules);
    // Made once even if initEvent runs again, because the actor is handed back to its pool only in
    // destroy.
    this.spell ??= this.makeSpell();
    eL.addNotifyEvent(GEvent.BGA_YDHD_UPDATE_HUOBI, this.showButtons);
    eL.addServicCommand(Cmd.req13022, this.get13022, BGA);
    eL.loopEffect(page.m_well, LIGHT.id, LIGHT.x, LIGHT.y, LIGHT.key);
    this.commons.show(BgActivityData.I.getYdhd_choujiang1_ByType(COMMON) ?? []);
    this.follow(BGA, 13020, this.get13020, () => BGA.req13020());
    const last = BgActivityData.I.get13022();
    // Compares the lists by identity: an answer already listed is the same object and isn't shown
    // twice, while one that came in the meantime is another object and opens the results now.
    if (last && last.list !== this.listed) this.get13022(last);
  }

  override destroy(): void {
    super.destroy();
    // Must come before the spell is recycled: it cancels the callback, which could otherwise still
    // send a wish from an actor that has gone back to the pool.
    this.resetPos();
    PoolManager.getInstance().recycle(this.spell);
    this.spell = null;
    for (const dialog of [this.results, this.chooser, this.rules, this.notice]) dialog?.destroy();
    this.results = this.chooser = this.rules = this.notice = null;
  }

  /**
   * Also called by the results dialog, so flag and button are set together and can't drift apart.
   */
  changeIsSkip(isSkip: boolean): void {
    this.isSkip = this.view.m_btn_skip.selected = isSkip;
  }

  /** Wishes so many times. */
  judgeCount(count: number): void {
    // One wish at a time: refused while the spell plays and while the last request is unanswered.
    if (this.isCasting || awaits(Cmd.req13022)) return;
    // Looking at the first luxury is enough, because the chooser confirms luxuries in full sets of
    // seven.
    if (!this.grand.prize || !this.slotAt(0).prize) projUtils.showTip(gettext('请选择奖池奖励后再进行抽奖'));
    else if (count > use('huodongRule').I.choujian_huodong()) projUtils.showTip(gettext('所需道具不足!'));
    else this.cast(() => GameService.BGA.req13022(count));
  }

  /** Ends the show before a wish. */
  resetPos(): void {
    this.isCasting = false;
    if (!this.spell) return;
    this.spell.cancelPlayDoneFun();
    this.spell.visible = false;
  }

  /** Tells once that the odds have risen. */
  openAddsUp(): void {
    if (!this.hasRisen) return;
    this.hasRisen = false;
    this.notice ??= new HuoDongBoxUp_SubTip_BGA(this.art);
    this.notice.open();
  }

  private get grand(): Slot {
    // The picks are keyed by prize id with the number of wins as value, so { 12: 1 } means that
    // prize 12 was won once. The grand prize is the first entry, as one is chosen.
    const [id, won] = Object.entries(this.pool?.type_1_pick ?? {})[0] ?? [];
    return { prize: id ? BgActivityData.I.get_ht_ydhd_choujiang1_ById(id) : undefined, won: Number(won) || 0 };
  }

  private slotAt(place: number): Slot {
    const pick = this.pool?.pick2Arr?.[place];
    return {
      prize: pick && BgActivityData.I.get_ht_ydhd_choujiang1_ById(pick.id),
      won: Number(pick?.value) || 0,
    };
  }

  private cast(done: () => void): void {
    // Without an actor, or when its style lacks the motion, the wish goes out at once, so a
    // missing animation doesn't block wishing.
    if (this.isSkip || !this.spell?.getActionList().includes(SPELL.motion)) {
      done();
      return;
    }
    this.isCasting = true;
    this.spell.visible = true;
    // Clears the casting flag and hides the spell before the request is sent; from then on awaits
    // holds back further taps.
    const over = () => {
      this.resetPos();
      done();
    };
    this.spell.playAction(SPELL.motion, SPELL.asItFaces, over, this, null, SPELL.backwards, SPELL.once);
  }

  private makeSpell(): Actor | null {
    const actor = PoolManager.getInstance().create<Actor>(PoolManager.CDragonAction);
    if (!actor) return null;
    this.view.m_spell.addChild(actor);
    actor.position.set(SPELL.x, SPELL.y);
    actor.setPlayScale(1);
    actor.setDStyle(SPELL.style);
    actor.visible = false;
    return actor;
  }

  private get13020(pool: Pool): void {
    this.pool = pool;
    const { view: page } = this;
    const count = toInt(pool.count);
    const stage = stageAt(count);
    // Below the first stage there is no row to read the odds from, so a fixed text stands in.
    page.m_chance.text = stage ? chanceOf(stage.jindu) : FIRST_CHANCE;
    // The bar goes by stage, not by single wishes: it rests on the mark of the stage reached until
    // the next one. An id without a mark fills the bar.
    page.m_progress.value = BAR[Number(stage?.id ?? 0)] ?? BAR.at(-1)!;
    page.m_progress.text = '';
    // Falls back to 1, because a remainder by 0 would be NaN. With a num_baodi of 10, 37 wishes
    // show as 7/10 and 40 as 0/10.
    const of = Number(BgActivityData.I.get_ht_ydhd_choujiang3_ById(WELL)?.num_baodi) || 1;
    const slots = LUXURIES.map((place) => this.slotAt(place));
    const progress = [count, count % of, of];
    page.m_wishes.text = gettext('当前累计许愿：[color=#ff9f65]{0}[/color]次\n(当前低保进度:{1}/{2})', progress);
    this.noteStage(Number(stage?.leichou) || 0);
    this.drawSlot(this.grand, page.m_grand);
    this.luxuries[0].show(slots.slice(0, IN_ROW_ONE));
    this.luxuries[1].show(slots.slice(IN_ROW_ONE));
    this.stages.show(list(BgActivityData.I.get_ht_ydhd_choujiang2(), isValid));
    this.showButtons();
  }

  /**
   * The first answer just sets the starting point, so a player who opens the page isn't told of a
   * rise from earlier. Later answers are compared with the one before.
   */
  private noteStage(reached: number): void {
    if (this.reached !== UNKNOWN && reached > this.reached) this.hasRisen = true;
    this.reached = reached;
  }

  /**
   * Runs on each 13020 answer and on the currency event, so that colour and red point follow what
   * the player holds: with 9 items, one wish can be paid and ten are shown in red.
   */
  private showButtons(): void {
    const held = use('huodongRule').I.choujian_huodong();
    const icon = this.art.markUrl_otherFolder('mainUI', 'img_37.png');
    for (const [button, count] of [
      [this.view.m_btn_one, 1],
      [this.view.m_btn_ten, 10],
    ] as const) {
      const canPay = held >= count;
      const cost = ColorConst.addUBBColor(`x${count}`, canPay ? '#000000' : '#FF0000');
      showPrice(button, { title: gettext('许愿{0}次', [count]), icon, cost });
      ItemCells.addredPoint(button, canPay);
    }
  }

  private drawSlot(slot: Slot, cell: Cell): void {
    const { prize } = slot;
    fillCell(cell.m_item, prize?.goods_id ?? null, { text: prize?.goods_num ?? '' });
    cell.m_plus.visible = !prize;
    cell.m_shadeOut.visible = cell.m_textOut.visible = isAllWon(slot);
  }

  /** The last stage gives the chosen grand prize. */
  private rewardOf(stage: WishStageRow): Pick<WishRow, 'goods_id' | 'goods_num'> | undefined {
    return Number(stage.id) === LAST_STAGE ? this.grand.prize : stage;
  }

  /**
   * The server marks a taken stage with 1. The mark counts only together with enough wishes, so a
   * stage can be taken, due or neither, but not both.
   */
  private statusOf({ id, leichou }: WishStageRow) {
    const isReached = toInt(this.pool?.count) >= Number(leichou);
    const isTaken = toInt(this.pool?.reward?.[id]) === 1;
    return { isTaken: isReached && isTaken, isDue: isReached && !isTaken };
  }

  private drawStage(stage: WishStageRow, row: ShownBy<typeof STAGE>): void {
    const reward = this.rewardOf(stage);
    const { isTaken, isDue } = this.statusOf(stage);
    const color = STAGE_COLORS[Number(stage.id)] || STAGE_COLORS.at(-1)!;
    // The last stage has no reward of its own until a grand prize is chosen; its cell then stays
    // empty.
    fillCell(row.m_item, reward?.goods_id ?? null, { text: reward ? `x${reward.goods_num}` : '', isClaimed: isTaken });
    row.m_need.text = gettext('{0}次', [stage.leichou]);
    row.m_chance.text = chanceOf(stage.jindu);
    row.m_need.color = row.m_chance.color = color;
    ItemCells.addredPoint(row.m_item, isDue);
  }

  private tapStage(stage: WishStageRow): void {
    const reward = this.rewardOf(stage);
    // A due stage is claimed by the tap; otherwise the tap explains the reward, or asks for a
    // choice if the last stage has none.
    if (this.statusOf(stage).isDue) GameService.BGA.req13023(Number(stage.id));
    else if (!reward) projUtils.showTip(gettext('请先选择珍稀大奖'));
    else showPrize(reward);
  }

  /** Opens the choice of the grand prize, unless it was won already. */
  private tapGrand(): void {
    const last = BgActivityData.I.get_ht_ydhd_choujiang2_ById(LAST_STAGE);
    // The prize can be won by a wish or taken with the last stage; either one ends the choice.
    const isWon = toInt(this.pool?.biggest) > 0 || (!!last && this.statusOf(last).isTaken);
    if (!isWon) this.onListClick(GRAND);
  }

  private onListClick(kind: number): void {
    this.chooser ??= new HuoDongBoxGift_SubTip_BGA(this.art);
    this.chooser.open();
    // Follows open at each tap, since the one dialog serves both kinds and has to start from the
    // current picks.
    this.chooser.initModule(kind);
  }

  private showRules(): void {
    this.rules ??= new HuoDongBoxReward_SubTip_BGA(this.art);
    this.rules.open();
  }

  private get13022({ list }: AnswerOf<13022>): void {
    this.resetPos();
    // Noted before the check for an empty list, so that initEvent doesn't take up the same answer
    // again.
    this.listed = list;
    const wishes = Object.values(list ?? {});
    if (!wishes.length) return;
    // Passed on without being bound: the panel goes along as owner in SetData, and the callbacks
    // need it as their this.
    const { changeIsSkip, judgeCount, resetPos, openAddsUp } = this;
    this.results ??= new HuoDongBoxDig_SubTip_BGA(this.art);
    this.results.open();
    this.results.setOpenAddsUp(openAddsUp);
    // The number of results becomes the count for the next round, so ten wishes offer ten more.
    this.results.SetData(wishes, changeIsSkip, judgeCount, resetPos, this.isSkip, wishes.length, this);
  }
}
