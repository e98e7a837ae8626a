import { LocalConfig } from '@/config/archive/LocalConfig';
import { readColumns } from './readColumns';

export type RatingRow = Record<'id' | 'jsdays' | 'rewards' | 'switch' | 'weixin' | 'hwkg', number> &
  Record<'jstype' | 'tzlj' | 'hwljaz' | 'hwljios', string>;

const Condition = { LEVEL: 101, STARS: 102 } as const;
const Store = { TAP: 101, BILIBILI: 102, IOS: 103 } as const;

/** The settings of the rating prompt. */
export class L_plhd_01 {
  /** The lowest player level, and the lowest star grade drawn. */
  level = 0;
  xing = 0;
  /** The last day since registration on which it may show. */
  jsdays = 0;
  rewards = 0;
  tapUrl = '';
  bibiUrl = '';
  iosUrl = '';
  /** Store pages of the overseas edition: Android, iOS. */
  hwljaz = '';
  hwljios = '';
  open = false;
  /** It may show inside mini-game hosts, and in the overseas edition. */
  weixin = false;
  hwkg = false;

  get gift() {
    return LocalConfig.mGift.getGift(this.rewards);
  }

  parse(row: RatingRow | undefined): void {
    const read = readColumns('plhd_01', row);
    const conditions = read.pairs('jstype');
    this.level = Number(conditions[Condition.LEVEL] ?? 0);
    this.xing = Number(conditions[Condition.STARS] ?? 0);
    this.jsdays = read.number('jsdays');
    this.rewards = read.number('rewards');
    const stores = read.pairs('tzlj');
    this.tapUrl = stores[Store.TAP] ?? '';
    this.bibiUrl = stores[Store.BILIBILI] ?? '';
    this.iosUrl = stores[Store.IOS] ?? '';
    this.hwljaz = read.text('hwljaz');
    this.hwljios = read.text('hwljios');
    this.open = read.flag('switch');
    this.weixin = read.flag('weixin');
    this.hwkg = read.flag('hwkg');
  }
}
