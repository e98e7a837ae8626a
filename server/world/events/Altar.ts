import { BLESSINGS, LEGENDARY, PRICES } from '#content/tables/kit/blessings';
import { randomInt } from '@/engine/random';
import { refuse } from '../../kit';
import type { Run } from '../Run';
import { anyOf, grantBoon } from './gifts';

const CARDS = 3;
/** Each quality as often as it is likely. */
const QUALITIES = [1, 1, 1, 1, 2, 2, 2, 3, 3, 4];

/** Blessing ids to the ids of their prices, 0 for none. */
type Offer = Record<number, number>;

function drawOffer(): Offer {
  const offer: Offer = {};
  for (let card = 0; card < CARDS; card++) {
    const quality = anyOf(QUALITIES);
    const { id } = anyOf(BLESSINGS.filter(({ id, pinzhi }) => pinzhi === quality && !(id in offer)));
    offer[id] = quality === LEGENDARY ? randomInt(1, PRICES.length) : 0;
  }
  return offer;
}

/** An altar's offer. It stays the same until a card is taken, however often the player walks away. */
export class Altar {
  offer = drawOffer();
  /** A legendary card that was revealed binds the player to it; 0 for none. */
  private revealed = 0;

  constructor(private picks: number) {}

  get isUsedUp(): boolean {
    return this.picks <= 0;
  }

  get record() {
    return { ret: this.isUsedUp ? {} : this.offer, num: this.picks - 1, select: this.revealed };
  }

  reveal(id: number): void {
    if (!this.priceOf(id)) refuse('请求无效');
    this.revealed = id;
  }

  take(run: Run, id: number): void {
    const price = PRICES[this.priceOf(id) - 1];
    grantBoon(run, BLESSINGS[id - 1]!);
    if (price) grantBoon(run, price);
    this.picks--;
    this.revealed = 0;
    this.offer = drawOffer();
  }

  private priceOf(id: number): number {
    if (this.revealed && id !== this.revealed) refuse('请求无效');
    return this.offer[id] ?? refuse('请求无效');
  }
}
