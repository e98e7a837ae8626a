/*
 * Exchanges a set of stamps for a reward and shows how many of each are held and needed. A tap
 * plays two effects one after the other, and only the end of the second sends the exchange. Until
 * then isGathering blocks further taps, and from then on the pending request does. When the
 * exchange is done, the state is asked for once more and redraw shows the remaining stamps.
 */
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits, whenDone } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui/view';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { AutumnPage } from './AutumnPage';
import { pairsOf } from './AutumnTables';
import { GqbbData } from './GqbbData';

const VIEW = view('guoqinghuodong', 'lanmu7');
const STAMP = view('guoqinghuodong', 'stampCell');
type View = ShownBy<typeof VIEW>;
type Stamp = ShownBy<typeof STAMP>;
type Need = readonly [item: number, count: number];

const RULES = 233;
const ASK = 0;
const EXCHANGE = 1;
/**
 * GATHER is given 800 ms and APPEAR 400 ms, so the request leaves about 1.2 seconds after the tap.
 */
const GATHER = { effect: 8004, x: 0, y: -320, ms: 800 };
const APPEAR = { effect: 8005, x: -95, y: -100, ms: 400 };
const [SHORT, ENOUGH] = ['#ad2b1f', '#33ad1f'];

const heldOf = (item: number): number => OtherUtil.getShiZiHuoBi(item);
/**
 * Serves materials and reward alike; the caller decides what is good. A material is green when
 * enough is held, the reward while exchanges are left, so its counter turns red at 10/10 if the
 * limit is 10.
 */
const draw = (cell: Stamp, item: number, isGood: boolean, value: number, target: number) => {
  fillCell(cell.m_item, item);
  cell.m_count.text = gettext('[color={0}]{1}/{2}[/color]', [isGood ? ENOUGH! : SHORT!, value, target]);
};

/** A set of stamps from the dungeon for something better. */
export class Gqbb7_stampChange extends AutumnPage<View> {
  private readonly offer = GqbbData.I.get_hd_exchange_ById(1);
  /**
   * Without a table row this is 0, and redraw keeps the reward hidden.
   */
  private readonly reward = Number(this.offer?.reward1) || 0;
  /** The effects play before the request. */
  private isGathering = false;
  private readonly materials = new BoundList<Need, Stamp>(this._viewComp.m_materials, STAMP, this, {
    draw: ([item, count], cell) => draw(cell, item, heldOf(item) >= count, heldOf(item), count),
    tap: ([item]) => explain({ entry: item, num: heldOf(item) }),
  });

  constructor(look: ViewSource<View> = VIEW) {
    super(look);
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('bg_5.png');
    page.m_album.url = this.picture('bg_wb.png');
    page.m_banner.url = this.picture('img_jlsj.png');
    page.m_reward.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: page } = this;
    // If the page was left during the effects and their callback never came, the button would stay
    // blocked without this.
    this.isGathering = false;
    this.materials.show([]);
    eL.addClick(page.m_btn_help, () => moduleLoader().showExplaint(RULES));
    eL.addClick(page.m_btn_exchange, this.exchange);
    eL.addClick(page.m_reward, () => explain({ entry: this.reward, num: this.times }));
    this.follow(12840, this.redraw, () => GameService.party.req_12840(ASK));
  }

  private get times(): number {
    return Number(GqbbData.I.get12840()?.times) || 0;
  }

  private get extreme(): number {
    return Number(this.offer?.extreme) || 0;
  }

  private redraw(): void {
    const { _viewComp: page, offer, times, extreme } = this;
    this.materials.show(pairsOf(offer?.consume));
    page.m_reward.visible = this.reward > 0;
    draw(page.m_reward, this.reward, times < extreme, times, extreme);
    // The same test decides here about grey and red point and in exchange about sending, so look
    // and behaviour agree.
    const isPossible = GqbbData.I.getStampRed() === 1;
    page.m_btn_exchange.grayed = !isPossible;
    ItemCells.addredPoint(page.m_btn_exchange, isPossible);
  }

  private exchange(): void {
    // Two guards for two phases: the flag covers the effects, before anything is sent, and awaits
    // covers the time until the answer.
    if (this.isGathering || awaits(Cmd.req_12840)) return;
    if (GqbbData.I.getStampRed() === 1) this.gather();
    else SystemAlert.showTip(gettext('不满足兑换条件，请前往地下城获取材料吧！'));
  }

  private gather(): void {
    this.isGathering = true;
    const { effect, x, y, ms } = GATHER;
    const { m_materials } = this._viewComp;
    use('EffectManager').playOneEffectScale(m_materials, effect, x, y, ms, 1, 1, this.appear, this);
  }

  private appear(): void {
    const { effect, x, y, ms } = APPEAR;
    const send = () => {
      // The flag falls before the check for a disposed page, so it can't be left standing. A page
      // that is gone by now sends no exchange, and no stamps are spent.
      this.isGathering = false;
      if (this._viewComp.disposed) return;
      GameService.party.req_12840(EXCHANGE);
      // The stamps may be taken after the answer, and only a state shows how many are left.
      whenDone(() => GameService.party.req_12840(ASK), true);
    };
    use('EffectManager').playOneEffectScale(this._viewComp.m_reward, effect, x, y, ms, 1, 1, send, this);
  }
}

/** The same page of the activity window. */
export class BgActivity_Gqbb7_stampChange extends Gqbb7_stampChange {
  constructor() {
    super(view('huodong_new', 'lanmu7'));
  }
}
