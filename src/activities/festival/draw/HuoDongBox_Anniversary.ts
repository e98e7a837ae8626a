/*
 * Runs the draw page of the anniversary, where the grand prize and its guarantee depend on the
 * round the player is in. `ANNIVERSARY` ties the shared page to commands 13221 to 13223 and their
 * stores; the subclass adds the awards of the rounds, the shop's bar and the flashing boxes. An
 * order goes from the desk to `send`, which flashes the boxes and asks the server after a delay,
 * and the result goes straight to the list. The round is read from the last state, so until the
 * first reply the page shows round 1.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { AnniversaryBoxRow, RoundRow } from '@/activities/shared/backendRows';
import { PanelMessage } from '@/activities/shared/PanelMessage';
import { type Cell, toInt } from '@/config/archive/cells';
import { list } from '@/config/archive/store';
import { GEvent } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { DrawKind } from '@/ui/draw/DrawDesk';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { ChunJieHuoBiData } from '../ChunJieHuoBiData';
import { HuoDongBoxDigSubTip_BGA } from './boards';
import { DrawOdds } from './DrawOdds';
import { type BoxRow, DrawPage, type DrawProfile } from './DrawPage';
import { firstOf } from './drawRules';

const VIEW = view('yuandanhuodong', 'lanmu18');
const AWARD = view('yuandanhuodong', 'bigAward');

/**
 * Stands in a box's `gifts` where the gift depends on the round; `giftIn` and `guaranteeOf` then
 * read the row of the round instead.
 */
const GRAND_PRIZE = 'X';
const QUALITIES = 4;
const RULES = 258;
const DRAWS_FOR_SHOP = 100;
const FIRST_ROUND = 1;
/**
 * When the state's `big` has this value, the award of the current round counts as taken too.
 */
const ALL_TAKEN = 3;

/** Each box flashes twice before the draw. */
const FLASH = { id: 8034, x: -16, y: 40, ms: 150, scale: 20000 };
/**
 * When each pass starts. Box `i` follows `STEP` times `i` later, so the tenth box of the second
 * pass starts at 1250 + 900 = 2150, before the request at 2250.
 */
const PASSES = [0, 1250];
const STEP = 100;
const BEFORE_DRAW = 2250;

const LIGHT = { id: 7225, x: -77, y: -65, ms: 1000, scale: 21000 };
const GOLD = { id: 8021, ms: 1000, scale: 17000, rotation: 180 };
const GOLDEN_PLACES = [
  [268, 208],
  [668, 358],
  [770, 208],
] as const;

const boxes = () => BgActivityData.I.getRedBoxDigArr();
const roundAt = (round: number): RoundRow | undefined => BgActivityData.I.get_hd_ht_round()[round];
/** The gift that lies in a box in that round. */
const giftIn = ({ gifts }: BoxRow, round: number): Cell =>
  gifts === GRAND_PRIZE ? (roundAt(round)?.gift ?? 0) : gifts;

export class AnniversaryDigSubProbablity_BGA extends DrawOdds {
  private round = 0;

  constructor(art: cacheCDN) {
    const look = { window: view('yuandanhuodong', 'ty_4_new'), row: view('yuandanhuodong', 'oddsRow') };
    super({ ...look, boxes, banner: 'yd_15.png' }, art);
  }

  override SetData(round = 0): void {
    // Stored first, because `giftOf` needs the round as soon as the rows are filled.
    this.round = round;
    super.SetData();
  }

  protected override giftOf(row: BoxRow): Cell {
    return giftIn(row, this.round);
  }
}

/**
 * Has no `due`, so a reward glows and gets its red point when it is reached and not yet taken.
 */
