/*
 * Holds the dialogs around the wishing well and the helpers that they share with its page. The
 * chooser collects prize ids, sends them with 13021 and remembers what was confirmed until the
 * server has answered. The rules and the notice of better odds draw from tables and the stored
 * 13020 state. The results build on DrawResult, take their callbacks from the page and hand
 * control back to it when the player stops.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { WishRow, WishStageRow } from '@/activities/shared/backendRows';
import { PanelMessage } from '@/activities/shared/PanelMessage';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { isValid, list } from '@/config/archive/store';
import { App } from '@/core/App';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { Callback } from '@/engine/events';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { DrawResult } from '@/ui/draw/DrawResult';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

/**
 * The kinds are also the type under which prizes are looked up and the first argument of 13021, so
 * the numbers can't be changed here alone.
 */
export const GRAND = 1;
export const LUXURY = 2;
/** How many prizes of a kind the player chooses. */
const PICKS: Readonly<Record<number, number>> = { [GRAND]: 1, [LUXURY]: 7 };
/** The tip of an item that isn't owned. */
const SHOWN = -5;
/** The row of the pets' well. */
export const WELL = 2;

/**
 * Takes just the two fields it needs, so that a stage, which has its own goods, can be shown as
 * well as a prize.
 */
export const showPrize = ({ goods_id, goods_num }: Pick<WishRow, 'goods_id' | 'goods_num'>): void =>
  explain({ entry: Number(goods_id), num: Number(goods_num) }, { mode: SHOWN });

/** The last stage that so many wishes have reached. */
export function stageAt(count: number): WishStageRow | undefined {
  const stages = list(BgActivityData.I.get_ht_ydhd_choujiang2(), isValid);
  // Needs the stages in rising order of leichou. With stages at 10, 20 and 50, a count of 25 stops
  // at the third and returns the second; 5 stops at the first and returns undefined; 60 finds none
  // too far and returns the last.
  const tooFar = stages.findIndex(({ leichou }) => Number(leichou) > count);
  return stages[(tooFar < 0 ? stages.length : tooFar) - 1];
}

/**
 * The tables keep odds in hundredths of a percent: 5 becomes 0.05% and 250 becomes 2.5%.
 */
export const chanceOf = (hundredths: number | string): string => `${Number(hundredths) / 100}%`;

const CHOOSER = view('yuandanhuodong', 'ty_1');
const CHOICE = view('yuandanhuodong', 'choice');

/** Chooses what the well can give: its grand prize, or its luxuries. */
export class HuoDongBoxGift_SubTip_BGA extends PopUpWin<ShownBy<typeof CHOOSER>, number> {
  private kind = GRAND;
  /**
   * The ids picked in the open dialog. Nothing is sent before confirm, so closing it drops the
   * changes.
   */
  private chosen: number[] = [];
  /** By kind: what was confirmed, until the server has it. */
  private confirmed: Record<number, readonly number[]> = {};
  private readonly choices: BoundList<WishRow, ShownBy<typeof CHOICE>>;

  constructor(art: cacheCDN) {
    super(CHOOSER, App.FUI_LAYER_SORT_6);
    const { m_banner, m_choices, m_mask, m_btn_close } = this._viewComp;
    m_banner.url = art.markUrl('yd_15.png');
    this.choices = new BoundList(m_choices, CHOICE, this, { draw: this.drawChoice, tap: this.choose });
    this.closeBy(m_mask, m_btn_close);
  }

