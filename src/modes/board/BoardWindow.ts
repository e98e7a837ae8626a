/*
 * Runs one expedition on the board, from the server's state of it to the moves of the piece and
 * the windows of the nodes. An answer to 12902 builds the land once and puts the piece on its
 * node. From then on a throw sends 12903, and its answer goes through get12903, walk and arrive,
 * which opens what lies at the end of the way. The field node joins these steps: while it is null
 * no die can be thrown, and it already names the goal while the piece still walks. Answers that
 * come during a move are held off by isBusy, and arrive asks again afterwards.
 */
import { toParts } from '@/config/archive/cells';
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { type UIComponent, view } from '@/engine/ui';
import { filled, holder, MAIN_SLOT } from '@/ui/roster/slots';
import { BoundList } from '@/ui/widgets/BoundList';
import { cover, isWhole } from '@/ui/windows/cover';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { BoardNode } from './boardMessages';
import { CoinInfo } from './CoinInfo';
import { type MapNode, pathFrom, readNode } from './data/nodeGraph';
import { BoardDice } from './land/BoardDice';
import { BoardLand, showItem } from './land/BoardLand';
import { BoardPiece } from './land/BoardPiece';
import { drawMember } from './member';
import { type BoardProfile, boardInPlay } from './profiles';

const VIEW = view('dafuweng', 'dafuweng_ui');
const MEMBER = view('dafuweng', 'member');
const CHIP = view('dafuweng', 'chip');
const STEP = view('dafuweng', 'step');

const RULES = 235;
const STEPS = [1, 2, 3, 4, 5, 6, 7, 8] as const;
const Die = { normal: 1, chosen: 2 } as const;
const SETTLED = 1;
const SETTLE = 0;
const EXIT_FORM = 2;
const GAIN = 1;
/** The die rolls for so long, then shows its number for as long again. */
const ROLL_TIME = 1000;
const OPENING = { effect: 8014, ms: 1000, scale: 4 } as const;
const FALL_TIME = 1500;

/**
 * Ids that the nodes carry. The three fights must stay consecutive, because openEvent subtracts 2
 * from them to get the form of the fight window.
 */
const Kind = { fight: 3, boss: 4, finalBoss: 5, gift: 7, shop: 8, blessing: 9 } as const;
const FIGHTS: readonly number[] = [Kind.fight, Kind.boss, Kind.finalBoss];
/** Kinds whose event waits behind the button above the piece. */
const WAITING: readonly number[] = [...FIGHTS, Kind.shop, Kind.blessing];

const Item = { points: 210025, token: 210027, key: 210028, chosenDie: 210029, die: 210030 } as const;
/** The currencies of a run: the code of the picture, and the item. */
const COINS = [
  { code: 22, item: Item.die },
  { code: 20, item: Item.chosenDie },
  { code: 21, item: Item.token },
  { code: 19, item: Item.key },
] as const;
type Currency = (typeof COINS)[number];

/**
 * Drops the fraction: 9999 gives 99, and 50 gives 0 although some health is left. The checks for a
 * fall therefore read the raw hp_per and not this value.
 */
const toPercent = (tenThousandths: number): number => Math.trunc(Number(tenThousandths) / 100);

