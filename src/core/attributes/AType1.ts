import { use } from '../registry';
import { GetTextUtil, translated } from '../text/GetTextUtil';
import { attributes, type Id } from './entries';
import { BASE_SHORT, SPECIAL } from './names';

const { gettext } = GetTextUtil;
const names = translated(SPECIAL as Readonly<Record<number, string>>);
const baseNames = translated(BASE_SHORT as readonly string[]);

const isPercent = (id: number) => (id >= 1 && id <= 25) || (id >= 28 && id <= 30) || id === 34 || id === 48;
const isCooldown = (id: number) => id >= 52 && id <= 63;
/** Hundredths of a percent, cut to two decimals. */
const percent = (value: number) => `${Math.floor(value) / 100}%`;

/**
 * The special attributes of equipment. Texts are "name:value" with an ASCII colon, where callers take them apart, so no
 * name may hold one.
 */
export class AType1 {
  static readonly ATTR26 = 26;
  static readonly ATTR27 = 27;
  static readonly ATTR30 = 30;

  static getTypeAttr(id: Id, value: number | string, quality: number | string = 0): string {
    const type = Number(id);
    const amount = Number(value);
    if (type === 0) return gettext('无');
    // The critical chance has two ids.
    const name = names()[type === 48 ? 10 : type] ?? names()[21];
    if (isPercent(type)) return `${name}:${percent(amount)}`;
    if (type === AType1.ATTR26 || type === AType1.ATTR27) {
      return `${name}:${Math.floor(amount * (use('L_Item').getPer(quality) ?? 1))}`;
    }
    if ([31, 32, 33, 35].includes(type)) return `${name}:${amount}`;
    if (isCooldown(type)) return `${name}:${gettext('{0}秒', amount / 1000)}`;
    return `${name}:${amount / 100}%`;
  }

  /** A base attribute and its bonus; empty for other ids. */
  static getTypeAttr1(id: Id, value: number | string): string {
    const name = baseName(id);
    return name && `${name}:${percent(Number(value))}`;
  }

  /** What a base attribute has to reach. */
  static getTypeAttr2(id: Id, value: number | string): string {
    const name = baseName(id);
    return name && gettext('{0}到达{1}即可激活', [name, value]);
  }

  static getAttrNameAndValue(entry: string): string {
    const [[id, value] = [0, 0]] = attributes(entry);
    return AType1.getTypeAttr1(id, value);
  }

  static getAttrNameAndValue1(entry: string): string {
    const [[id, value] = [0, 0]] = attributes(entry);
    return AType1.getTypeAttr2(id, value);
  }
}

function baseName(id: Id): string {
  const type = Number(id);
  return baseNames()[type > 10 ? type - 10 : type] ?? '';
}
