/*
 * Draws the list of furnaces and the row of fruit slots, and sends the requests to refresh and to
 * collect. An answer to 13300 is stored in the shared RongLuData and then everything is redrawn
 * from there; an answer to 13302 opens the reward dialog. The lock texts also depend on the abyss
 * floor kept by the copy service, so an answer to 12380 redraws the furnaces alone. The countdowns
 * belong to one drawing of the slots and are destroyed before the next one and when the page
 * stops.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { LeaveTimeTextNum } from '@/core/time/LeaveTimeTextNum';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets';
import { LazyPage } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { toast } from '../smithy/feedback';
import { type Fruit, RongLuData } from './RongLuData';
import { RongLuGetReward_Tip } from './RongLuGetReward_Tip';
import { RongLuSelectEquip_Tip } from './RongLuSelectEquip_Tip';
import { type FurnaceRow, lockText } from './smelting';

const PAGE = view('zhuangbei', '8ronglian');
const CARD = view('zhuangbei', 'furnaceCard');
const SLOT = view('zhuangbei', 'fruitSlot');
const HELP_ID = 358;
const SECOND = 1000;

type Page = ShownBy<typeof PAGE>;
type Card = ShownBy<typeof CARD>;
type Slot = ShownBy<typeof SLOT>;

/**
 * An empty string means open, so callers use the result both as a flag and as the text to show.
 * Data that hasn't arrived counts as 0: with the condition "1;30" and no abyss info, 0 < 30 keeps
 * the furnace locked, and at floor 30 the text becomes empty.
 */
const lockOf = (furnace: FurnaceRow): string =>
  lockText(
    furnace,
    Number(GameService.copy.abgrundInfo?.highest ?? 0),
    Number(RongLuData.I.data13300?.furnace_made_num ?? 0),
  );

/**
 * Fruit times are in seconds and the server time is in milliseconds. The comparison is strict: a
 * fruit with time 1000 isn't ripe at 1000000 ms, but it is at 1000001 ms.
 */
const ripeFruits = (): Fruit[] =>
  RongLuData.I.furitListArr.filter(({ time }) => time < GameService.getServerTime() / SECOND);

/** The furnace tab: the furnaces, and the fruits that ripen below them. */
export class RongLuMain_Sub extends LazyPage<Page> {
  private furnaces!: BoundList<FurnaceRow, Card>;
  /**
   * An undefined item is a slot without a fruit.
   */
  private slots!: BoundList<Fruit | undefined, Slot>;
  private countdowns: LeaveTimeTextNum[] = [];
  /**
   * Both dialogs are built on first use and kept for the next opening, until the page is
   * destroyed.
   */
  private smelting: RongLuSelectEquip_Tip | null = null;
  private rewards: RongLuGetReward_Tip | null = null;

  constructor() {
    super(PAGE);
  }

  protected initComp(page: Page): void {
    page.m_bg9.url = this.skin('zhuangbei', 'bg9.png');
    page.m_btn_collect.m_lm.url = this.skin('zhuangbei', 'lm.png');
    page.m_txt_help.text = LocalConfig.mExplain[HELP_ID]?.Explain ?? '';
    this.furnaces = new BoundList(page.m_list_furnace, CARD, this, {
      draw: this.drawFurnace,
      tap: (_furnace, _card, index) => this.OpenSelectEquip_tip(index),
    });
    this.slots = new BoundList(page.m_list_fruit, SLOT, this, { draw: this.drawSlot, tap: this.collect });
  }

