import { RewardCells } from '@/activities/shared/RewardCells';
import { type Cell, toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { BoxChargeRow } from '@/config/tables/huodongRows';
import type { Command } from '@/core/net/messages';
import { openTarget } from '@/core/openModule';
import type { BaseService } from '@/core/services/BaseService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { UIButton, UIComponent, UIList, UILoader, UIObject, UIProgress, UIText, ViewClass } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import { reachBottom } from '@/ui/widgets/reachBottom';
import { playUISound } from '@/ui/widgets/uiSound';
import { ScreenPart } from '@/ui/windows/ScreenPart';

/** Where a reward stands: 0 not reached, 1 to claim, 2 claimed. */
interface Step {
  id: number;
  status: number;
}

export interface ChargeRecord {
  list?: Record<string, Step>;
}

/** What differs between the ladders. */
export interface ChargeProfile<R extends ChargeRecord> {
  command: Command;
  service(): BaseService;
  /** Asks for the state; the answer comes under `command`. */
  ask(): void;
  claim(id: number): void;
  /** The last state; a ladder that shares its command with another ignores those that aren't its own. */
  record(): R | null | undefined;
  isOwn?(record: R): boolean;
  rowOf(id: Cell): BoxChargeRow | undefined;
  /** The daily gift, which stands apart from the steps. */
  freeRow(): BoxChargeRow | undefined;
  /** What was charged so far, in the unit of the rows' `number`. */
  progress(record: R): number;
  /** The text of the progress; both counts without colour unless given. */
  label?(value: number, target: number): string;
  /** The window's own module key, and how it turns to one of its pages. */
  ownKey: string;
  turnTo(page: number): void;
  /** After the steps were drawn. */
  drawn?(): void;
  /** The ground of a step. */
  ground: string;
}

/** See `chargeStep` and `dailyGift` in `content/ui/kit/activities/recharge`. */
export type StepView = UIComponent & {
  m_ground: UILoader;
  m_name: UIText;
  m_progress: UIProgress & { m_title: UIText };
  m_count: UIText;
  m_rewards: UIList;
  m_btn_go: UIButton;
  m_btn_claim: UIButton;
  m_done: UIObject;
};
export type GiftView = UIComponent & { m_item: UIComponent; m_tick: UIObject };
export interface LadderView {
  m_steps: UIList;
  m_gift: GiftView;
}

const LOCKED = 0;
const DUE = 1;
const CLAIMED = 2;
/** Those that can be claimed come first, and the claimed ones last. */
const ORDER = [1, 0, 2];
const place = ({ status }: Step): number => ORDER[Number(status)] ?? ORDER.length;

/** Rewards for recharging, step by step, and a gift for every day. */
export class ChargeLadder<R extends ChargeRecord> extends ScreenPart {
  private shown: R | null = null;
  private readonly steps: BoundList<Step, StepView>;

  constructor(
    private readonly view: LadderView,
    step: ViewClass<StepView>,
    private readonly profile: ChargeProfile<R>,
  ) {
    super();
    this.steps = new BoundList(view.m_steps, step, this, {
      draw: this.drawStep,
      taps: { m_btn_go: this.go, m_btn_claim: this.claimStep, m_done: () => projUtils.showTip(gettext('已领取')) },
    });
    reachBottom(view.m_steps);
    view.m_gift.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, profile } = this;
    eL.addServicCommand(profile.command, this.redraw as () => void, profile.service());
    eL.addClick(this.view.m_gift, this.tapGift);
    profile.ask();
  }

  private redraw(): void {
    const { profile } = this;
    const record = profile.record();
    if (!record || profile.isOwn?.(record) === false) return;
    // Another ladder may fill the same record.
    this.shown = { ...record };
    // The entry with the lowest id is the daily gift.
    const [, ...steps] = Object.values(record.list ?? {});
    this.steps.show(steps.sort((a, b) => place(a) - place(b)));
    profile.drawn?.();
    this.drawGift();
  }

  private drawStep({ id, status }: Step, view: StepView): void {
    const { profile } = this;
    const row = profile.rowOf(id);
    view.m_ground.url = profile.ground;
    for (const child of view.children) if (child !== view.m_ground) child.visible = !!row;
    if (!row) return;
    const target = Number(row.number);
    const value = Math.min(profile.progress(this.shown!), target);
    view.m_name.text = row.name;
    view.m_progress.max = target;
    view.m_progress.value = value;
    view.m_progress.m_title.text = '';
    view.m_count.text = profile.label?.(value, target) ?? `${value}/${target}`;
    view.m_btn_go.visible = Number(status) === LOCKED;
    view.m_btn_claim.visible = Number(status) === DUE;
    view.m_btn_claim.leadsOn = true;
    view.m_done.visible = Number(status) === CLAIMED;
    ItemCells.addredPoint(view.m_btn_claim, Number(status) === DUE);
    RewardCells.of(view.m_rewards).setArray(giftItems(row.gifts));
  }

  private go({ id }: Step): void {
    const { ownKey, turnTo, rowOf } = this.profile;
    const [key = '', number] = toParts(rowOf(id)?.chicktarget);
    if (key === ownKey) turnTo(toInt(number));
    else if (key) openTarget(key, toInt(number));
  }

  private claimStep({ id }: Step): void {
    this.profile.claim(id);
  }

  private giftOf(row: BoxChargeRow | undefined): [item: number, count: number] {
    const [item = 0, count = 0] = giftItems(row?.gifts)[0]?.split(';').map(Number) ?? [];
    return [item, count];
  }

  private statusOfGift(row: BoxChargeRow): number {
    const entries = Object.values(this.shown?.list ?? {});
    return Number(entries.find(({ id }) => Number(id) === Number(row.id))?.status) || LOCKED;
  }

  private drawGift(): void {
    const { m_gift: gift } = this.view;
    const row = this.profile.freeRow();
    gift.visible = !!row;
    if (!row) return;
    const [item, text] = this.giftOf(row);
    if (LocalConfig.getItemLInfo(item)) fillCell(gift.m_item, item, { text });
    const status = this.statusOfGift(row);
    gift.subject = status;
    ItemCells.addredPoint(gift, status === DUE);
    gift.m_tick.visible = status === CLAIMED;
  }

  /** The server decides whether it is due. */
  private tapGift(): void {
    const row = this.profile.freeRow();
    const [entry, num] = this.giftOf(row);
    if (!row || !entry) return;
    if (this.statusOfGift(row) !== CLAIMED) this.profile.claim(row.id);
    else if (LocalConfig.getItemLInfo(entry)) {
      playUISound('CLICK_GOODS_EFFECT');
      explain({ entry, num });
    }
  }
}