  override initModule(kind: number): void {
    super.initModule(kind);
    this.kind = kind;
    this.setData();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_ok, this.confirm);
  }

  /** Begins with what the server has, or will have. */
  setData(): void {
    const state = BgActivityData.I.get13020();
    // The picks are keyed by prize id. Keys are strings, so they are turned into numbers to match
    // the ids in choose and drawChoice.
    const known = Object.keys((this.kind === GRAND ? state?.type_1_pick : state?.type_2_pick) ?? {}).map(Number);
    // While a 13021 request is unanswered, the stored state is still the old one and the confirmed
    // picks count instead. Once nothing is awaited, the server's state is taken again.
    if (!awaits(Cmd.req13021)) this.confirmed = {};
    // A copy, because choose pushes into this array and would otherwise change the confirmed picks
    // before the player confirms.
    this.chosen = [...(this.confirmed[this.kind] ?? known)];
    this.redraw();
  }

  private redraw(): void {
    // Shows how many are chosen out of how many are needed: 3/7 after three luxuries.
    this._viewComp.m_left.text = gettext('剩余可选奖励次数：{0}/{1}', [this.chosen.length, PICKS[this.kind]!]);
    this.choices.show(BgActivityData.I.getYdhd_choujiang1_ByType(this.kind) ?? []);
  }

  private drawChoice({ id, goods_id, goods_num }: WishRow, cell: ShownBy<typeof CHOICE>): void {
    fillCell(cell.m_item, goods_id, { text: goods_num });
    cell.m_chosen.url = this.loadUI('common', 's2.png');
    cell.m_chosen.visible = this.chosen.includes(Number(id));
  }

  private choose(prize: WishRow): void {
    const id = Number(prize.id);
    // The tip opens on any tap, also when the pick is then taken back or refused.
    showPrize(prize);
    // A new grand prize replaces the old one. Luxuries are switched on and off, and an eighth is
    // refused until one is given up.
    if (this.kind === GRAND) this.chosen = [id];
    else if (this.chosen.includes(id)) this.chosen = this.chosen.filter((one) => one !== id);
    else if (this.chosen.length < PICKS[this.kind]!) this.chosen.push(id);
    else projUtils.showTip(gettext('选择奖励数量已达上限'));
    this.redraw();
  }

  private confirm(): void {
    // The number has to match exactly: one grand prize or seven luxuries. The page relies on it
    // when it looks at the first luxury alone.
    if (this.chosen.length !== PICKS[this.kind]) {
      projUtils.showTip(gettext('选择奖励数量不足！'));
      return;
    }
    this.confirmed[this.kind] = this.chosen;
    // The picks are sent as an object that maps each id to itself: [3, 8] becomes { 3: 3, 8: 8 }.
    GameService.BGA.req13021(this.kind, Object.fromEntries(this.chosen.map((id) => [id, id])));
    this.close();
  }
}

const RULES = view('yuandanhuodong', 'ty_2');
const ODDS = view('yuandanhuodong', 'wishOdds');

/** The rules of the well, and the odds of all its prizes. */
export class HuoDongBoxReward_SubTip_BGA extends PopUpWin<ShownBy<typeof RULES>> {
  constructor(private readonly art: cacheCDN) {
    super(RULES, App.FUI_LAYER_SORT_6);
    const { m_banner, m_text, m_prizes, m_btn_close, m_mask } = this._viewComp;
    m_banner.url = art.markUrl('yd_15.png');
    // Placeholders are filled after the translation, in one pass: a name may hold one of them.
    const values: Readonly<Record<string, string>> = {
      'litem.name': LocalConfig.getItemLInfo(PanelMessage.key_cost_1)?.name ?? '',
      'info.num_baodi': String(BgActivityData.I.get_ht_ydhd_choujiang3_ById(WELL)?.num_baodi ?? ''),
    };
    // The pattern matches just the two keys of values, so the lookup can't miss. A replacing
    // function also puts names in literally, where a string would give signs such as $& a meaning.
    m_text.text = gettext(
      '1.「珍稀大奖」仅可通过许愿获得一次\n2.许愿次数每累计达到 info.num_baodi 次，即可从当前「豪华奖励」中随机获得任意一样道具\n3.累计达到指定许愿次数即可获得对应档位奖励，其中第六档次奖励为当前指定的「珍稀大奖」  \n4.领取当前第六档次奖励或获得当前指定「珍稀大奖」后将不能更换当前指定「珍稀大奖」 \n5.活动结束时未消耗的道具「 litem.name 」将按1:10的比例转化为「源初石」 ',
    ).replace(/litem\.name|info\.num_baodi/g, (name) => values[name]!);
    const prizes = new BoundList(m_prizes, ODDS, this, { draw: this.drawPrize });
    // Filled once in the constructor, since the odds come from the table and don't depend on the
    // player's picks.
    prizes.show(list(BgActivityData.I.get_ht_ydhd_choujiang1(), isValid));
    this.closeBy(m_btn_close, m_mask);
  }

