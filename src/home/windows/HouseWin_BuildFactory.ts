/*
 * Runs the window where star coins buy one or ten furniture prizes. Opening it subscribes to two
 * answers and asks for the state; until a state has come, the draw buttons can't be touched. The
 * state (12641) fills the seven prize boxes and the prices. A click goes through the DrawDesk,
 * whose send callback issues request 12642; the answer is read back from HouseData, played on the
 * DrawBoard or skipped, and then shown in the tip window. That window is handed methods of this
 * one, through which it reaches the desk and the board.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { DrawBoard } from '@/ui/draw/DrawBoard';
import { DrawDesk, DrawKind } from '@/ui/draw/DrawDesk';
import { showPrice } from '@/ui/draw/priceButton';
import { fillPrizeBox, type PrizeBox } from '@/ui/draw/prizeBox';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import type { PrizeStock, WorkshopPrize } from '../homeMessages';
import { HomeCurrencies } from './HomeCurrencies';
import { homePicture, otherPicture } from './homePictures';

const VIEW = view('jiayuanxitong2', 'qj_choujiang');
const RULES = 230;
const MODEL = { style: 3000001, x: 200, y: 350, opening: 'explode' };
const STAR_COIN = '25';
const BADGE = { x: 215, y: -5 };
/** By quality of the prize. */
const COLORS = ['#e48b0b', '#ff461b', '#0e7ad8', '#0e7ad8'] as const;
/** Prizes of which there is any number. */
const ENDLESS = -1;

/**
 * Quality counts from 1, so quality 2 takes COLORS[1], '#ff461b'. A quality outside 1 to 4, or NaN
 * from a missing row, finds no colour and falls back to white.
 */
const caption = (quality: number, text: string): string =>
  ColorConst.addUBBColor(text, COLORS[quality - 1] ?? '#FFFFFF');

