import { GetTextUtil, translated } from '../text/GetTextUtil';
import { AType1 } from './AType1';
import { AttributeIds } from './AttributeIds';
import { type AttributeRow, attributes, attributeValue, type Id } from './entries';
import { BASE, EXTENDED, FIELDS } from './names';

const { gettext } = GetTextUtil;
const extended: Readonly<Record<number, string>> = EXTENDED;
const fields = translated(FIELDS as Readonly<Record<string, string>>);

const MULTIPLIED = [22, 23, 25, 27, 28, 29, 30, 31, 34, 35, 36, 37, 38, 39];
const COUNT = 128;

/** The general attributes of items, characters and pets: their ids, names and texts. */
export class AttributeType extends AttributeIds {
  static get ATTR1_NAME(): string {
    return gettext('攻击');
  }
  static get ATTR2_NAME(): string {
    return gettext('生命值');
  }
  static get ATTR3_NAME(): string {
    return gettext('防御');
  }
  static get ATTR4_NAME(): string {
    return gettext('暴击');
  }
  static get ATTR5_NAME(): string {
    return gettext('暴击伤害');
  }
  static get ATTR6_NAME(): string {
    return gettext('纯粹攻击');
  }
  static get ATTR7_NAME(): string {
    return gettext('吸生');
  }
  static get ATTR8_NAME(): string {
    return gettext('生命恢复');
  }

  /** Names by the fields of attribute records. */
  static get EX_ATTR_LIST(): Readonly<Record<string, string>> {
    return fields();
  }

  /** A base attribute: "12%攻击" in style 1, "攻击：12%" in the others; empty for other ids. */
  static getTypeAttr(id: Id, value: number | string, style = 1): string {
    const type = Number(id);
    const name = BASE[type > 10 ? type - 10 : type];
    if (!name) return '';
    const inPercent = type === 4 || type > 10;
    const amount = inPercent ? '{0}%' : '{0}';
    return gettext(style === 1 ? amount + name : `${name}：${amount}`, inPercent ? Number(value) / 100 : value);
  }

  /** Any other attribute, "石化概率：12%"; empty for ids without a text. Some are multiplied, in whole percents. */
  static getTypeExt(id: Id, value: number | string, multiplier = 1, separator = '：'): string {
    const type = Number(id);
    const name = extended[type];
    if (!name) return '';
    let amount = Number(value);
    if (type !== COUNT) {
      amount /= 100;
      if (multiplier > 1 && MULTIPLIED.includes(type)) amount = Math.floor(amount) * multiplier;
    }
    const between = type === 71 ? '' : gettext(separator);
    return gettext(type === COUNT ? `${name}{0}` : `${name}{0}%`, between + amount);
  }

  static getTeShuAtt(row: AttributeRow): string[] {
    return attributes(row.shuxing_type).map(([id, value]) => AttributeType.getTypeExt(id, value));
  }

  /** The name alone, of a special attribute of equipment by id or of a field. */
  static getEXNameByAttr(key: Id): string {
    if (Number.isNaN(Number(key))) return fields()[key] ?? '';
    const text = AType1.getTypeAttr(key, 0);
    return text.slice(0, Math.max(0, text.indexOf(':')));
  }

  static getEXAttr(id: Id, entries: readonly string[]): number {
    return attributeValue(id, entries);
  }
}