/** The board of a run: the piece goes where the dice send it, and the windows of the nodes open over it. */
export class BoardWindow extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly land: BoardLand;
  private readonly piece: BoardPiece;
  private readonly dice: BoardDice;
  private readonly info: CoinInfo;
  private readonly party: BoundList<number, ShownBy<typeof MEMBER>>;
  private readonly coins: BoundList<Currency, ShownBy<typeof CHIP>>;
  /**
   * Null until get12902 has placed the piece, and again after a reconnect. Change it through
   * stand, which also locks or frees the die; walk sets it directly, since it only goes from one
   * known node to the next.
   */
  private node: MapNode | null = null;
  /**
   * True from the answer to a throw until the walk begins; from there on piece.isWalking takes
   * over.
   */
  private isRolling = false;
  /**
   * Whether the next throw uses the die whose number the player picks. It falls back to false with
   * each walk.
   */
  private isChosen = false;
  /** The piece was put on its node, not led there: what waits hasn't been opened. */
  private isNewHere = false;
  /**
   * The kind last given to setHpBtn, which a tap on the button opens.
   */
  private eventKind: number = Kind.fight;

  constructor(private readonly board: BoardProfile) {
    super(VIEW);
    this.packageName = board.folder;
    const view = this.viewComp();
    this.land = new BoardLand(view.m_n101, this);
    this.piece = new BoardPiece(this.land, view.m_n14);
    this.dice = new BoardDice(view);
    this.info = new CoinInfo(view.m_n111, view);
    this.party = new BoundList(view.m_party, MEMBER, this, {
      draw: (id, cell) => drawMember(cell, id, (name) => this.loadUIPng('kaizhanxitong', name)),
    });
    this.coins = new BoundList(view.m_strip.m_n2, CHIP, this, { draw: this.drawCoin, tap: this.tellOfCoin });
    // Drawn once and not kept in a field, since the steps don't change; roll reads the picked one
    // from the view's list.
    new BoundList(view.m_n108, STEP, this, { draw: (step, cell) => (cell.m_title.text = String(step)) }).show(STEPS);
    view.m_strip.m_bg.url = this.getUIPng('ty_02');
    view.m_n111.m_bg.url = this.getUIPng('ty_01');
    view.m_ks1.url = this.getUIPng('ks1');
    this.drawSwitch();
    // Locks the die until the first state has told where the piece stands.
    this.stand(null);
  }

  get isWhole(): boolean {
    return !!this.land.nodes;
  }

  mShow(): void {
    if (this.isShowing) return;
    cover(() => isWhole(this));
    this.initEvent();
    this.show();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view, board } = this;
    const { party } = GameService;
    eL.addClick(view.m_btn_close, this.askToLeave);
    eL.addClick(view.m_help, () => moduleLoader().showExplaint1(RULES));
    eL.addClick(view.m_btn_die, this.throwDie);
    eL.addClick(view.m_btn_switch, this.switchDie);
    eL.addClick(view.m_btn_bag, () => board.com().showDafuwengBagSub());
    eL.addEvent(stage, Ev.RESIZE, () => this.piece.follow());
    eL.addClick(view.m_n14.m_n0, () => this.openEvent(this.eventKind));
    eL.addClick(view.m_n111, () => this.info.hide());
    eL.addClick(view.m_n101, () => this.info.hide());
    eL.addServicCommand(Cmd.req12902, this.get12902, party);
    eL.addServicCommand(Cmd.req12903, this.get12903, party);
    eL.addServicCommand(Cmd.req12904, this.get12904, party);
    eL.addServicCommand(Cmd.req12906, this.get12906, party);
    eL.addServicCommand(Cmd.req12910, this.get12910, party);
    eL.addServicCommand(Cmd.req12914, () => board.com().showdafuwengSettleSub(), party);
    eL.addNotifyEvent(GEvent.FUWENG_UPDATE_HUOBI, this.drawCoins);
    eL.addNotifyEvent(GEvent.HUO_DONG_STATE, () => eL.after(0, this.giveWay));
    // Requests may have been lost, also that for a gift: the piece is put on its node again, which asks what waits there.
    eL.onReconnect(() => this.isBusy || this.stand(null));
    eL.atStop(this.halt);
    // The listeners above have to be in place before the answers to these requests arrive.
    this.ask();
    // The mark lies in the board's data and not in this window, so a window opened again in the
    // same run skips the opening. The difficulty window clears it when the player sets out.
    if (!this.state.isEff) this.playOpening();
  }

  override destroy(): void {
    if (this.disposed) return;
    // Comes before the releases, because halt, which is bound to the stop, still uses the piece
    // and the dice.
    this.stopEvent();
    this.piece.release();
    this.dice.release();
    super.destroy();
  }

  /** What lies on the node where the piece stands. */
  getNowNode(): BoardNode | undefined {
    return this.land.at(this.node);
  }

  /** The button above the piece opens what waits on its node. */
  setHpBtn(isShown: boolean, kind: number = Kind.fight): void {
    const { m_n0: button } = this._viewComp.m_n14;
    button.visible = isShown;
    // Until its own picture is there, the button shows none, not that of another node.
    if (kind !== this.eventKind) button.icon = '';
    // Kept for a hidden button too, so that the next call can tell whether the picture changes.
    this.eventKind = kind;
    if (isShown) button.icon = this.getUIPng(`sj_${kind}`);
  }

  private get state() {
    return this.board.data();
  }

  private get isBusy(): boolean {
    // The two parts follow each other: the die takes two seconds under isRolling, then the piece
    // walks.
    return this.isRolling || this.piece.isWalking;
  }

  private ask(): void {
    // Asks for the lobby's state again, which is from before the run.
    GameService.party.req12900();
    GameService.party.req12902();
  }

  /** Sets the node where the piece stands. While that isn't known, the die can't be thrown. */
  private stand(node: MapNode | null): void {
    this.node = node;
    this._viewComp.m_btn_die.touchable = !!node;
  }

  /**
   * Restores what a roll, a walk or the opening leaves changed when it is cut short. Each of them
   * takes touch away and gives it back in a later step, so without this the window could come back
   * deaf to taps.
   */
  private halt(): void {
    this.piece.halt();
    this.dice.hide();
    this.isRolling = false;
    this._viewComp.m_ks1.visible = false;
    this._viewComp.touchable = this._viewComp.m_n101.touchable = true;
  }

  /** No taps until the banner is gone; the timers go on whatever becomes of the effect. */
  private playOpening(): void {
    const { _viewComp: view, state } = this;
    const { effect, ms, scale } = OPENING;
    state.isEff = true;
    view.touchable = false;
    use('EffectManager').playOneEffectScale(view, effect, 0, 0, ms, scale, scale);
    this.eL.after(ms, this.playBanner);
  }

  private playBanner(): void {
    const { _viewComp: view } = this;
    view.m_ks1.visible = true;
    const onEnd = () => {
      view.m_ks1.visible = false;
      view.touchable = true;
    };
    // Gives back the touch that playOpening took; if the window stops before the end, halt does
    // it.
    view.m_t1.play({ onEnd });
  }

  /**
   * Brings the window in line with the run. It first leaves a run that is over, then builds the
   * land, then draws, and places the piece last, since that needs the graph of the built land.
   */
  private get12902(): void {
    const { land, state } = this;
    const run = state.get12902();
    if (!run) return;
    // A run without a position is over: its event may have ended during a fight.
    if (!Number(run.position)) {
      this.leave();
      return;
    }
    if (!land.nodes) land.build(state.getMapByMap(run.id), run.grid_list, state.boardMap(run.id)?.map ?? '');
    // The land may be built during a move, but the health stays as it was until arrive draws it,
    // so the player doesn't see the result before the piece gets there.
    if (this.isBusy) return;
    this.draw();
    const row = state.node(run.position);
    const here = row && land.graph[readNode(row)?.self ?? ''];
    // Compares by identity, so both have to be objects of the same graph.
    if (!here || here === this.node) return;
    // The state may come before the roll: the piece has yet to walk there.
    if (!this.node || !awaits(Cmd.req12903)) this.place(here);
  }

  /** Puts the piece where the run stands: at first, and when a roll was lost with the connection. */
  private place(node: MapNode): void {
    const { party } = GameService;
    // Can't be missing: get12902 is the only caller and has returned already if there is no run.
    const run = this.state.get12902()!;
    this.stand(node);
    this.piece.show(holder(run.role_list, MAIN_SLOT));
    this.piece.place(node);
    // Read by get12904 when the answer to the request below comes, so that it asks for a gift that
    // still waits here.
    this.isNewHere = true;
    if (Number(run.hp_per) > 0) party.req12904();
    else this.fall();
    party.req12909();
  }

  private draw(): void {
    const { _viewComp: view, state } = this;
    const run = state.get12902();
    if (!run) return;
    const { m_n1: health, m_n3: ceiling } = view.m_n14;
    health.value = toPercent(run.hp_per);
    ceiling.value = toPercent(run.maxhp_per);
    // The rule holds two numbers, a and b, and the run's value is divided by 100 and scaled by b /
    // a. With a = 2, b = 10 and a value of 300 this is 3 * 5, shown as 15.00%. A missing or zero
    // number counts as 1, which avoids a division by zero.
    const [a, b] = toParts(state.rules?.fengyin).map(Number);
    const power = (Number(run.fengyin) / 100) * ((b || 1) / (a || 1));
    view.m_n114.text = gettext('当前已恢复力量:[color=#93ffcd]{0}[/color]', `${power.toFixed(2)}%`);
    this.party.show(Object.values(filled(run.role_list)));
    this.drawCoins();
  }

  private drawCoins(): void {
    const points = this.state.getBagItemNumByID(Item.points);
    this.coins.show(COINS);
    this._viewComp.m_n6.text = `${gettext('本轮获得时沙羁约:')}[color=#ff9f65]${points}[/color]`;
  }

  private drawCoin({ code, item }: Currency, cell: ShownBy<typeof CHIP>): void {
    const { state } = this;
    const count = item === Item.key ? state.numT_yaoshi() : state.getBagItemNumByID(item);
    cell.m_n0.url = this.loadUIPng('mainUI', `img_${code}`);
    cell.m_n1.text = String(count);
    // Drawing this chip also greys the switch when no such die is left. While the chosen die is in
    // use the switch stays lit, because the player can still turn back.
    if (item === Item.chosenDie) this._viewComp.m_btn_switch.grayed = count <= 0 && !this.isChosen;
  }

  private tellOfCoin({ item }: Currency, cell: UIComponent): void {
    this.info.toggle(item, cell);
  }

  private drawSwitch(): void {
    const { m_btn_switch: button, m_n108: steps } = this._viewComp;
    // The front is the die that the next throw uses, the back the one a tap would bring.
    const [front, back] = this.isChosen ? [Item.chosenDie, Item.die] : [Item.die, Item.chosenDie];
    showItem(button.m_n2, front, this);
    showItem(button.m_n3, back, this);
    steps.visible = this.isChosen;
  }

  private switchDie(): void {
    // Ignores taps until the die has landed.
    if (this.isRolling || awaits(Cmd.req12903)) return;
    // Only the change to the chosen die needs one in the bag; the way back is free.
    if (!this.isChosen && this.state.getBagItemNumByID(Item.chosenDie) <= 0) {
      projUtils.showTip(gettext('所需道具数量不足'));
      return;
    }
    this.isChosen = !this.isChosen;
    this.drawSwitch();
    // Needed for the switch as well: drawCoin decides from isChosen whether it is grey.
    this.drawCoins();
  }

  private throwDie(): void {
    if (this.isBusy || awaits(Cmd.req12903)) return;
    const { board, state } = this;
    // Warns only when a normal throw has no die left and the tip is still due. A chosen die or a
    // single normal one goes straight to the roll.
    if (this.isChosen || state.getBagItemNumByID(Item.die) > 0 || !state.canShowDiceTip()) {
      this.roll();
      return;
    }
    // Shared by every way out of the tip, so checkDiceTip runs before the tip is hidden, whichever
    // way the player takes.
    const close = () => {
      state.checkDiceTip();
      board.com().hideDiceTip();
    };
    const goOn = () => {
      close();
      this.roll();
    };
    board
      .com()
      .showDiceTip(
        App.FUI_LAYER_ALERT,
        gettext('提示'),
        gettext('黯淡的六面体已消耗完毕，继续前进时每步减少的生命值上限提升至[color=#FF5b5b]10%[/color]。'),
        gettext('本次登录不再提醒'),
        gettext('取消'),
        close,
        gettext('继续出发'),
        goOn,
        close,
        this,
      );
  }

  private roll(): void {
    // The list counts from 0 and gives -1 for no choice, so the third step becomes 3 and no choice
    // becomes 0, which a chosen die refuses.
    const steps = this._viewComp.m_n108.selectedIndex + 1;
    if (this.isChosen && !steps) projUtils.showTip(gettext('请选择所需前进步数'));
    else GameService.party.req12903(this.isChosen ? Die.chosen : Die.normal, steps);
  }

  /**
   * Turns the answer into a way and plays the throw. The way is worked out before anything is
   * locked, so an answer without a valid one leaves the window usable.
   */
  private get12903({ step, step_ex, cha }: AnswerOf<12903>): void {
    if (this.isBusy) return;
    // The extra steps lengthen the way but don't show on the die: with step 4 and step_ex 2 the
    // die lands on 4 and the piece goes 6.
    const count = Number(step) + Number(step_ex);
    const path = pathFrom(this.land.graph, this.node, count, Number(cha) === 1);
    if (!path) {
      console.error('格子数据有误！');
      return;
    }
    const { dice, eL, isChosen, _viewComp: view } = this;
    this.isRolling = true;
    view.touchable = false;
    dice.roll(isChosen);
    // The die shows its number after 1000 ms, and the walk starts after 2000 ms.
    eL.after(ROLL_TIME, () => dice.land(isChosen, Number(step)));
    eL.after(2 * ROLL_TIME, () => this.walk(path));
  }

  private walk(path: readonly MapNode[]): void {
    const { _viewComp: view, node } = this;
    // Has to be cleared before switchDie is called below, which does nothing while the die rolls.
    this.isRolling = false;
    this.dice.hide();
    view.touchable = true;
    view.m_n101.touchable = false;
    this.setHpBtn(false);
    if (this.isChosen) this.switchDie();
    // Set to the goal before the piece sets off, so a state that arrives on the way finds it there
    // already. An empty path keeps the old node, and the walk starts from the local copy.
    this.node = path.at(-1) ?? node;
    if (node) this.piece.walk(node, path, () => this.arrive());
  }

  private arrive(): void {
    const { party } = GameService;
    this._viewComp.m_n101.touchable = true;
    // openEvent below asks for a gift itself; if this stayed true, get12904 would ask for it a
    // second time.
    this.isNewHere = false;
    if (Number(this.state.get12902()?.hp_per) > 0) {
      party.req12904();
      this.openEvent(Number(this.getNowNode()?.id));
    } else this.fall();
    party.req12909();
    // Catches up on what get12902 held back during the move.
    this.draw();
  }

  /**
   * Lets the fall play for 1500 ms before the run is settled; the answer to that request opens the
   * settlement window.
   */
  private fall(): void {
    this.piece.fall();
    this.eL.after(FALL_TIME, this.fail);
  }

  private fail(): void {
    GameService.party.req12914(SETTLE);
    projUtils.showTip(gettext('角色死亡，探险失败'));
  }

  private openEvent(kind: number): void {
    const com = this.board.com();
    if (WAITING.includes(kind)) this.setHpBtn(true, kind);
    // Kinds 3, 4 and 5 become forms 1, 2 and 3. A kind that no branch knows, also NaN from a
    // missing node, opens nothing.
    if (FIGHTS.includes(kind)) com.showDaFuWengFightSub((kind - 2) as 1 | 2 | 3);
    else if (kind === Kind.gift) GameService.party.req12910();
    else if (kind === Kind.shop) com.showFuwengShopSub();
    else if (kind === Kind.blessing) com.showDaFuWengBuffSub();
  }

  private get12904({ msg }: AnswerOf<12904>): void {
    // An answer during a move is dropped, since the node is about to change; arrive asks anew if
    // the party still has health.
    if (this.isBusy) return;
    const kind = Number(this.getNowNode()?.id);
    const isSettled = Number(msg) === SETTLED;
    // A settled fight loses its button, while a shop keeps it and can be visited again.
    this.setHpBtn(WAITING.includes(kind) && (!isSettled || kind === Kind.shop), kind);
    // The run ends with its final boss, so it is settled without the player asking.
    if (isSettled && kind === Kind.finalBoss) GameService.party.req12914(SETTLE);
    // Opens a gift that still waits because the player left the board during the walk to it.
    if (!isSettled && kind === Kind.gift && this.isNewHere) GameService.party.req12910();
    this.isNewHere = false;
  }

  private get12906({ msg, daibi }: AnswerOf<12906>): void {
    const [entry] = toParts(this.state.rules?.buff_shuaxin).map(Number);
    // The panel of gains opens only for a success with a positive amount; the rule's first number
    // says which item it is.
    if (Number(msg) === 1 && Number(daibi) > 0) {
      moduleLoader().openGetItemPanel(GAIN, [{ entry: entry!, num: Number(daibi) }]);
    }
    // Settles the node here when the window of the choice has been closed.
    if (Number(msg) === 1 && !this.board.com().isBlessing()) GameService.party.req12904();
  }

  private get12910({ gift_list }: AnswerOf<12910>): void {
    const gains = Object.values(gift_list).map(({ id, num }) => ({ entry: Number(id), num: Number(num) }));
    moduleLoader().openGetItemPanel(GAIN, gains);
  }

  private askToLeave(): void {
    const [title, text] = [gettext('退出地图'), gettext('是否确认退出当前挑战地图？')];
    // The two callbacks differ: leave closes the board and lets the run go on, finish asks the
    // server to settle it.
    this.board.com().showDaFuWengPopSub(title, text, '', EXIT_FORM, this.leave, this.finish, this);
  }

  /** The messages belong to the board that runs: the other one closes, and its lobby after it. */
  private giveWay(): void {
    const { board } = this;
    if (boardInPlay() === board) return;
    // Also closes the windows of its nodes.
    board.com().destoryAll();
    this.leave();
  }

  private leave(): void {
    const com = this.board.com();
    use('GameSoundManager').I.backToBeforeBgMusic();
    com.destoryDaFuWeng();
    com.showMainWin();
  }

  private finish(): void {
    // Doesn't close the board; the listener for 12914 opens the settlement when the answer comes.
    GameService.party.req12914(SETTLE);
  }
}
