import { App } from '@/core/App';
import { PASS_POINTS } from '@/core/const/passPoints';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { LeaveTimeText } from '@/core/time/LeaveTimeText';
import { type UIComponent, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { currencies } from '@/ui/widgets/currencies';
import { StaminaClock } from '@/ui/widgets/StaminaClock';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { hear, partnerService } from '../shared/partners/PartnerPage';
import { BACK_TO_PASS } from '../shared/pass/ModePass';
import { CoinInfo } from './CoinInfo';
import { boardInPlay } from './profiles';

const VIEW = view('dafuweng', 'rukou');
const TILE = view('dafuweng', 'tile');
const COIN = view('dafuweng', 'coin');

const [SUB_WINDOW, BOARD] = [App.FUI_LAYER_SORT_6, App.FUI_LAYER_TIPS];
const RULES = 234;
/** Pixels from one difficulty to the next. */
const TILE_STEP = 249;
const KEYS_A_WEEK = 5;
/** What the lobby is opened with: 1 and 4 lead on to the board, 2 to the ranking, 3 is the weekly form. */
const Opening = { board: 1, ranking: 2, weekly: 3, backToBoard: 4 } as const;
const Coin = { stamina: 3, event: 18, keys: 19 } as const;
/** The currencies of the bar, and the items that they are. */
const COINS = [
  { code: Coin.event, item: 210026 },
  { code: Coin.keys, item: 210028 },
  { code: Coin.stamina, item: 0 },
] as const;
type Currency = (typeof COINS)[number];

export interface Difficulty {
  id: number;
  /** 0: locked. */
  status: number;
  /** 1: it was cleared before. */
  shoutong: number;
  /** The difficulty of the run that goes on; 0 for none. */
  nandu: number;
}

/** The lobby of the board that runs, in the form of its event or in the weekly one. */
export class BoardLobby extends GameWindowE<ShownBy<typeof VIEW>, number | string> {
  private readonly board = boardInPlay();
  private readonly tiles: BoundList<Difficulty, ShownBy<typeof TILE>>;
  private readonly coins: BoundList<Currency, ShownBy<typeof COIN>>;
  private readonly stamina: StaminaClock;
  private readonly info: CoinInfo;
  private countdown: LeaveTimeText | null = null;
  /** The weekly form, which is all that is left without the event. */
  private isWeekly = !use('huodongRule').I.getHdOpen(this.board.event);
  /** What showing it leads on to, once. */
  private jump = 0;
  private isBackToPass = false;

  constructor() {
    super(VIEW);
    const view = this.viewComp();
    const { m_n18, m_n5, m_n19, m_n26 } = view;
    this.packageName = this.board.folder;
    this.board.com().setMainWin(this);
    this.tiles = new BoundList(m_n18, TILE, this, { draw: this.drawDifficulty, tap: this.openDifficulty });
    this.coins = new BoundList(m_n5.m_n2, COIN, this, {
      draw: this.drawCoin,
      tap: this.tellOfCoin,
      taps: { m_n2: this.getMore },
    });
    m_n18.onScroll(this.drawArrows, this);
    this.stamina = new StaminaClock(m_n26);
    this.info = new CoinInfo(m_n19, view);
    view.m_name.text = this.board.name();
    view.m_bg_01.url = this.getUIPng('bg_01');
    m_n5.m_bg.url = this.getUIPng('ty_02');
    m_n19.m_bg.url = this.getUIPng('ty_01');
    m_n26.m_bg.url = this.getUIPng('tilik');
    this.drawForm();
  }

  /** Whether the difficulties are known. */
  get isWhole(): boolean {
    return this.tiles.items.length > 0;
  }

  override initModule(param: number | string): void {
    const opening = Number(param);
    this.isBackToPass = param === BACK_TO_PASS;
    if (opening === Opening.weekly) this.isWeekly = true;
    if (opening === Opening.backToBoard) this.isWeekly ||= this.board.data().isWeekly;
    if (opening !== Opening.weekly && Object.values<number>(Opening).includes(opening)) this.jump = opening;
    this.drawForm();
  }

  override initEvent(): void {
    const { jump } = this;
    this.jump = 0;
    this.board.data().isWeekly = this.isWeekly;
    if (jump === Opening.ranking) this.openRanking();
    else if (jump) this.enterBoard();
    else this.start();
    if (this.isBackToPass && this._viewComp.m_n10.visible) this.board.com().showZhanling(SUB_WINDOW);
    this.isBackToPass = false;
  }

  mShow(): void {
    if (this.isShowing || this.disposed) return;
    if (!this.isInPlay()) return;
    this.initEvent();
    this.show();
  }

  mHide(): void {
    if (!this.isShowing) return;
    this.stopEvent();
    this.hide();
  }

  override closeWindow(): void {
    super.closeWindow();
    use('GameSoundManager').I.playMainBGM();
    // Asks for the usual line-up, which the windows of fights have replaced with the board's.
    GameService.battle.req1940();
  }

  override destroy(): void {
    if (this.disposed) return;
    this.countdown?.destroy();
    this.board.com().destoryMainWin();
    this.board.com().destoryAll();
    super.destroy();
  }

  private start(): void {
    super.initEvent();
    const { eL, _viewComp: view, board } = this;
    const { party, myDetail } = GameService;
    const com = board.com();
    eL.addClick(view.m_n2, this.closeWindow);
    eL.addClick(view.m_n10, () => com.showZhanling(SUB_WINDOW));
    eL.addClick(view.m_n4, () => moduleLoader().showExplaint1(RULES));
    eL.addClick(view.m_n9, () => com.showFuWengCurse(SUB_WINDOW));
    eL.addClick(view.m_n11, () => com.showFri(SUB_WINDOW));
    eL.addClick(view.m_n12, this.openRanking);
    eL.addClick(view.m_n13, () => com.showShop(SUB_WINDOW));
    eL.addClick(view.m_n15, () => this.scroll(-1));
    eL.addClick(view.m_n16, () => this.scroll(1));
    eL.addClick(view.m_bg_01, this.hideTips);
    eL.addClick(view.m_n19, this.hideTips);
    eL.addClick(view.m_n26, this.hideTips);
    eL.addServicCommand(Cmd.req12900, this.get12900, party);
    // Asks for the state once a run has begun: the player may have closed the difficulty before the answer.
    eL.addServicCommand(Cmd.req12901, () => eL.after(0, () => party.req12900()), party);
    eL.addServicCommand(Cmd[1401], this.drawCoins, myDetail);
    eL.addServicCommand(Cmd.reqCheckPower, this.stamina.get12371, myDetail, this.stamina);
    eL.atStop(() => this.stamina.stopTime());
    eL.atStop(this.hideTips);
    eL.addNotifyEvent(GEvent.FUWENG_UPDATE_HUOBI, this.drawCoins);
    eL.addNotifyEvent(GEvent.HUO_DONG_STATE, () => eL.after(0, this.isInPlay));
    if (!this.isWeekly) {
      hear(eL, this, 12959, this.drawPartnerBadge);
      for (const event of [GEvent.XHTQ_RED, GEvent.HUO_DONG_STATE]) eL.addNotifyEvent(event, this.drawPartnerBadge);
      for (const cmd of [12593, 12595] as const) eL.addServicCommand(cmd, this.drawPassBadge, party);
      this.drawPassBadge();
      this.drawPartnerBadge();
    }
    this.drawCoins();
    // Whoever comes back from the board sees here at once which run goes on: it is asked before he gives it up.
    if (this.isWhole) this.get12900();
    party.req12900();
    playMusic();
  }

  /** Closes the lobby of a board whose event has given way to the other. */
  private isInPlay(): boolean {
    if (boardInPlay() === this.board) return true;
    this.closeWindow();
    return false;
  }

  /** Opens the board straight from the city or a fight, and starts its music in place of theirs. */
  private enterBoard(): void {
    const com = this.board.com();
    playMusic();
    com.showDaFuWeng(BOARD);
    com.hideMainWin();
    com.hideFuWengNandu();
  }

  private openRanking(): void {
    const com = this.board.com();
    com.showRank(SUB_WINDOW, Number(this.isWeekly));
    com.hideMainWin();
  }

  /** Shows the pass, the points and the time left only in the event's own form. */
  private drawForm(): void {
    const { _viewComp: view, board, isWeekly } = this;
    const rules = use('huodongRule').I;
    view.m_n10.visible = !isWeekly && board.hasPass();
    for (const part of [view.m_n11, view.m_n32, view.m_n6, view.m_n7]) part.visible = !isWeekly;
    view.m_n8.visible = isWeekly;
    this.countdown?.destroy();
    this.countdown = null;
    if (isWeekly) return;
    view.m_n6.text = rules.leaveTime_Icon(board.event);
    if (!view.m_n6.text) return;
    // A name of its own, because the countdown of the city's door goes on under the other one.
    this.countdown = new LeaveTimeText(view.m_n6, 'boardTimeLeft', rules.timeStamp_end(board.event));
    this.countdown.set_font(gettext('同契活动剩余时间：'));
    this.countdown.start();
  }

  private get12900(): void {
    const state = this.board.data().get12900();
    if (!state) return;
    const { m_n7: points, m_n8: weekPoints } = this._viewComp;
    const nandu = Number(state.now);
    this.tiles.show(Object.values(state.nandu_list).map((entry) => ({ ...entry, id: Number(entry.id), nandu })));
    this.drawArrows();
    points.text = gettext('累计获取时沙羁约：{0}', [state.jifen]);
    weekPoints.text = gettext('本周累计获取时沙羁约：{0}', [state.jifen_week]);
  }

  private drawDifficulty({ id, status, nandu }: Difficulty, tile: ShownBy<typeof TILE>): void {
    const isLocked = Number(status) === 0;
    const open = id === nandu ? gettext('进\n行\n中') : gettext('可\n挑\n战');
    tile.m_ty_03.url = this.getUIPng('ty_03');
    tile.m_nd.url = isLocked ? '' : this.getUIPng(`nd_${id}`);
    tile.m_n9.visible = isLocked;
    tile.m_n6.text = gettext('难度{0}', id);
    tile.m_n7.text = isLocked ? gettext('未\n解\n锁') : open;
    tile.grayed = isLocked;
  }

  private openDifficulty(entry: Difficulty): void {
    const com = this.board.com();
    com.showFuWengNandu(SUB_WINDOW);
    com.getDafuwengNandu()?.refreshView(entry);
  }

  private scroll(way: 1 | -1): void {
    const pane = this._viewComp.m_n18.scrollPane;
    pane?.setPosX(pane.posX + way * TILE_STEP, true);
  }

  /** There are arrows only where more difficulties are. */
  private drawArrows(): void {
    const { m_n18: list, m_n15: back, m_n16: on } = this._viewComp;
    const { percX: at = 0, contentWidth = 0, viewWidth = 0 } = list.scrollPane ?? {};
    back.visible = at > 0.01;
    on.visible = at < 0.99 && contentWidth > viewWidth;
  }

  private drawCoins(): void {
    this.coins.show(COINS);
  }

  private drawCoin({ code }: Currency, cell: ShownBy<typeof COIN>, index: number): void {
    const data = this.board.data();
    cell.m_n0.url = this.loadUIPng('mainUI', `img_${code}`);
    cell.m_n2.visible = index > 0;
    if (code === Coin.event) cell.m_n1.text = String(data.numT_huobi());
    else if (code === Coin.keys) cell.m_n1.text = data.numT_yaoshi() + (this.isWeekly ? `/${KEYS_A_WEEK}` : '');
    else cell.m_n1.text = currencies[Coin.stamina]?.amount() ?? cell.m_n1.text;
  }

  private tellOfCoin({ code, item }: Currency, cell: UIComponent): void {
    const { m_n26: staminaTip } = this._viewComp;
    const opens = code === Coin.stamina && !staminaTip.visible;
    if (item) this.info.toggle(item, cell);
    else this.info.hide();
    staminaTip.visible = opens;
    if (opens) this.stamina.showTiliTime();
  }

  private getMore({ code }: Currency): void {
    if (code === Coin.keys) {
      openModule('zhanling');
      return;
    }
    const sounds = use('GameSoundManager');
    sounds.I.playByNoBusy(sounds.MAIN_BAR_EFFECT);
    moduleLoader().openTiliPanel();
    tipBase_blurMsg.I.HideMain(this._viewComp);
  }

  private hideTips(): void {
    this.info.hide();
    this._viewComp.m_n26.visible = false;
  }

  private drawPassBadge(): void {
    const { redP } = GameService.myDetail;
    this._viewComp.m_n10.m_badge.visible = redP.isAnyLit(Object.values(PASS_POINTS.XHMT));
  }

  private drawPartnerBadge(): void {
    this._viewComp.m_n11.m_badge.visible = partnerService().hasNews('friMissRed', 'newMsgRed');
  }
}

function playMusic(): void {
  const sounds = use('GameSoundManager');
  sounds.I.playSND(sounds.DAFUWENG_BGM, sounds.SOUND_TYPE_BG);
}
