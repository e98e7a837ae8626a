import { toParts } from '@/config/archive/cells';
import type { S_GiftBagLaunch } from '@/config/tables/S_GiftBagLaunch';
import type { AnswerOf } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { openTarget } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonItemList_restrict } from '@/ui/widgets/CommonItemList_restrict';
import type { ShownBy } from '@/ui/windows/createView';
import { moveToSide, widenToSide } from '../wideScreen';
import { ContinuousBuyEntry } from './ContinuousBuyEntry';
import { PackPage } from './PackPage';
import { packItems, priceLabel } from './packRules';

const PAGE = view('libaotoufang', 'lanmu3');
const CARD = view('libaotoufang', 'limitedCard');
const BADGE = [231, 23] as const;
const PET_WINDOW = 'chongwuxt';
const [UPPER_LAYER, LOWER_LAYER] = ['1', '2'];

type Card = ShownBy<typeof CARD>;

/** The tab of limited packs, with the entry to the continuous-purchase offer. */
export class RestrictGift_Sub extends PackPage<ShownBy<typeof PAGE>> {
  private cards!: BoundList<S_GiftBagLaunch, Card>;
  private offer: ContinuousBuyEntry | null = null;

  constructor() {
    super(PAGE);
  }

  override setData(): void {
    const { m_list: list, m_btn_tehui: button, m_girl: girl } = this.view;
    this.offer!.setData();
    girl.visible = button.visible;
    girl.url = button.visible ? this.picture('nv_2') : '';
    // Without an offer the packs take its column too.
    const right = list.x + list.width;
    list.x = button.visible ? girl.x + girl.width : girl.x;
    list.width = right - list.x;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.offer!);
    this.eL.atStop(() => this.cards.show([]));
  }

  override destroy(): void {
    this.offer?.destroy();
    super.destroy();
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    for (const part of [panel.m_girl, panel.m_btn_tehui]) moveToSide(part);
    widenToSide(panel.m_list);
    this.offer = new ContinuousBuyEntry(panel.m_btn_tehui);
    this.cards = new BoundList(panel.m_list, CARD, this, {
      draw: this.drawCard,
      taps: { m_btn_buy: this.showDetail, m_btn_view: this.preview },
    });
  }

  protected get12410(reply: AnswerOf<12410>): void {
    const packs = Object.values(GameService.xshd.getGiftRestrictInfo());
    this.cards.show(packs.sort((a, b) => Number(a.buyNum === 0) - Number(b.buyNum === 0)));
    this.offer!.get12410(reply);
  }

  private drawCard(pack: S_GiftBagLaunch, card: Card, index: number): void {
    this.drawFace(pack, card);
    CommonItemList_restrict.of(card.m_rewards).setArray(packItems(pack.id));
    card.m_btn_buy.text = pack.buyNum === 0 ? '' : (priceLabel(pack.id) ?? '----');
    card.m_btn_view.visible = pack.chakan !== '';
    OtherUtil.addredPoint(card, GameService.xshd.libaoRed(pack), ...BADGE);
    for (const [entry, id, layer, x, y, scale, ms] of pack.texiao) {
      const isPlaced = layer === UPPER_LAYER || layer === LOWER_LAYER;
      if (!isPlaced) console.log('= > [RestrictGift_Sub] libaotoufang 表里有个错误的特效填写');
      const holder = layer === LOWER_LAYER ? card.m_below : card.m_above;
      const [left, top] = isPlaced ? [Number(x), Number(y)] : [0, 0];
      this.adorn(holder, Number(id), left, top, `${entry}_${index}_gift`, Number(ms) || 1000, Number(scale) || 10_000);
    }
  }

  private preview({ chakan }: S_GiftBagLaunch): void {
    const [key = '', parameter] = toParts(chakan);
    if (key === PET_WINDOW) projUtils.jumpToPet(Number(parameter));
    else openTarget(key, parameter);
  }
}
