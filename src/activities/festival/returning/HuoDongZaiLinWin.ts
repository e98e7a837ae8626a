/*
 * Shows a window of two tabs: tasks by chapter, where some rewards need a bought pass, and a page
 * about the exchange. The task page keeps only the chosen chapter; passes, progress and claims are
 * read from `HuoDongZaiLinData` at each use. Message 13050 brings that state and leads to
 * `redraw`, while a claim goes out as 13051. After drawing, `redraw` sends `UPDATE_GOLD_CHANGE`,
 * which the window hears to refresh its currencies.
 */
import { RewardCells } from '@/activities/shared/RewardCells';
import { toInt } from '@/config/archive/cells';
import { GEvent } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import type { Currencies } from '@/ui/widgets/currencies';
import type { ShownBy } from '@/ui/windows/createView';
import { festivalCurrencies, inBag } from '../../shared/festivalCurrencies';
import { BoxPanel } from '../BoxPanel';
import { type BoxTab, type BoxTarget, BoxWindow } from '../BoxWindow';
import { type EncoreTaskRow, HuoDongZaiLinData } from '../HuoDongZaiLinData';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** The tab to begin with. */
    huodongzailin: BoxTarget;
  }
}

const PASS = view('huodongzailin', 'n_lanmu11');
const KIND = view('huodongzailin', 'encoreKind');
const TASK = view('huodongzailin', 'encoreTask');

const KINDS = [1, 2, 3] as const;
/**
 * Added to a chapter's number to give the id of its pass: chapter 2 has 10002. The same sum is the
 * key under `pay` in the answer.
 */
const PASSES = 10000;
/** Rewards of these tasks need no pass. */
const FREE = 101;
const ASK = 0;

/** The tasks of the event that returns, and the passes that open the rewards of some. */
export class XinghongZaiLin_Sub extends BoxPanel<ShownBy<typeof PASS>> {
  /**
   * Starts with the same chapter that `initComp` selects among the tabs; the two have to agree.
   */
  private kind: number = KINDS[0];
  private kinds!: BoundList<number, ShownBy<typeof KIND>>;
  private tasks!: BoundList<EncoreTaskRow, ShownBy<typeof TASK>>;

  constructor(art: cacheCDN) {
    super(PASS, art);
  }

  protected override initComp(page: ShownBy<typeof PASS>): void {
    page.m_bg.url = this.art.markUrl('bg_fc.png');
    page.m_board.url = this.art.markUrl('fc_dk.png');
    page.m_rewards.url = this.art.markUrl('fa_jl.png');
    page.m_doll.url = this.art.markUrl('fc_wa.png');
    this.tasks = new BoundList(page.m_tasks, TASK, this, { draw: this.drawTask, taps: { m_btn_get: this.claim } });
    this.kinds = new BoundList<number, ShownBy<typeof KIND>>(page.m_kinds, KIND, this, {
      draw: (kind, tab) => {
        tab.m_title.text = gettext('第{0}章', [kind]);
      },
      tap: (kind) => {
        this.kind = kind;
        // Another chapter is drawn from the state at hand, without a new request.
        this.redraw();
      },
    });
    // The tabs are filled once, as the chapters are fixed. `markKinds` later finds each by its
    // place, so they must be there before the first `redraw`.
    this.kinds.show(KINDS);
    page.m_kinds.selectedIndex = 0;
  }

  override initEvent(): void {
    super.initEvent();
    const { BGA } = GameService;
    this.eL.addClick(this.view.m_btn_buy, this.buy);
    this.follow(BGA, 13050, this.redraw, () => BGA.req13050(ASK));
  }

  /**
   * The row of the chosen chapter's pass. It may be missing, which `redraw` and `buy` check for.
   */
  private get pass() {
    return HuoDongZaiLinData.I.get_ht_ztfc_01_ById(PASSES + this.kind);
  }

  private get state(): AnswerOf<13050> | null {
    return HuoDongZaiLinData.I.get13050();
  }

  private get isBought(): boolean {
    return this.hasPass(this.kind);
  }

  /**
   * Only an entry of 1 counts as bought. The optional steps let this run before an answer has
   * come.
   */
  private hasPass(kind: number): boolean {
    return toInt(this.state?.pay?.[PASSES + kind]) === 1;
  }

  /**
   * A task without an entry in `renwu` counts as open with no progress. Progress is capped at the
   * target: with a target of 5, a `jindu` of 7 gives 5/5 and is reached, while 3 gives 3/5 and
   * isn't. Any `statu` other than 0 closes the task.
   */
  private progressOf({ id, peizhi }: EncoreTaskRow) {
    const { jindu = 0, statu = 0 } = this.state?.renwu?.[id] ?? {};
    const target = Number(peizhi);
    const progress = Math.min(toInt(jindu) || 0, target);
    return { target, progress, isOpen: toInt(statu) === 0, isReached: progress >= target };
  }

  /**
   * Takes the chapter as a parameter because `markKinds` also tests chapters that aren't shown,
   * whose passes are bought separately.
   */
  private isDue(task: EncoreTaskRow, kind: number): boolean {
    const { isOpen, isReached } = this.progressOf(task);
    return isOpen && isReached && this.isPaid(task, kind);
  }