  private drawPrize({ type, goods_id, goods_num, gailv1 }: WishRow, row: ShownBy<typeof ODDS>): void {
    row.m_kind.url = this.art.markUrl(`td${type}.png`);
    // Types count from 1 and the names from 0; a type outside 1 to 3 leaves the text empty.
    row.m_kindText.text = [gettext('珍稀'), gettext('稀有'), gettext('普通')][Number(type) - 1] ?? '';
    row.m_name.text = `${LocalConfig.getItemLInfo(goods_id)?.name ?? ''}*${goods_num}`;
    row.m_chance.text = chanceOf(gailv1);
  }
}

const RISEN = view('yuandanhuodong', 'ty_3');

/** Tells that the odds of the grand prize have risen. */
export class HuoDongBoxUp_SubTip_BGA extends PopUpWin<ShownBy<typeof RISEN>> {
  constructor(art: cacheCDN) {
    super(RISEN, App.FUI_LAYER_SORT_6);
    this._viewComp.m_ground.url = art.markUrl('yd_16.png');
    this.closeBy(this._viewComp);
  }

  override initEvent(): void {
    super.initEvent();
    // Read at each opening, as the dialog is kept and the count has grown since the last time.
    const stage = stageAt(Number(BgActivityData.I.get13020()?.count));
    this._viewComp.m_text.text = gettext('大奖获得概率提升至\n[color=#fe7758]{0}%[/color]', [
      Number(stage?.jindu ?? 0) / 100,
    ]);
  }
}

const RESULTS = { window: view('yuandanhuodong', 'lanmu2'), gain: view('yuandanhuodong', 'drawGain') };

/** What a wish has brought, by its row in the table of prizes. */
function prizeOf(wish: number): { id: number; num: number } {
  // A wish without a row gives NaN for both fields rather than an error.
  const row = BgActivityData.I.get_ht_ydhd_choujiang1_ById(wish);
  return { id: Number(row?.goods_id), num: Number(row?.goods_num) };
}

/** What the last wishes have brought, as rows of the wish table. */
export class HuoDongBoxDig_SubTip_BGA extends DrawResult<number> {
  private openAddsUp: Callback | null = null;
  /**
   * The page that opened the results, kept so that stop can call openAddsUp with it as this.
   */
  private panel: object | null = null;

  constructor(private readonly art: cacheCDN) {
    super(RESULTS);
    this.sortingOrder = App.FUI_LAYER_SORT_6;
    this.closeBy(this._viewComp.m_bg);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_stop, this.stop);
  }

  /** Sets what runs when the player closes the results. */
  setOpenAddsUp(callback: Callback): void {
    this.openAddsUp = callback;
  }

  /** The well has nothing to put back: nobody is told that it closes. */
  override SetData(
    wishes: readonly number[] | null,
    onSkip: Callback | null = null,
    onAgain: Callback | null = null,
    _onClose: Callback | null = null,
    isSkip = false,
    count = 0,
    owner: object | null = null,
  ): void {
    // Kept here in addition to what the base class gets, because stop calls a callback that
    // DrawResult knows nothing of.
    this.panel = owner;
    super.SetData(wishes, onSkip, onAgain, null, isSkip, count, owner);
  }

  protected override itemOf(wish: number): { id: number; num: number } {
    return prizeOf(wish);
  }

  /**
   * A wish costs one item, so the cost equals the count: ten wishes need ten. What is held is read
   * anew at each call.
   */
  protected override again(count: number) {
    return {
      title: gettext('许愿{0}次', [count]),
      icon: this.art.markUrl_otherFolder('mainUI', 'img_37.png'),
      cost: count,
      held: use('huodongRule').I.choujian_huodong(),
    };
  }

  protected override showTip(wish: number): void {
    const row = BgActivityData.I.get_ht_ydhd_choujiang1_ById(wish);
    if (row) showPrize(row);
  }

  /**
   * Closes the results first, so that the notice of better odds opens after they are gone.
   */
  private stop(): void {
    this.close();
    this.openAddsUp?.call(this.panel);
  }
}