const ANNIVERSARY: DrawProfile<AnniversaryBoxRow> = {
  look: { page: VIEW, reward: view('yuandanhuodong', 'drawReward') },
  service: () => GameService.BGA,
  state: 13221,
  result: 13222,
  ask: () => GameService.BGA.req13221(),
  draw: (kind) => GameService.BGA.req13222(kind),
  claim: (id) => GameService.BGA.req13223(id),
  results: () => BgActivityData.I.get13222(),
  boxes,
  rewards: () => BgActivityData.I.getRedBoxDigGiftArr(),
  token: () => PanelMessage.key_cost_1,
  held: () => ChunJieHuoBiData.I.getHuoBiByBag(PanelMessage.key_cost_1),
  costColor: () => '#874125',
  chest: 100101,
  isLit: true,
  isRising: true,
  odds: AnniversaryDigSubProbablity_BGA,
  tip: HuoDongBoxDigSubTip_BGA,
};

/** The anniversary: a grand prize in each of three rounds, and a shop that a hundred draws open. */
export class HuoDongBox_Anniversary extends DrawPage<AnniversaryBoxRow, ShownBy<typeof VIEW>> {
  private awards!: BoundList<RoundRow, ShownBy<typeof AWARD>>;
  /** The kind of the last draw. */
  private lastKind: DrawKind = DrawKind.once;
  /** Once open, the shop stays so. */
  private canOpenShop = false;

  constructor(art: cacheCDN) {
    super(ANNIVERSARY, art);
  }

