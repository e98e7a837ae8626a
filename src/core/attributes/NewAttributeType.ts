import { use } from '../registry';
import { translated } from '../text/GetTextUtil';
import { StringUtil } from '../text/StringUtil';
import { AttributeType } from './AttributeType';
import { type AttributeRow, attributes, attributeValue, type Id } from './entries';
import { GROUPS } from './names';

const groups = translated(GROUPS as readonly string[]);
const PLACE = /x/i;

/** The attributes of the forge table, whose rows say how each is written: an X stands for the value. */
export class NewAttributeType {
  static get EX_ATTR_LIST(): Readonly<Record<string, string>> {
    return AttributeType.EX_ATTR_LIST;
  }

  /** Titles of the attribute groups, from 1 on. */
  static get attArrName(): readonly string[] {
    return groups();
  }

  /** Null for an id without a row. */
  static getType(id: Id, value: number | string): string | null {
    const name = template(id);
    return name?.replace(PLACE, () => written(name, value)) ?? null;
  }

  static getTypeName(id: Id): string | null {
    return template(id)?.replace(PLACE, '') ?? null;
  }

  static getTypeValue(id: Id, value: number | string): string | null {
    const name = template(id);
    return name && written(name, value);
  }

  static getTeShuAtt(row: AttributeRow): (string | null)[] {
    return attributes(row.shuxing_type).map(([id, value]) => NewAttributeType.getType(id, value));
  }

  static getTeShuAttValue(row: AttributeRow): (string | null)[] {
    return attributes(row.shuxing_type).map(([id, value]) => NewAttributeType.getTypeValue(id, value));
  }

  /** The attributes of a row, raised by the first attribute of each further row where they have it; ascending by id. */
  static getTeShuAttCalc(
    row: AttributeRow,
    ...further: readonly (AttributeRow | null | undefined)[]
  ): (string | null)[] {
    const values: Record<number, number> = Object.fromEntries(attributes(row.shuxing_type));
    for (const more of further) {
      const [first] = attributes(more?.shuxing_type);
      if (first && values[first[0]]) values[first[0]]! += first[1];
    }
    return Object.entries(values).map(([id, value]) => NewAttributeType.getType(id, value));
  }

  static getAttributesort(group: number): string {
    return groups()[group] ?? '';
  }

  static getEXAttr(id: Id, entries: readonly string[]): number {
    return attributeValue(id, entries);
  }
}

const template = (id: Id): string | null => use('LocalConfig').mStove.attrIdData[id]?.name ?? null;

const written = (name: string, value: number | string): string =>
  name.includes('%') ? StringUtil.str2Point2(Number(value) / 100) : String(value);