  /** Marks the chapters that have something to claim. */
  private markKinds(): void {
    const { I: data } = HuoDongZaiLinData;
    for (const [place, kind] of KINDS.entries()) {
      const pass = data.get_ht_ztfc_01_ById(PASSES + kind);
      // A chapter without a pass row has nothing due. One due task is enough for the mark, and the
      // result is handed on when false too.
      const isDue = !!pass && data.get_ht_ztfc_02_By_rwid(pass.rwid).some((task) => this.isDue(task, kind));
      ItemCells.addredPoint(this.view.m_kinds.itemView<UIComponent>(place)!, isDue);
    }
  }

  private redraw(): void {
    const { m_btn_buy } = this.view;
    const { pass } = this;
    // Leaves the page as it is until both the answer and the pass row are there.
    if (!this.state || !pass) return;
    // This only greys the button; `buy` itself refuses a second purchase.
    m_btn_buy.grayed = this.isBought;
    m_btn_buy.text = this.isBought ? gettext('已购买') : PayUtil.getGoodsMoney(pass.payid);
    this.tasks.show(HuoDongZaiLinData.I.get_ht_ztfc_02_By_rwid(pass.rwid));
    this.markKinds();
    // Tasks bring the event's currencies.
    GEvent.event.notifyEvent(GEvent.UPDATE_GOLD_CHANGE);
  }

  private drawTask(task: EncoreTaskRow, row: ShownBy<typeof TASK>): void {
    const { target, progress, isOpen, isReached } = this.progressOf(task);
    row.m_ground.url = this.art.markUrl('fc_lm.png');
    row.m_title.text = task.title;
    row.m_text.text = `${task.text}\n[color=#9e1f11](${progress}/${target})[/color]`;
    row.m_done.visible = !isOpen;
    row.m_btn_get.visible = isOpen;
    row.m_btn_get.text = isReached ? gettext('领取') : gettext('未达到');
    row.m_btn_get.enabled = isReached;
    // A reached task whose pass is missing gets a grey button that stays enabled, so that a tap
    // still reaches `claim` and its tip about the pass. An unreached one is grey and disabled.
    row.m_btn_get.grayed = !isReached || !this.isPaid(task);
    ItemCells.addredPoint(row.m_btn_get, this.isDue(task, this.kind));
    RewardCells.of(row.m_gifts).setArray(giftItems(task.rewards));
  }

  /**
   * Tasks of type 101 pass at once; the others need the pass of the given chapter, by default the
   * one shown.
   */
  private isPaid({ type }: EncoreTaskRow, kind = this.kind): boolean {
    return toInt(type) === FREE || this.hasPass(kind);
  }

  /**
   * Checks only the pass: `drawTask` shows the button just for open tasks and enables it just for
   * reached ones.
   */
  private claim(task: EncoreTaskRow): void {
    if (this.isPaid(task)) GameService.BGA.req13051(Number(task.id));
    else SystemAlert.showTip(gettext('尚未购买通行证'));
  }

  private buy(): void {
    if (!this.isBought && this.pass) PayUtil.callPay(this.pass.payid);
  }
}

const EXCHANGE = view('huodongzailin', 'n_lanmu10');

/** Tells where the event's medals are exchanged. */
export class XingHongDuiHuang_Sub extends BoxPanel<ShownBy<typeof EXCHANGE>> {
  constructor(art: cacheCDN) {
    super(EXCHANGE, art);
  }

  protected override initComp(): void {}
}

/**
 * The entries after the spread win over shared ones with the same key. `satisfies` keeps the exact
 * keys, so `TABS` can name only currencies that are listed here.
 */
const CURRENCIES = {
  ...festivalCurrencies,
  17: inBag(210023),
  27: inBag(210037),
  28: inBag(210036),
  29: inBag(210035),
} satisfies Currencies;

/**
 * Titles stay untranslated here and go through `gettext` when the window is built.
 */
const TABS: readonly (BoxTab & { currencies: readonly (keyof typeof CURRENCIES)[] })[] = [
  { title: '猩红返场', panel: 'XinghongZaiLin_Sub', currencies: [27, 2] },
  { title: '活动兑换', panel: 'XingHongDuiHuang_Sub', currencies: [29, 28] },
];
/**
 * The place of the exchange tab in `TABS`, which picks the background in `turned`; it has to
 * change if the tabs are reordered.
 */
const SHOP = 1;

/** An event that comes back. */
export class HuoDongZaiLinWin extends BoxWindow {
  constructor() {
    super(view('huodongzailin', 'n_huodong_ui'), {
      pictures: [cacheCDN.getGroup('huodongzailin')],
      title: gettext('猩红返场'),
      currencies: CURRENCIES,
    });
    this._viewComp.m_plate.visible = this._viewComp.m_dates.visible = false;
    this.begin(TABS.map((tab) => ({ ...tab, title: gettext(tab.title) })));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, () => this.updateCurrency());
  }

  protected override turned(place: number): void {
    this._viewComp.m_bg1.url = this.look.pictures[0].markUrl(place === SHOP ? 'b1.png' : 'bg1.png');
  }
}