  protected override initComp(page: ShownBy<typeof VIEW>): void {
    super.initComp(page);
    this.awards = new BoundList(page.m_awards, AWARD, this, {
      draw: this.drawAward,
      // The 1 replaces the gift's own number, in line with `drawAward`, which writes 1 on the
      // cell.
      tap: ({ gift }) => explain({ ...firstOf(gift), num: 1 }),
    });
    // Lets the bar read `0/100` until the first state comes.
    this.showShop(0);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view: page } = this;
    eL.addClick(page.m_btn_shop, this.openShop);
    eL.addClick(page.m_btn_rules, () => moduleLoader().showExplaint1(RULES));
    for (const [i, [x, y]] of GOLDEN_PLACES.entries()) {
      eL.loopEffect(page, GOLD.id, x, y, `AnniGoldenEff${i + 1}`, GOLD.ms, GOLD.scale, 0, GOLD.rotation);
    }
  }

  /** The state; null before it has come. */
  private get state(): AnswerOf<13221> | null {
    return this.record as AnswerOf<13221> | null;
  }

  /**
   * A missing or zero `ht_round` counts as the first round, so gift and guarantee can be looked up
   * before the state is there.
   */
  private get round(): number {
    return toInt(this.state?.ht_round) || FIRST_ROUND;
  }

  protected override redraw(record: AnswerOf<13221>): void {
    // Must come first: it stores the record from which the awards and the odds below read the
    // round.
    super.redraw(record);
    this.awards.show(list(BgActivityData.I.get_hd_ht_round()));
    this.showShop(toInt(record.count));
    // Fills the odds again, which may have been opened before the round was known.
    if (this.odds) this.fillOdds(this.odds);
    GEvent.event.notifyEvent(GEvent.UPDATE_GOLD_CHANGE);
  }

  protected override countText(count: number): string {
    return String(count);
  }

  protected override titleOf(kind: DrawKind): string {
    return kind === DrawKind.ten ? gettext('祈愿10次') : gettext('祈愿1次');
  }

  protected override giftOf(row: AnniversaryBoxRow): Cell {
    return giftIn(row, this.round);
  }

  /**
   * The grand prize takes its guarantee from the row of the round; the `num2` of its box is not
   * used.
   */
  protected override guaranteeOf(row: AnniversaryBoxRow): number {
    return Number(row.gifts === GRAND_PRIZE ? roundAt(this.round)?.num2 : row.num2) || 0;
  }

  protected override frameOf({ pinzhi }: AnniversaryBoxRow): string {
    const quality = toInt(pinzhi);
    return quality >= 1 && quality <= QUALITIES ? `qq${quality}.png` : '';
  }

  protected override drawOnce(): void {
    // While the desk is busy the order still goes to it, and the desk decides. Without that check,
    // a tap after the last ticket was spent could tell the player that tickets are missing.
    if (this.desk.isBusy || this.desk.canPay(DrawKind.once)) super.drawOnce();
    else projUtils.showTip(gettext('所需道具不足'));
  }

  /** The same kind of draw again, for as many tickets as there were prizes. */
  override judgeCount(count: number): void {
    // If a ten came as 4 prizes, this orders a ten again, with 4 as the count.
    this.desk.order(this.lastKind, count);
  }

  /**
   * A draw that has begun takes place, also when the player leaves the page meanwhile, unless he comes back and begins
   * another.
   */
  protected override send(kind: DrawKind): void {
    // Noted before the branch, so that `judgeCount` knows the kind with and without the flashes.
    this.lastKind = kind;
    if (this.desk.isSkip) {
      super.send(kind);
      return;
    }
    for (const [pass, start] of PASSES.entries()) {
      for (const [i, box] of this.board.boxes.entries()) {
        const flash = () => {
          const key = `AnniChoujiangEff${i}${pass}`;
          use('EffectManager').playEffect(box, FLASH.id, FLASH.x, FLASH.y, key, FLASH.ms, FLASH.scale);
        };
        this.eL.after(start + STEP * i, flash);
      }
    }
    // Covers the wait in which nothing has been sent yet; `draw` clears it just before the
    // request.
    this.board.isMoving = true;
    const draw = () => {
      this.board.isMoving = false;
      super.send(kind);
    };
    // Runs on `TimeUI` and not on the page's `eL`, so that leaving the page doesn't stop it. The
    // fixed name lets a later draw replace one that still waits: after a single draw and then a
    // ten within the delay, only the ten is sent.
    TimeUI.I().delay(BEFORE_DRAW, draw, null, 'namechoujiangWin');
  }

  /** The boxes have flashed already. */
  protected override drawn(): void {
    this.popWin();
  }

  protected override fillOdds(odds: DrawOdds): void {
    // The cast holds because `ANNIVERSARY.odds` is the class that `showOdds` makes.
    (odds as AnniversaryDigSubProbablity_BGA).SetData(this.round);
  }

  private drawAward({ id, gift }: RoundRow, cell: ShownBy<typeof AWARD>, place: number): void {
    const current = this.round;
    // In round 2, award 1 is taken, award 2 glows and award 3 is locked. The last award never
    // falls below the current round, so `big` has to tell that it is taken.
    const isTaken = id < current || toInt(this.state?.big) === ALL_TAKEN;
    const isLocked = !isTaken && id > current;
    const key = `BIGCANGET${place}`;
    fillCell(cell.m_item, firstOf(gift).entry, { text: 1, isClaimed: isTaken });
    cell.m_lock.url = this.art.markUrl_otherFolder('common', 'img_s1.png');
    cell.m_lock.visible = isLocked;
    this.eL.removeEffect(key);
    if (!isTaken && !isLocked) {
      this.eL.loopEffect(cell.m_item, LIGHT.id, LIGHT.x, LIGHT.y, key, LIGHT.ms, LIGHT.scale);
    }
  }

  private showShop(count: number): void {
    const { m_shopBar } = this.view;
    // Keeps the bar within its end: 130 draws read `100/100`.
    const shown = Math.min(count, DRAWS_FOR_SHOP);
    this.canOpenShop ||= count >= DRAWS_FOR_SHOP;
    m_shopBar.max = DRAWS_FOR_SHOP;
    m_shopBar.value = shown;
    m_shopBar.text = `${shown}/${DRAWS_FOR_SHOP}`;
  }

  private openShop(): void {
    if (this.canOpenShop) use('BgActivityCom').I.show_HuoDongBox_AnniversaryShop();
    else projUtils.showTip(gettext('未达到开启条件'));
  }
}
