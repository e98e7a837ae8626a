/*
 * Shows the card board and turns the player's taps into requests. The server's board arrives with
 * 12832, is kept in GqbbData, and each redraw reads it from there. A tap on a closed card plays
 * the flip first and sends 12835 when that ends; the reply brings another redraw. The chosen
 * prizes also live in GqbbData: the chooser window changes them and tells the page by an event,
 * and sendChoice sends them with 12834. The start button's gray state is more than looks, since
 * start and flip both decide by it.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui/view';
import { EventFigure } from '@/scene/popups/EventFigure';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { AutumnPage } from './AutumnPage';
import { pairsOf } from './AutumnTables';
import { prizesOf } from './CardBoardData';
import { GqbbCom } from './GqbbCom';
import { GqbbConst } from './GqbbConst';
import { GqbbData } from './GqbbData';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The token of the card board has a new count. */
    GQBB_ERASER_HB: [count: number];
    /** The player has chosen other grand prizes. */
    GQBB_ERASER_SELECT: [];
    /** The player wants the next layer. */
    GQBB_ERASER_RESET: [];
    /** To the packs of the festival. */
    GQBB_TO_YUETU: [];
  }
}

const VIEW = view('guoqinghuodong', 'lanmu8');
const CARD = view('guoqinghuodong', 'card');
const SLOT = view('guoqinghuodong', 'prizeSlot');
type View = ShownBy<typeof VIEW>;
type Card = ShownBy<typeof CARD>;
type Slot = ShownBy<typeof SLOT>;

const RULES = 232;
const TAPE = 200035;
const ORACLE = 40087;
const PET = 214;
const BACK_TO_FESTIVAL = 3;
const BACK_TO_ACTIVITIES = 4;
/**
 * The key names the looping effect, so that closePortal can remove it and drawCard can fetch it to
 * set its anchor.
 */
const DOOR = { effect: 8002, key: 'eraseDoor', cycle: 1500, scale: 0.65 };
const FLIP = { effect: 8009, ms: 500 };
const FOUND = { effect: 8012, ms: 1000 };
const NEW_LAYER = { effect: 8013, ms: 1500, scale: 2 };
/**
 * Both x and y of the effects on a card; with an anchor of 0.5 they are centred on that point.
 */
const MIDDLE = 52;

const say = (text: string) => SystemAlert.showTip(gettext(text));
/**
 * The first pair of the layer's consume cell: "7;3" means three of item 7 for a card. Without a
 * row or a pair it is [0, 0], and showCost and flip take item 0 as "no such layer".
 */
const costOf = (): readonly [item: number, count: number] =>
  pairsOf(GqbbData.I.get_hd_xiaochu_pool_Data()?.consume)[0] ?? [0, 0];

/** A board of cards: the player says which grand prizes lie under them, and the first that is found leads on. */
export class Gqbb0_eraser extends AutumnPage<View> {
  /** The card that is being turned; 0 for none. */
  private waitingID = 0;
  /** The card that leads to the next layer. */
  private portal = 0;
  /** Grand prizes that were seen on this layer; null until the board has been drawn. */
  private seen: Set<number> | null = null;
  /** Cards with a grand prize that hasn't had its burst. */
  private readonly found = new Set<number>();
  /**
   * Set when the chooser opens, a choice is sent or cards are open. When a new layer arrives, it
   * makes redraw set the start button by comparing the choice with the server's.
   */
  private isPending = false;
  private readonly oracle = new EventFigure(this._viewComp.m_oracle, 1.1);
  /**
   * Field values are worked out after super() has returned, so _viewComp is there. The methods are
   * passed unbound, which is why the list also gets the page itself.
   */
  private readonly cards = new BoundList<number, Card>(this._viewComp.m_cards, CARD, this, {
    draw: this.drawCard,
    tap: this.tapCard,
  });
  private readonly slots = new BoundList<number | null, Slot>(this._viewComp.m_slots, SLOT, this, {
    draw: this.drawSlot,
  });

