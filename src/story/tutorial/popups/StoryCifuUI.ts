/*
 * Shows one round of blessings as cards that turn up after a short delay, and answers with the id
 * of the card whose pick button is tapped. `blessingsOf` turns the offer into list entries, the
 * list builds a card object for each, and `cards` keeps those by index for the later turning,
 * selecting and stopping. The close button answers `CLOSED` instead, which the caller treats as no
 * pick.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { type Registry, use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { CLOSED, StoryPopUp } from './StoryPopUp';

const VIEW = view('dixiacheng_fuben', 'jitan');
const CARD = view('dixiacheng_fuben', 'blessingCard');
const FLIP_TIME = 800;

type Card = InstanceType<Registry['BlessingCard']>;
type Blessing = Card['blessing'];
/** Blessing ids, or a record from them to the ids of their prices. */
type Offer = readonly number[] | Readonly<Record<number, number>>;

const skin = (file: string): string => cacheCDN.battle().markUrl(file);

function blessingsOf(offer: Offer): Blessing[] {
  const ids: number[] = Array.isArray(offer) ? offer : Object.keys(offer).map(Number);
  return ids.flatMap((id) => {
    const row = LocalConfig.dixiacheng_sj_jitan2[id];
    // An id without a row is dropped rather than shown as an empty card. For the offer {5: 12},
    // blessing 5 gets the price text of row 12, or an empty text if that row is missing.
    return row ? [{ id, row, price: LocalConfig.dixiacheng_sj_jitan3[offer[id] ?? '']?.explain1 ?? '' }] : [];
  });
}

/** One round of the story's blessings; the result is the id of the one picked. */
export class StoryCifuUI extends StoryPopUp<ShownBy<typeof VIEW>> {
  private readonly cards: Card[] = [];
  private readonly list = new BoundList<Blessing, ShownBy<typeof CARD>>(this._viewComp.m_list, CARD, this, {
    draw: (blessing, card, index) => {
      this.cards[index] = new (use('BlessingCard'))(blessing, card, index, false, false, skin);
    },
    tap: (_blessing, _card, index) => this.select(index),
    taps: { m_btn_pick: ({ id }) => this.answer(id) },
  });

  /** A negative number of remaining picks isn't shown. */
  constructor(
    private readonly offer: Offer,
    private readonly remaining: number,
  ) {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: comp } = this;
    comp.m_img_mb1.url = skin('img_mb1.png');
    comp.m_endless.visible = false;
    comp.m_chances.visible = this.remaining >= 0;
    comp.m_chances_left.text = gettext('还剩{0}次选择机会', [this.remaining]);
    this.list.show(blessingsOf(this.offer));
    eL.after(FLIP_TIME, this.turnUp);
    eL.addClick(comp.m_btn_close, () => this.answer(CLOSED));
    eL.atStop(this.stopGlows);
  }

  private turnUp(): void {
    for (const card of this.cards) {
      // With the buff set every card is marked as selected here, and `select` then ignores taps,
      // so the marks stay.
      card.select(GConst.XINYANGTUTENG_BUFF);
      card.turnUp(true);
    }
  }

  private select(index: number): void {
    // A tap does nothing until the card has turned up.
    if (GConst.XINYANGTUTENG_BUFF || !this.cards[index]?.isFaceUp) return;
    for (const [at, card] of this.cards.entries()) card.select(at === index);
  }

  private stopGlows(): void {
    for (const card of this.cards) card.stopGlow();
  }
}
