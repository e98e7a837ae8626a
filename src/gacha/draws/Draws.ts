import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { ask } from '@/ui/dialogs/ask';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { CHOUKA } from '../CHOUKA';
import { askForPools, nextChange, petAssignment, toast } from '../lookups';
import { CardPoolType, DRAW, POOLS, type Pool, TEN } from '../pools';
import type { MainView } from '../window/views';
import { missingTickets, type Order } from './drawRules';

const THROTTLE_MS = 2000;
const TIME_OUT_MS = 6000;

/** The draw buttons: throttle, questions, the purchase of missing tickets, and the requests. */
export class Draws extends ScreenPart {
  /** A draw or a purchase awaits its answer. */
  private isReqChouka = false;
  /** When the last tap was accepted. */
  private throttle_time = Number.NEGATIVE_INFINITY;
  /** What the running purchase is for: the player may change the tab before it is answered. */
  private boughtFor: Order | null = null;
  /** When the pools were last told. */
  private toldAt = 0;
  private isListening = false;

  constructor(
    private readonly view: MainView,
    private readonly pool: () => Pool,
  ) {
    super();
  }

  /** When the first of the pools on show gives way to another. */
  get until(): number {
    return nextChange(this.toldAt);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n8, m_n44, m_n36, m_n39, m_n45 } = this.view;
    const { activity } = GameService;
    for (const single of [m_n8, m_n44]) this.eL.addClick(single, () => this.qiyuanFun(1));
    for (const ten of [m_n36, m_n39, m_n45]) this.eL.addClick(ten, () => this.qiyuanFun(TEN));
    for (const answer of [2623, 2626, 2627] as const) this.eL.addServicCommand(answer, this.answered, activity);
    this.eL.addServicCommand(Cmd.req2625, this.get2625, activity);
    this.eL.addServicCommand(Cmd.req2623, () => (this.toldAt = GameService.getServerTime()), activity);
    this.isListening = true;
    this.eL.atStop(() => {
      this.isListening = false;
    });
  }

  private qiyuanFun(count: number): void {
    if (!this.acceptTap()) return;
    const order = { pool: this.pool(), count, until: this.until };
    const isPetPool = order.pool === CardPoolType.PetCZ;
    if (isPetPool && !projUtils.JudgeTas()) {
      toast(gettext('通关无言圣所后解锁召唤兽祈祷！'));
    } else if (isPetPool && !petAssignment().petId) {
      const question = gettext(
        '当前[color=#f9082a]未指定首领召唤兽[/color]，是否继续进行祈祷? \n [color=#f9082a]（详细规则见命运神池说明！）[/color]',
      );
      this.ask(DefConst.CHOUKA_PET_ASSIGN_ALERT, question, () => this.drawOrBuy(order));
    } else {
      this.drawOrBuy(order);
    }
  }

  private acceptTap(): boolean {
    const elapsed = clock.now - this.throttle_time;
    if (elapsed < THROTTLE_MS) {
      toast(gettext('抽卡点击太频繁 , 请稍后'));
    } else if (!this.isReqChouka) {
      this.throttle_time = clock.now;
      return true;
    } else if (elapsed < TIME_OUT_MS) {
      toast(gettext('点击太频繁 , 抽卡流程进行中'));
    } else {
      this.isReqChouka = false;
      toast(gettext('网络卡顿 , 抽卡超时 , 建议尝试重新打开页面'));
    }
    return false;
  }

  private drawOrBuy(order: Order): void {
    const { bag } = GameService;
    // Waits for the bag: without it, tickets that the player holds would seem to be missing.
    if (!bag.getContainer(BasicRule.equip_bag_cangku)) {
      bag.reqBag(BasicRule.equip_bag_cangku);
      toast(gettext('请稍候……'));
      return;
    }
    const missing = missingTickets(order, GameService.bag.getItemcountByBaseid(POOLS[order.pool].ticket.item));
    if (missing > 0) this.showBuyTips(order, missing);
    else this.send(order);
  }

  private showBuyTips(order: Order, count: number): void {
    const { item, price } = POOLS[order.pool].ticket;
    const values = [count, LocalConfig.getItemLInfo(item)?.name ?? '', count * price];
    const question =
      order.pool === CardPoolType.RoleXD_SP
        ? gettext('缺少{0}个{1},是否消耗{2}源初石购买\n(在当前界面，可以使用命定之币兑换神契之币)', values)
        : gettext('缺少{0}个{1},是否消耗{2}源初石购买', values);
    this.ask(DefConst.CHOUKACHI_EXCHANGEDIAMOND_ALERT, question, () => this.confirmBuy(order, count));
  }

  private confirmBuy(order: Order, count: number): void {
    const { ticket, serverType } = POOLS[order.pool];
    if (this.isOver(order)) return;
    if (GameService.myDetail.myDetail.ingot < count * ticket.price) {
      toast(gettext('无法购买 , 源初石不足'));
    } else if (this.isReqChouka) {
      toast(gettext('无法购买 , 正在抽卡中'));
    } else {
      this.isReqChouka = true;
      this.boughtFor = order;
      GameService.activity.req2625(count, serverType);
    }
  }

  private get2625(): void {
    const order = this.boughtFor;
    this.boughtFor = null;
    // The player may have left the window and come back: the tickets remain his.
    if (order) this.send(order);
  }

  private send(order: Order): void {
    if (this.isOver(order)) return;
    const { pool, count } = order;
    CHOUKA.captureOwned();
    this.isReqChouka = true;
    if (pool === CardPoolType.PetCZ) GameService.activity.req2626(DRAW, count);
    else GameService.activity.req2623(DRAW, pool === CardPoolType.RoleXS ? TEN : count, POOLS[pool].serverType);
  }

  /** Nothing is drawn from the next pool before the player has seen it. */
  private isOver({ until }: Order): boolean {
    if (GameService.getServerTime() < until) return false;
    askForPools();
    toast(gettext('请稍候……'));
    return true;
  }

  private answered(): void {
    this.isReqChouka = false;
  }

  /** Asks before a draw. Once the window has closed, confirming does nothing: nobody would show the result. */
  private ask(kind: number, question: string, confirmed: () => void): void {
    const goOn = () => this.isListening && confirmed();
    ask({ kind, text: question, onYes: goOn });
  }
}