/** The workshop: builds furniture for star coins. */
export class HouseWin_BuildFactory extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly desk: DrawDesk;
  private readonly board: DrawBoard<PrizeBox>;
  private readonly currencies: HomeCurrencies;
  /**
   * The last answer to 12641, null until the first one. stopEvent doesn't clear it, so when this
   * instance is opened again the prices can show at once while a new answer is on its way.
   */
  private state: AnswerOf<12641> | null = null;

  constructor() {
    super(VIEW);
    const comp = this.viewComp();
    const { m_pool, m_model } = comp;
    comp.m_bg.url = homePicture('bg2');
    comp.m_heading.url = homePicture('dk3');
    this.currencies = new HomeCurrencies(comp.m_currencies, STAR_COIN);
    // The board has to exist before the desk, which takes it as an argument. Its ten result boxes
    // cover the larger of the two orders.
    this.board = new DrawBoard<PrizeBox>({
      boxes: [m_pool.m_box1, m_pool.m_box2, m_pool.m_box3, m_pool.m_box4, m_pool.m_box5, m_pool.m_box6, m_pool.m_box7],
      results: [
        ...[comp.m_new1, comp.m_new2, comp.m_new3, comp.m_new4, comp.m_new5],
        ...[comp.m_new6, comp.m_new7, comp.m_new8, comp.m_new9, comp.m_new10],
      ],
      centre: { x: m_pool.width / 2, y: m_pool.height / 2 },
      source: { x: comp.width / 2, y: comp.height / 2 },
      chestArea: m_model,
      chest: MODEL,
    });
    this.desk = new DrawDesk(
      {
        held: () => HouseData.I.numT_XINGBI(),
        cost: (kind) => HouseData.I.getNumCHOUKA(kind),
        request: Cmd.req_12642,
        send: (kind) => {
          // Raised before the request goes out; get12641 lowers it when a state arrives.
          GConst.SHOW_ACTIVITYWIN = true;
          GameService.smallGame.req_12642(kind);
        },
      },
      this.board,
      comp.m_btn_skip,
    );
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: comp } = this;
    eL.addClick(comp.m_btn_close, () => HouseCom.I.close_houseWin_BuildFactory());
    eL.addClick(comp.m_btn_help, () => HouseCom.I.show_xxxExplan(RULES));
    // A free draw is ordered at price 0; otherwise undefined is passed and no price is set here.
    // isFree is read at the click, so it follows the latest state.
    eL.addClick(comp.m_btn_one, () => this.desk.order(DrawKind.once, this.isFree ? 0 : undefined));
    eL.addClick(comp.m_btn_ten, () => this.desk.order(DrawKind.ten));
    // They show no price before the state has come.
    comp.m_btn_one.touchable = comp.m_btn_ten.touchable = this.state !== null;
    eL.addClick(comp.m_btn_skip, () => this.desk.changeIsSkip(comp.m_btn_skip.selected));
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.updateCurrency);
    eL.addNotifyEvent(GEvent.JIAYUAN_UPDATE_CURRENCY, this.updateCurrency);
    eL.addServicCommand(Cmd.req_12641, this.get12641, GameService.smallGame);
    eL.addServicCommand(Cmd.req_12642, this.get12642, GameService.smallGame);
    this.updateCurrency();
    GameService.smallGame.req_12641();
  }

  override stopEvent(): void {
    super.stopEvent();
    this.board.stop();
  }

  setData(_given: unknown = null): void {}

  changeIsSkip(isSkip: boolean): void {
    this.desk.changeIsSkip(isSkip);
  }

  judgeCount(count: number): void {
    this.desk.judgeCount(count);
  }

  resetPos(): void {
    this.board.reset();
  }

  private get isFree(): boolean {
    // Before the state has come, Number(undefined) is NaN, the first comparison fails and nothing
    // is free.
    return Number(this.state?.free_skill) > 0 && Number(this.state?.freetoday) !== 1;
  }

  private updateCurrency(): void {
    this.currencies.show();
    // initEvent calls this possibly before any state is there. Once there is one, a changed
    // balance also has to redraw the buttons, since it alters the cost colour and the red point.
    if (this.state) this.showButtons();
  }

  private get12641(state: AnswerOf<12641>): void {
    this.state = state;
    this.showButtons();
    // Places in the table start at 1, so the box at index 0 takes the row whose xianshi is 1.
    for (const [i, box] of this.board.boxes.entries()) this.setBox(box, i + 1, state);
    this.board.showChest();
    GConst.SHOW_ACTIVITYWIN = false;
  }

  private showButtons(): void {
    const { m_btn_one, m_btn_ten } = this._viewComp;
    const icon = otherPicture('mainUI', `img_${STAR_COIN}`);
    m_btn_one.subject = this.isFree;
    for (const [button, kind, title] of [
      [m_btn_one, DrawKind.once, gettext('打造')],
      [m_btn_ten, DrawKind.ten, gettext('打造×10')],
    ] as const) {
      // Just the single draw can be free, and its cost text is then empty. The red point shows
      // when a draw is free or can be paid; a cost that can't be paid is written in red.
      const isFree = kind === DrawKind.once && this.isFree;
      const canPay = this.desk.canPay(kind);
      const cost = ColorConst.addUBBColor(String(HouseData.I.getNumCHOUKA(kind)), canPay ? '#000000' : '#FF0000');
      button.touchable = true;
      showPrice(button, { title: isFree ? gettext('免费打造') : title, icon, cost: isFree ? '' : cost });
      ItemCells.addredPoint(button, isFree || canPay, BADGE.x, BADGE.y);
    }
  }

  /** A place without a row in the table stays empty. */
  private setBox(box: PrizeBox, place: number, { list, count }: AnswerOf<12641>): void {
    const row = HouseConfig.I.get_jiayuanxt_jzchouka_01Arr().find(({ xianshi }) => Number(xianshi) === place);
    if (!row) {
      fillPrizeBox(box, {});
      return;
    }
    const stock = Object.values(list).find(({ id }: PrizeStock) => Number(id) === Number(row.id));
    // A prize missing from the list counts as none left, which hides its progress.
    const left = Number(stock?.num ?? 0);
    const of = Number(row.num3);
    // Progress within the current round: with num3 at 50 and count at 120, done is 20 and the text
    // ends in 20/50; at count 100 it is back to 0/50. A num3 that is 0 or no number skips the
    // division and shows no progress.
    const done = of > 0 ? Number(count) % of : 0;
    fillPrizeBox(box, {
      frame: homePicture(row.qipao),
      caption: caption(row.pinzhi, row.get_icon_x1()),
      icon: LocalConfig.getItemLInfo(row.get_icon_x2())?.getIconUrl_300(),
      progress:
        of > 0 && (left > 0 || left === ENDLESS) ? { done, of, text: `${gettext('必出进度')}${done}/${of}` } : null,
    });
  }

  private get prizes(): readonly WorkshopPrize[] {
    return Object.values(HouseData.I.get12642() ?? {});
  }

  private get12642(): void {
    const { prizes } = this;
    // With skipping on, the tip window opens at once. Otherwise the board gets popWin as its last
    // callback and fills each result box through fillResult.
    if (this.desk.isSkip) this.popWin();
    else
      this.board.present(
        prizes.length,
        (i) => this.fillResult(this.board.results[i]!, prizes[i]!),
        () => this.popWin(),
      );
  }

  private fillResult(box: PrizeBox, { conid, id }: WorkshopPrize): void {
    // The row found by conid gives frame and quality, the item found by id gives name and icon.
    // Without a row the quality is NaN and the caption turns white.
    const row = HouseConfig.I.get_jiayuanxt_jzchouka_01_ById(conid);
    const item = LocalConfig.getItemLInfo(id);
    fillPrizeBox(box, {
      frame: homePicture(row?.qipao ?? ''),
      caption: caption(Number(row?.pinzhi), item?.name ?? ''),
      icon: item?.getIconUrl_300(),
    });
  }

  private popWin(): void {
    const { prizes } = this;
    // With no prizes there is nothing to show, so the board is reset here instead of through the
    // tip window.
    if (!prizes.length) {
      this.resetPos();
      return;
    }
    // These methods are handed over unbound and read this.desk or this.board, so they work only
    // when called on this window. That is why the window itself goes along as the last argument.
    const { changeIsSkip, judgeCount, resetPos, desk } = this;
    HouseCom.I.show_houseWin_BuildFactoryTip(
      prizes,
      changeIsSkip,
      judgeCount,
      resetPos,
      desk.isSkip,
      prizes.length,
      this,
    );
  }
}
