import { RewardCells } from '@/activities/shared/RewardCells';
import type { Cell } from '@/config/archive/cells';
import type { BoxPackRow } from '@/config/tables/huodongRows';
import type { Command } from '@/core/net/messages';
import { PayUtil } from '@/core/pay/PayUtil';
import type { BaseService } from '@/core/services/BaseService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { UIButton, UIComponent, UIList, UILoader, UIText, ViewClass } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { ScreenPart } from '@/ui/windows/ScreenPart';

/** What is left of a pack. */
interface Left {
  id: number;
  num: number;
}

export interface PackRecord {
  list?: Record<string, Left>;
}

/** What differs between the lists. */
export interface PackProfile {
  command: Command;
  service(): BaseService;
  /** Asks for the state; the answer comes under `command`. */
  ask(): void;
  /** Takes a pack that costs stones, or nothing. */
  buy(id: number): void;
  record(): PackRecord | null | undefined;
  rowOf(id: Cell): BoxPackRow | undefined;
  /** The pack's own name unless given. */
  nameOf?(row: BoxPackRow): string;
  /** Whether a pack of which some are left has a red point. */
  isRed(row: BoxPackRow): boolean;
  /** The address of a picture: the ground of a card, a pack by its number, or its badge. */
  picture(file: string): string;
  /** After the packs were drawn. */
  drawn?(): void;
  /** The picture behind each card. */
  ground: string;
}

/** See `packCard` in `content/ui/kit/activities/recharge`. */
export type PackView = UIComponent & {
  m_ground: UILoader;
  m_badge: UILoader;
  m_picture: UILoader;
  m_name: UIText;
  m_limit: UIText;
  m_rewards: UIList;
  m_btn_buy: UIButton;
};

const STONES = 1;
const LIMITS: Readonly<Record<number, string>> = { 1: '每日限购：', 2: '活动限购：' };
const UNLIMITED = 3;

const isLeft = ({ num }: Left): boolean => Number(num) > 0;

/** Packs for money, for stones and for free. */
export class PackList extends ScreenPart {
  private readonly packs: BoundList<Left, PackView>;
  /** The packs from the first to the last; they stay in their places while the list is open. */
  private order: readonly number[] = [];

  constructor(
    list: UIList,
    card: ViewClass<PackView>,
    private readonly profile: PackProfile,
  ) {
    super();
    this.packs = new BoundList(list, card, this, { draw: this.drawPack, taps: { m_btn_buy: this.buy } });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, profile } = this;
    eL.addServicCommand(profile.command, this.redraw as () => void, profile.service());
    this.order = [];
    profile.ask();
  }

  /** Moves sold-out packs to the end only when the list is opened again, so that a second tap hits no other pack. */
  private redraw(): void {
    const { list } = this.profile.record() ?? {};
    if (!list) {
      console.warn(`= > [PackList] data${this.profile.command} is null!`);
      return;
    }
    const packs = Object.values(list);
    if (!this.order.length) {
      this.order = [...packs.filter(isLeft), ...packs.filter((pack) => !isLeft(pack))].map(({ id }) => Number(id));
    }
    const placeOf = ({ id }: Left) => this.order.indexOf(Number(id));
    this.packs.show(packs.sort((a, b) => placeOf(a) - placeOf(b)));
    this.profile.drawn?.();
  }

  private drawPack(pack: Left, card: PackView): void {
    const { profile } = this;
    const row = profile.rowOf(pack.id);
    for (const child of card.children) child.visible = !!row;
    if (!row) return;
    card.m_ground.url = profile.picture(profile.ground);
    card.m_picture.url = profile.picture(`t${Number.parseInt(String(row.icon), 10)}.png`);
    card.m_badge.url = profile.picture(`cj_9_${row.icon1}.png`);
    card.m_name.text = profile.nameOf?.(row) ?? row.name;
    const prefix = LIMITS[Number(row.type)];
    card.m_limit.visible = Number(row.type) !== UNLIMITED;
    card.m_limit.text = gettext('{2}{0}/{1}', [pack.num, row.time, prefix ? gettext(prefix) : '']);
    const button = card.m_btn_buy;
    button.title = titleOf(row, pack);
    button.enabled = isLeft(pack);
    ItemCells.addredPoint(button, isLeft(pack) && profile.isRed(row));
    RewardCells.of(card.m_rewards).setArray(giftItems(row.gifts));
  }

  private buy({ id }: Left, card: PackView): void {
    // A second tap at once buys no second pack.
    card.m_btn_buy.noteChange();
    const row = this.profile.rowOf(id);
    if (Number(row?.price_type) !== STONES) PayUtil.callPay(id);
    else this.profile.buy(id);
  }
}

function titleOf({ id, price, price_type }: BoxPackRow, pack: Left): string {
  if (!isLeft(pack)) return gettext('已购买');
  if (Number(price) === 0) return gettext('免费');
  return Number(price_type) === STONES ? gettext('{0}源初石', price) : PayUtil.getGoodsMoney(id);
}
