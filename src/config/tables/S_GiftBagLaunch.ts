import { toInt, toNumber, toParts } from '../archive/cells';
import type { PackRow } from './payRows';

const TEXTS = [
  ...(['name', 'icon', 'prop', 'cartoon', 'open', 'open2', 'quotatype', 'label', 'tanchu', 'show', 'title'] as const),
  ...(['picture', 'explain1', 'explain2', 'chakan', 'label_ts', 'show_xs'] as const),
] satisfies readonly (keyof PackRow)[];

/** What the next user of the record must not find in it. */
const EMPTY = {
  ...{ id: '', name: '', icon: '', prop: '', cartoon: '', open: '', open2: '', quotatype: '', label: '', tanchu: '' },
  ...{ show: '', title: '', picture: '', explain1: '', explain2: '', chakan: '', bagtype: -1, buyNum: 0, xiaoshi: 0 },
  ...{ fenye: 0, tuisong: 0, isRed: false },
} satisfies Partial<S_GiftBagLaunch>;

/** A pack of the gift-pack window, with how often it can still be bought. */
export class S_GiftBagLaunch {
  id = '';
  /** Row of the special tab: 1 the first, 3 the second. */
  bagtype = -1;
  name = '';
  icon = '';
  prop = '';
  cartoon = '';
  /** A special pack that this one makes visible. */
  open = '';
  /**
   * Shown when all of it holds, kind;value|…: 1 level, 2 login days, 3 dungeon stage, 4 recharged, 6 from-to, each a
   * date with slashes.
   */
  open2 = '';
  /** kind;most, where kind is 0 ever, 1 a month, 2 a week, 3 a day, 4 the event */
  quotatype = '';
  label = '';
  /** Purchases left. */
  buyNum = 0;
  /** 1: treated otherwise once sold out. */
  xiaoshi = 0;
  tuisong = 0;
  tanchu = '';
  show = '';
  title = '';
  picture = '';
  explain1 = '';
  explain2 = '';
  label_ts = '';
  /** 1 special packs, 2 limited packs. */
  fenye = 0;
  /** module;parameter */
  chakan = '';
  isRed = false;
  /** 1 red while it can be bought, 2 red when the server says so. */
  hongdian = 0;
  show_xs = '';
  /** Effects, each as a whole and then in its parts; and the text that they were read from. */
  texiao: readonly (readonly string[])[] = [];
  texiao_s = '';

  parseData(row: PackRow): this {
    this.id = String(row.id);
    for (const field of TEXTS) this[field] = String(row[field] ?? '');
    this.bagtype = toNumber(row.bagtype);
    this.xiaoshi = toNumber(row.xiaoshi);
    this.tuisong = toInt(row.tuisong) || 0;
    this.fenye = toNumber(row.fenye);
    this.hongdian = toInt(row.hongdian) || 0;
    this.isRed = true;
    const effects = String(row.texiao ?? '');
    if (effects !== this.texiao_s) {
      this.texiao_s = effects;
      this.texiao = toParts(effects, '|').map((entry) => [entry, ...toParts(entry)]);
    }
    return this;
  }

  recycle(): void {
    Object.assign(this, EMPTY);
  }
}
