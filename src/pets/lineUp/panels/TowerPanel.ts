/*
 * Sets up the line-up window for the trial tower and runs the buying and use of revive potions.
 * Answers to 12430 drive it: a status unlocks the enter button, redraws title and items, and
 * settles a potion use that is under way, while the end of the season closes the window. A use
 * goes from askUse through startUse to finishUse and endUse, with lastItemNum and fuhuoObj as its
 * shared state. Meanwhile the enter button stays locked and the bars keep their old values until
 * the revival effects have played.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits, whenDone } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { holder, SLOTS } from '@/ui/roster/slots';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import { statusOf } from '../status';
import { heroCards, PACKAGE } from '../views';
import { ModePanel } from './ModePanel';

const CELL = view(PACKAGE, 'carried');
/** The `id` of 12430. */
const Topic = { overview: 0, status: -2, seasonOver: -3 } as const;
/**
 * The first argument of req12436, which serves both buying and using.
 */
const Potion = { buy: 1, use: 2 } as const;
/**
 * The potion's position among the carried items; the button in drawItem and the count in finishUse
 * both rely on it.
 */
const POTION_INDEX = 2;
/**
 * A use starts only with a count above 0, so -1 can't be mistaken for one.
 */
const NO_USE = -1;
const BUBBLE = { after: 10_000, stays: 3000 } as const;
/**
 * Bars are redrawn after `time`, and the use ends `rest` later: 1500, then 2500 in all.
 */
const REVIVAL = { id: 7168, x: -400, y: -280, time: 1500, scale: 4, rest: 1000 } as const;

interface Carried {
  itemId: number;
  itemNum: number;
}

/** The trial tower: the characters' wounds, the carried items and the revive potion. */
export class TowerPanel extends ModePanel {
  private readonly items = new BoundList<Carried, ShownBy<typeof CELL>>(this.panel.m_n44, CELL, this, {
    draw: this.drawItem,
    taps: {
      m_n0: ({ itemId, itemNum }) => explain({ entry: itemId, num: itemNum }),
      // The same button uses a potion while there are some and buys one when the count is 0.
      m_n1: (potion) => (potion.itemNum > 0 ? this.askUse(potion) : this.askBuy(potion)),
    },
  });
  /** The number of potions when a use was requested. */
  private lastItemNum = NO_USE;
  /** The slots that the pending use will revive; null once its effects play. */
  private fuhuoObj: number[] | null = null;

  setUp(): string {
    this.describe(gettext('月神的梦境层层相叠，每一层都沉睡着一段往事。在梦中受的伤，不会随着醒来而痊愈。'));
    this.panel.m_n44.visible = true;
    this.host.entry.lock('status', true);
    return this.host.pictures.loadUIPng('shilianta', 'bg_1');
  }

  override initEvent(): void {
    super.initEvent();
    const { trialTower } = GameService;
    this.eL.addServicCommand(Cmd[12430], this.get12430, trialTower);
    this.eL.after(BUBBLE.after, this.showBubble);
    // Only the status answer leads to a redraw, and refresh then reads the level from the
    // overview, so the overview is requested first.
    trialTower.req12430(Topic.overview);
    trialTower.req12430(Topic.status);
  }

  protected override refresh(): void {
    const { trialTower } = GameService;
    // The title names the floor after the one reached: level 4 gives floor 5, and no overview
    // gives floor 1. Without a row for that floor the plain text is shown.
    const floor = LocalConfig.mSLD.getSltData(Number(trialTower.getOverviewData()?.level ?? 0) + 1);
    this.panel.m_n3.text = floor ? gettext('进入{0}', floor.name) : gettext('进入');
    const carried = Array.from({ length: trialTower.getCarryLength() }, (_, i) => trialTower.getCarryData(i)!);
    this.items.show(carried);
    // During a use the bars wait for the revival.
    if (this.lastItemNum === NO_USE) this.drawStatus();
  }

  private drawStatus(): void {
    this.drawBars('trialTower');
  }

  private get12430({ id }: { id: number | string }): void {
    if (Number(id) === Topic.seasonOver) {
      this.host.close();
      projUtils.showTip(gettext('本赛季已结束！'));
    } else if (Number(id) === Topic.status) {
      this.isInit = true;
      this.host.entry.lock('status', false);
      this.refresh();
      // Comes after refresh, which leaves the bars alone while lastItemNum is set; finishUse then
      // decides when they are drawn.
      if (this.fuhuoObj) this.finishUse(this.fuhuoObj);
    }
  }

