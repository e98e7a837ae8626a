/*
 * Fills one prize card of a rank: pictures, title, the items of a gift and, when its first item is
 * a skin, a skeleton. `setInfo` may run again on the same card and then reuses the skeleton widget
 * it made. `stopEvent` gives that widget back, and a later `setInfo` makes a new one.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { view } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import type { ShownBy } from '@/ui/windows/createView';

export const PRIZE_CARD = view('phb', 'prize');
const PORTRAIT = { parts: 0, x: 620, y: 660, scale: 1.8 };

export interface RankPrize {
  gift: number;
  title: string;
  /** The skeleton that is shown when the gift's first item is a skin. */
  portrait: string;
}

/** One prize of a rank's reward tip. */
export class RankRewardItem {
  private lihui: LihuiItem | null = null;

  constructor(
    private readonly card: ShownBy<typeof PRIZE_CARD>,
    private readonly skin: (name: string) => string,
  ) {}

  setInfo({ gift, title, portrait }: RankPrize, index: number): void {
    const { m_im_jlk: frame, m_img_mck: plate, m_n11: name, m_reward: rewards, m_style_lihui: area } = this.card;
    // Index 0 uses `im_jlk` and `img_mck`; index 1 and up share `im_jlk2` and `img_mck2`.
    const variant = index === 0 ? '' : '2';
    frame.url = this.skin(`im_jlk${variant}`);
    plate.url = this.skin(`img_mck${variant}`);
    name.text = title;
    const items = LocalConfig.mGift.getGift(gift)?.items ?? [];
    CommonNewItemList.of(rewards).setArray(items);
    const [itemId] = toParts(items[0]);
    const [skinId] = toParts(itemId && LocalConfig.getItemLInfo(itemId)?.pifu);
    // Items without a skin end here, so the widget is made just for cards that need it.
    if (!LocalConfig.mSkin.getSkinByPfid(skinId)) return;
    this.lihui ??= new LihuiItem(area);
    this.lihui.preload(portrait, PORTRAIT.parts, PORTRAIT.x, PORTRAIT.y, PORTRAIT.scale);
  }

  stopEvent(): void {
    this.lihui?.recly();
    this.lihui = null;
  }
}