  constructor(
    look: ViewSource<View> = VIEW,
    /** Where the pet window's way back leads. */
    private readonly petsLeadBack = BACK_TO_FESTIVAL,
  ) {
    super(look);
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('bg_6.png');
    page.m_board.url = this.picture('bg_7.png');
    page.m_prizes.url = this.picture('bg_10.png');
    page.m_tape.url = LocalConfig.getItemLInfo(TAPE)?.getIconUrl_40() ?? '';
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: page } = this;
    const { party } = GameService;
    page.m_btn_start.grayed = true;
    // A claimed task makes the page ask for the whole board again.
    eL.addServicCommand(Cmd.req_12833, () => party.req_12832(), party);
    eL.addServicCommand(Cmd.req_12835, this.turned, party);
    eL.addServicCommand(Cmd[1930], this.refused, GameService.myDetail);
    eL.addNotifyEvent(GEvent.GQBB_ERASER_HB, this.showCost);
    eL.addNotifyEvent(GEvent.GQBB_HB_ERASER_0925, this.showCost);
    eL.addNotifyEvent(GEvent.GQBB_ERASER_SELECT, this.takeChoice);
    eL.addNotifyEvent(GEvent.GQBB_ERASER_RESET, this.sendChoice);
    eL.addClick(page.m_btn_help, () => moduleLoader().showExplaint(RULES));
    eL.addClick(page.m_btn_tasks, () => {
      // Asked for before the window opens, so that its progress is fresh; the window redraws by
      // itself when the answer comes.
      party.req_12832();
      GqbbCom.I.show_eraserTask();
    });
    eL.addClick(page.m_btn_start, this.start);
    eL.addClick(page.m_btn_choose, this.choose);
    eL.addClick(page.m_btn_gifts, () => GEvent.event.notifyEvent(GEvent.GQBB_TO_YUETU));
    eL.addClick(page.m_btn_pet, () => projUtils.jumpToPet(PET, 0, this.petsLeadBack));
    eL.atStop(() => {
      // A flip effect that ends after the page has stopped finds 0 in flipped and sends nothing.
      this.waitingID = 0;
      this.oracle.clear();
      GqbbCom.I.closeAll();
    });
    this.oracle.show(ORACLE);
    this.takeChoice();
    // A board from earlier is drawn at once, before the new answer. Without one, drawBoard lays
    // out the closed cards of layer 1, which the data falls back on.
    if (GqbbData.I.get12832()) this.redraw();
    else this.drawBoard();
    this.follow(12832, this.redraw, () => party.req_12832());
  }

  private redraw(): void {
    const { I: data } = GqbbData;
    const board = data.get12832()!;
    const { m_btn_start: start, m_newLayer } = this._viewComp;
    const isNew = Number(board.type) === 1;
    if (GqbbConst.DEBUG_LOG) console.log('= > [Gqbb0_eraser] ', board);
    if (isNew) {
      // Must come before notePrizes: item 7 found on the last layer would otherwise count as seen
      // on this one. A set that is still null stays null, so the first drawing keeps its own rule.
      this.seen?.clear();
      this.found.clear();
    }
    this.notePrizes();
    this.takeChoice();
    // Overrides what takeChoice has just set. Open cards lock the start button; with none open, a
    // choice that the server doesn't have unlocks it.
    if (data.earseC_opening() > 0) {
      this.isPending = true;
      start.grayed = true;
    } else if (data.earseC_opening() === 0 && !data.eraser_selSamp()) start.grayed = false;
    if (isNew) {
      if (this.isPending) start.grayed = data.eraser_selSamp();
      this.isPending = false;
      // notePrizes may have filled this from the new board, and a new layer starts with its own
      // effect instead of bursts.
      this.found.clear();
      const { effect, ms, scale } = NEW_LAYER;
      use('EffectManager').playOneUIEffect_anchor(m_newLayer, effect, 0, 0, 0.5, 0.5, ms, scale);
      // Marks the kept board as no longer new. Otherwise the redraw after the next turned card
      // would clear the seen prizes and play the layer effect again.
      board.type = 0;
    }
    this.drawBoard();
  }

  /** The first drawing shows what was found earlier without a burst. */
  private notePrizes(): void {
    const isFirst = !this.seen;
    this.seen ??= new Set();
    for (const [id, { goods, select }] of Object.entries(GqbbData.I.get12832()!.data)) {
      // Prizes are noted by item, not by card: if cards 4 and 9 both hold the chosen item 7, just
      // card 4 gets a burst.
      if (Number(select) !== 1 || this.seen.has(Number(goods))) continue;
      this.seen.add(Number(goods));
      if (!isFirst) this.found.add(Number(id));
    }
  }

  private drawBoard(): void {
    const count = Number(GqbbData.I.get_hd_xiaochu_pool_Data()?.lattice) || 0;
    // Comes before the cards are shown, because drawCard opens the door again where a chosen prize
    // lies.
    this.closePortal();
    // Cards are numbered from 1, since 0 stands for "none" in waitingID and portal. A lattice of 3
    // gives 1, 2, 3.
    this.cards.show(Array.from({ length: count }, (_, i) => i + 1));
    this.showCost();
    const { m_btn_tasks: tasks } = this._viewComp;
    ItemCells.addredPoint(tasks, GqbbData.I.judgeBBRedPoint12832().redPoint === 1);
  }

  private closePortal(): void {
    this.eL.removeEffect(DOOR.key);
    this.portal = 0;
  }

  private drawCard(id: number, card: Card): void {
    const { eL } = this;
    const open = GqbbData.I.earseC_waiting(id) > 0 ? GqbbData.I.earseC_msg(id) : undefined;
    const row = open && LocalConfig.getItemLInfo(open.goods);
    card.m_cover.visible = !open;
    card.m_backing.visible = !!open;
    card.m_icon.url = row?.getIconUrl_110() ?? '';
    card.m_count.text = row ? `X${open.num}` : '';
    if (Number(open?.select) === 1) {
      // One door at a time: with two chosen prizes open, the card drawn later takes it over.
      this.closePortal();
      this.portal = id;
      const { effect, key, cycle, scale } = DOOR;
      eL.loopEffect(card.m_door, effect, MIDDLE, MIDDLE, key, cycle, scale);
      use('EffectManager').getEffMsg(key)?.setAnchor(0.5, 0.5);
    }
    // delete is true just once for a card, so later drawings don't repeat the burst.
    if (this.found.delete(id)) {
      const { effect, ms } = FOUND;
      use('EffectManager').playOneUIEffect_anchor(card.m_door, effect, MIDDLE, MIDDLE, 0.5, 0.5, ms);
    }
  }

  private showCost(): void {
    const [item, cost] = costOf();
    this._viewComp.m_cost.text = item ? `${GqbbCom.I.num_eraserItem()}/${cost}` : '---/---';
  }

  /** Shows the choice as it is now. */
  private takeChoice(): void {
    const { I: data } = GqbbData;
    if (!data.get_hd_xiaochu_pool_Data()) {
      console.log('= > [Gqbb0_eraser] 读不到奖池信息');
      return;
    }
    if (data.get12832()) {
      const isKnown = data.eraser_selSamp();
      // With a choice that the server already has there is nothing to start. Before the board is
      // there nothing can be compared, and the button stays as it was.
      this._viewComp.m_btn_start.grayed = isKnown;
      // A changed choice brings the question back, even if the player had silenced it.
      if (!isKnown) data._eraserSel = false;
    }
    this.slots.show(data.eraser_curSel());
  }

  private drawSlot(item: number | null, slot: Slot): void {
    // Stays undefined for a free slot and for an item that the layer doesn't offer; both are drawn
    // as item 0 with count 0.
    const count = item === null ? undefined : prizesOf(GqbbData.I.get_hd_xiaochu_pool_Data()).get(item);
    GqbbCom.I.setIconButton(slot, count === undefined ? 0 : item!, count ?? 0);
    // Grayed once this prize has been found on the layer.
    slot.grayed = count !== undefined && GqbbData.I.eraser_wasOpen(item);
  }

  /**
   * The checks build on one another, so their order matters. A running flip, a lacking board, an
   * incomplete choice and an unsent choice each stop the tap first. After that a closed card is
   * flipped, the door leads on, and any other open card shows its item.
   */
  private tapCard(id: number, card: Card): void {
    const { I: data } = GqbbData;
    if (this.waitingID) say('翻牌中 , 稍候');
    // Until the board of a choice is there, taps are meant for the old one.
    else if (!data.get12832() || awaits(Cmd.req_12834)) say('数据还没准备好');
    else if (!data.eraser_selReady()) {
      say('翻牌前选择奖励');
      GqbbCom.I.show_eraserSel();
    } else if (data.earseC_opening() === 0 && !data.eraser_selSamp()) {
      // No card is open yet, so the tap sends the new choice, or asks first, instead of turning a
      // card under the old one.
      say('重置大奖为当前选择');
      this.reset();
    } else if (!data.earseC_waiting(id)) this.flip(id, card);
    else if (id === this.portal) {
      // Makes the door ask every time, because askOrSend sends without a question when this is
      // set.
      data._eraserSel = false;
      this.reset();
    } else GqbbCom.I.show_equip(data.earseC_msg(id)!.goods, data.earseC_msg(id)!.num);
  }

  private flip(id: number, card: Card): void {
    const [item, cost] = costOf();
    const isBegun = GqbbData.I.earseC_opening() > 0;
    // On a layer that has begun, another choice is one for the next layer.
    if (!isBegun && !this._viewComp.m_btn_start.grayed) say('点击下方开始按钮进行');
    else if (!item) SystemAlert.showTip(`${gettext('层数错误 , 没有这个层')}1`);
    else if (GqbbCom.I.num_eraserItem() < cost) say('消除卡带数量不足');
    else {
      // Set before the effect starts: until flipped puts it back to 0, tapCard turns other taps
      // away.
      this.waitingID = id;
      // The card is opened before the server has answered; if the request is refused, the redraw
      // covers it again.
      card.m_backing.visible = true;
      card.m_cover.visible = false;
      const { effect, ms } = FLIP;
      const done = () => this.flipped(card);
      use('EffectManager').playOneUIEffect_anchor(card.m_door, effect, MIDDLE, MIDDLE, 0.5, 0.5, ms, 0, done, this);
    }
  }

  private flipped(card: Card): void {
    // Read before it is cleared. Clearing comes first in every case, so an early return can't
    // leave the board locked.
    const { waitingID } = this;
    this.waitingID = 0;
    if (!waitingID || card.disposed) return;
    GameService.party.req_12835(String(waitingID));
  }

  private turned(): void {
    // redraw counts on a board being there, so a reply without one is passed over.
    if (GqbbData.I.get12832()) this.redraw();
  }

  /** After a refusal the card lies on its face again, and the choice can be sent again. */
  private refused(): void {
    this.drawBoard();
    this.takeChoice();
  }

  private start(): void {
    const { I: data } = GqbbData;
    const opening = data.earseC_opening();
    // Below 0 means that the board or the row of its layer isn't there.
    if (opening < 0) say('不能重新选择 , 数据为完成初始化');
    else if (opening > 0 && !data.earseC_openSelNum()) say('不能开始 , 因为正在开启流程中');
    else if (this._viewComp.m_btn_start.grayed) return;
    else if (!data.eraser_selReady()) {
      say('翻牌前选择奖励');
      GqbbCom.I.show_eraserSel();
    } else if (opening > 0) this.askOrSend();
    else this.sendChoice();
  }

  private choose(): void {
    const { I: data } = GqbbData;
    const opening = data.earseC_opening();
    // While a choice is on its way to the server, it can't be changed.
    if (!data.get12832() || awaits(Cmd.req_12834)) say('数据还没准备好哦');
    else if (opening < 0) say('不能重新选择 , 数据为完成初始化');
    else if (opening > 0 && !data.earseC_openSelNum()) say('无法重新选择，需要找到自选奖励并进入消除传送门');
    else {
      this.isPending = true;
      GqbbCom.I.show_eraserSel();
    }
  }

  /**
   * Doesn't test whether every slot is filled, as start does: tapCard has done so before calling
   * it.
   */
  private reset(): void {
    const { I: data } = GqbbData;
    const opening = data.earseC_opening();
    if (opening < 0) say('不能重置 , 数据为完成初始化');
    else if (opening > 0 && !data.earseC_openSelNum()) say('无法重置，需要找到自选奖励并进入消除传送门');
    else this.askOrSend();
  }

  /**
   * When the question is confirmed, GQBB_ERASER_RESET leads to sendChoice as well, so both
   * branches end in the same request.
   */
  private askOrSend(): void {
    if (GqbbData.I._eraserSel) this.sendChoice();
    else GqbbCom.I.show_eraserTips();
  }

  private sendChoice(): void {
    // Grayed before the request goes out, so a second press sends nothing while the answer is
    // pending.
    this._viewComp.m_btn_start.grayed = true;
    this.isPending = true;
    GameService.party.req_12834(GqbbData.I.eraser_curSel());
  }
}

/** The same page of the activity window, without a way to the packs of the festival. */
export class BgActivity_Gqbb0_eraser extends Gqbb0_eraser {
  constructor() {
    super(view('huodong_new', 'lanmu8_1'), BACK_TO_ACTIVITIES);
  }
}