  private drawItem({ itemId, itemNum }: Carried, cell: ShownBy<typeof CELL>, index: number): void {
    const { m_n0: item, m_n1: button } = cell;
    const row = LocalConfig.getItemLInfo(itemId);
    item.m_y1.url = this.host.pictures.getUIPng(`y${index + 1}`);
    item.m_n4.text = row?.name ?? '';
    item.m_n3.text = String(itemNum);
    button.visible = index === POTION_INDEX;
    // The other items stop here, so the bubble's text is the potion's description.
    if (!button.visible) return;
    button.text = itemNum > 0 ? gettext('使用') : gettext('购买');
    this.panel.m_n45.m_n1.text = row?.desc ?? '';
  }

  private showBubble(): void {
    const { m_n45: bubble, m_t1: appear } = this.panel;
    bubble.visible = true;
    bubble.m_n0.url = this.host.pictures.getUIPng('tips_1');
    appear.play();
    this.eL.after(BUBBLE.stays, () => appear.play({ reverse: true }));
  }

  private askBuy({ itemId }: Carried): void {
    // Does nothing while an answer to 12436 is due, whether that was for buying or for using.
    if (awaits(Cmd[12436])) return;
    use('TrialTowerCommon').I.showIconTrialTowerTip(
      gettext('是否消耗'),
      gettext('源初石[color=#D44848]*{0}[/color]购买复活药水', LocalConfig.mSLD.getZoData()?.jiage ?? 0),
      this.host.pictures.loadUI('shopUI', '2.png'),
      gettext('确定'),
      gettext('取消'),
      () => GameService.trialTower.req12436(Potion.buy, itemId, 1),
    );
  }

  private askUse(potion: Carried): void {
    // One use at a time: the count of the first is needed until endUse.
    if (this.lastItemNum !== NO_USE) return;
    // Looks at every status the tower service holds, not just at the characters in the line-up.
    if (!Object.values(GameService.trialTower.getBarArray()).some((status) => status.isDead())) {
      projUtils.showTip(gettext('当前没有已阵亡角色，无法使用复活药'));
      return;
    }
    const text = gettext('是否使用复活药?\n[color=#27e257]（使用复活药后额外获得一层月之赐福）[/color]');
    use('TrialTowerCommon').I.showTrialTowerTip(text, gettext('确定'), gettext('取消'), () => this.startUse(potion));
  }

  private startUse({ itemId, itemNum }: Carried): void {
    // The dialog may be confirmed after the window has gone.
    if (this.panel.disposed) return;
    // Taken before the request, since the new status will no longer tell who was hurt. Wounded
    // characters count as well as fallen ones, while a slot without a status is left out: with
    // slot 1 full, slot 2 wounded and slot 3 empty this gives [2].
    this.fuhuoObj = SLOTS.filter((slot) => statusOf('trialTower', holder(this.host.team.js, slot))?.isFull() === false);
    this.lastItemNum = itemNum;
    this.host.entry.lock('potion', true);
    GameService.trialTower.req12436(Potion.use, itemId, 1);
    // Without a status it was refused.
    whenDone(() => this.fuhuoObj && !this.panel.disposed && this.endUse());
  }

  private finishUse(slots: readonly number[]): void {
    // Cleared first, so that neither a further status nor the callback in startUse settles the
    // same use again.
    this.fuhuoObj = null;
    const left = GameService.trialTower.getCarryData(POTION_INDEX)?.itemNum ?? 0;
    // A potion was spent only if the count fell: from 3 to 2 the effects play, from 3 to 3 the use
    // just ends. It also ends at once when no slot was noted.
    if (left >= this.lastItemNum || slots.length === 0) {
      this.endUse();
      return;
    }
    const { id, x, y, time, scale, rest } = REVIVAL;
    const cards = heroCards(this.panel);
    // Slots count from 1, cards from 0.
    for (const slot of slots) use('EffectManager').playOneEffectScale(cards[slot - 1]!, id, x, y, time, scale, scale);
    this.eL.after(time, this.drawStatus);
    this.eL.after(time + rest, this.endUse);
  }

  /**
   * Both marks are reset and the button is released before the bars catch up with the status that
   * refresh held back.
   */
  private endUse(): void {
    this.lastItemNum = NO_USE;
    this.fuhuoObj = null;
    this.host.entry.lock('potion', false);
    this.drawStatus();
  }
}