  /**
   * The handlers are in place before the two requests go out. The redraw before them shows what
   * RongLuData already holds while the answers are on their way.
   */
  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { bag, copy } = GameService;
    eL.addClick(this.view.m_btn_collect, this.collect);
    eL.addServicCommand(Cmd.req13300, this.onInfo, bag);
    eL.addServicCommand(Cmd.req13302, this.onCollected, bag);
    eL.addServicCommand(Cmd.req12380, this.drawFurnaces, copy);
    eL.atStop(this.endCountdowns);
    this.redraw();
    bag.req13300();
    copy.req12380(1, 1, 1);
  }

  /**
   * An index without a furnace and a locked furnace are both ignored, so a tap on a locked card
   * does nothing. The dialog starts with the filter that RongLuData remembers.
   */
  OpenSelectEquip_tip(index: number): void {
    const furnace = this.furnaces.items[index];
    if (!furnace || lockOf(furnace)) return;
    this.smelting ??= new RongLuSelectEquip_Tip();
    this.smelting.open();
    this.smelting.setData(furnace, RongLuData.I.nowSearchType);
  }

  OpenGetRewardTip(data: AnswerOf<13302>): void {
    this.rewards ??= new RongLuGetReward_Tip();
    this.rewards.open();
    this.rewards.setData(data);
  }

  override destroy(): void {
    this.smelting?.destroy();
    this.rewards?.destroy();
    super.destroy();
  }

  /**
   * Storing comes first, because redraw takes its values from RongLuData and not from the answer.
   */
  private onInfo(info: AnswerOf<13300>): void {
    RongLuData.I.set_13300_data(info);
    this.redraw();
  }

  private redraw(): void {
    const { furitListArr: fruits, rongLuFuritMax: slots } = RongLuData.I;
    // This has to precede slots.show: drawSlot adds the new countdowns to the same array, and
    // ending them afterwards would destroy those too.
    this.endCountdowns();
    // The list has one item per slot, not per fruit: 2 fruits and 5 slots give the two fruits
    // followed by three undefined.
    this.slots.show(Array.from({ length: slots }, (_, i) => fruits[i]));
    this.view.m_btn_collect.m_txt_count.text = gettext('[color=#53ff4b]{0}[/color]/{1}', [fruits.length, slots]);
    this.drawFurnaces();
  }

  private drawFurnaces(): void {
    this.furnaces.show(RongLuData.I.getRongLuArrData());
  }

  private drawFurnace(furnace: FurnaceRow, card: Card, index: number): void {
    const lock = lockOf(furnace);
    card.m_title.text = furnace.name;
    card.m_lm.url = this.skin('zhuangbei', 'lm.png');
    card.m_icon.url = lock ? '' : this.skin('zhuangbei', index === 0 ? 'ic_3.png' : 'ic_1.png');
    // For an open furnace the lock text is '', and && passes that on as an empty url.
    card.m_lmh.url = lock && this.skin('zhuangbei', 'lmh.png');
    card.m_lockPlate.visible = lock !== '';
    card.m_txt_lock.text = lock;
  }

  private drawSlot(fruit: Fruit | undefined, slot: Slot, index: number): void {
    slot.m_pz.url = this.skin('common', 'pz_2.png');
    slot.m_icon.url = fruit ? UrlManager.getItemIconUrl_110('gs1') : '';
    // Cells are drawn again for other contents, so both parts are hidden first. For a fruit they
    // come back when the countdown writes a text that isn't empty.
    slot.m_ripening.visible = slot.m_txt_time.visible = false;
    if (!fruit) return;
    // The mark goes when the countdown empties its text.
    const label = {
      get text() {
        return slot.m_txt_time.text;
      },
      set text(time: string) {
        slot.m_txt_time.text = time;
        slot.m_ripening.visible = slot.m_txt_time.visible = time !== '';
      },
    };
    // The slot index keeps the countdown names apart, and the factor turns the fruit's seconds
    // into milliseconds.
    const countdown = new LeaveTimeTextNum(label, `ronglu${index}`, fruit.time * SECOND);
    this.countdowns.push(countdown);
    countdown.start();
  }

  private endCountdowns(): void {
    for (const countdown of this.countdowns) countdown.destroy();
    this.countdowns = [];
  }

  /**
   * Serves the button and a tap on a slot alike, so tapping one slot collects all the ripe fruits.
   * Without a 13300 answer it does nothing; with nothing ripe it tells whether fruits are still
   * growing or there are none.
   */
  private collect(): void {
    const { data13300: info, furitListArr: fruits } = RongLuData.I;
    if (!info) return;
    const keys = ripeFruits()
      .map(({ key }) => key)
      .sort((a, b) => a - b);
    // The request takes an object keyed by position: the sorted keys [3, 7] become {0: 3, 1: 7}.
    if (keys.length > 0) GameService.bag.req13302(Object.fromEntries(keys.entries()));
    else toast(fruits.length > 0 ? gettext('果实未到解锁时间') : gettext('当前没有可领取护石'));
  }

  /**
   * An answer with a missing or empty list opens no dialog.
   */
  private onCollected(answer: AnswerOf<13302>): void {
    if (answer.list?.length) this.OpenGetRewardTip(answer);
  }
}
