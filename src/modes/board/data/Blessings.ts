import type { AnswerOf } from '@/core/net/messages';

type Blessing = AnswerOf<12905>['buff_list'][number];

const CARRIED = 0;

/** The blessings that a run carries, and those on offer. */
export class Blessings {
  private carried: readonly Blessing[] = [];
  private offered: readonly Blessing[] = [];
  private suits = new Map<number, number>();

  parse({ type, buff_list }: AnswerOf<12905>): void {
    const blessings = Object.values(buff_list);
    if (Number(type) !== CARRIED) {
      this.offered = blessings;
      return;
    }
    this.carried = blessings;
    this.suits = new Map();
    for (const { tz } of blessings) this.suits.set(Number(tz), this.getBuffTaozhuang(tz) + 1);
  }

  /** `kind` 0: those that are carried; otherwise the offer. */
  getBuffList(kind: number): readonly Blessing[] {
    return Number(kind) === CARRIED ? this.carried : this.offered;
  }

  /** How many blessings of a suit are carried. */
  getBuffTaozhuang(suit: number): number {
    return this.suits.get(Number(suit)) ?? 0;
  }
}
