import type { S_GiftBagLaunch } from '@/config/tables/S_GiftBagLaunch';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { widenToSide } from '../wideScreen';
import { CountDownItem } from './CountDownItem';
import { PackPage } from './PackPage';
import { packLimit, priceLabel } from './packRules';

const PAGE = view('libaotoufang', 'lanmu2');
const GROUP = view('libaotoufang', 'list1');
const CARD = view('libaotoufang', 'tallCard');
/** The width of a card and the gap after it. */
const COLUMN = 230 + 15;
const GROUPS = [
  { bagtype: 1, address: 'ui://libaotoufang/list1', perColumn: 1 },
  { bagtype: 3, address: 'ui://libaotoufang/list2', perColumn: 2 },
] as const;

type Group = (typeof GROUPS)[number];
type GroupRow = ShownBy<typeof GROUP>;
type Card = ShownBy<typeof CARD>;

/** The tab of special packs: tall cards first, then small ones in two lines. */
export class SpecialGift_Sub extends PackPage<ShownBy<typeof PAGE>> {
  private groups!: BoundList<Group, GroupRow>;
  private readonly cardLists = new Map<GroupRow, BoundList<S_GiftBagLaunch, Card>>();
  private readonly countdowns = new Map<Card, CountDownItem>();

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    // The cards of the last visit hold records that may serve other packs by now.
    this.groups.show(GROUPS);
  }

  override destroy(): void {
    for (const countdown of this.countdowns.values()) countdown.stopCountDown();
    this.countdowns.clear();
    super.destroy();
  }

  protected initComp({ m_list: list }: ShownBy<typeof PAGE>): void {
    widenToSide(list);
    list.setProvider((index) => GROUPS[index]!.address);
    this.groups = new BoundList(list, GROUP, this, { draw: this.drawGroup });
  }

  protected get12410(): void {
    this.groups.show(GROUPS);
  }

  private drawGroup({ bagtype, perColumn }: Group, row: GroupRow): void {
    const packs = (GameService.xshd.getGiftBagInfo()[bagtype] ?? []).filter(({ id }) => id);
    row.width = row.m_list.width = Math.ceil(packs.length / perColumn) * COLUMN;
    const cards =
      this.cardLists.get(row) ??
      new BoundList<S_GiftBagLaunch, Card>(row.m_list, CARD, this, {
        draw: (pack, card, index) => this.drawCard(pack, card, index, perColumn === 1),
        taps: { m_btn_buy: this.showDetail },
      });
    this.cardLists.set(row, cards);
    cards.show(packs);
  }

  private drawCard(pack: S_GiftBagLaunch, card: Card, index: number, isTall: boolean): void {
    const { m_btn_buy: button } = card;
    const limit = packLimit(pack);
    this.drawFace(pack, card);
    button.text = pack.buyNum === 0 ? '' : (priceLabel(pack.id) ?? button.text);
    card.m_limit.text = limit?.line ?? '';
    const countdown = this.countdowns.get(card) ?? new CountDownItem(card.m_time);
    this.countdowns.set(card, countdown);
    countdown.restCountDown(limit?.kind);
    OtherUtil.addredPoint(button, (isTall || limit !== null) && GameService.xshd.libaoRed(pack));
    if (isTall) {
      this.adorn(card, 7138, -20, -40, `7138_pt${index}`);
      this.adorn(card, 7139, -10, 0, `7139_pt${index}`);
    } else {
      this.adorn(card, 7137, -40, -40, `7137_pt${index}`, 1000, 6000);
    }
  }
}
