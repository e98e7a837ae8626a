import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import type { L_Item } from '@/config/tables/L_Item';
import { AttributeType } from '@/core/attributes/AttributeType';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';

/** Writes a minimum and a maximum, or a single value. */
export type ValueFormat = (values: readonly number[]) => string;

export const plainValues: ValueFormat = (values) => values.join('-');

/** Attack, defence, life and critical chance, as far as the row has them. */
export function baseLines(row: L_Item, quality = 0, format = plainValues): string[] {
  const lines: string[] = [];
  const add = (name: string, ...values: number[]) => lines.push(`${name}：${format(values)}`);
  if (row.minDc > 0 || row.maxDc > 0) add(AttributeType.ATTR1_NAME, row.getMinDc(quality), row.getMaxDc(quality));
  if (row.mindef > 0 || row.maxdef > 0) add(AttributeType.ATTR3_NAME, row.getMinDef(quality), row.getMaxDef(quality));
  if (row.addhp > 0) add(AttributeType.ATTR2_NAME, row.getAddhp(quality));
  if (row.crit > 0) lines.push(`${AttributeType.ATTR4_NAME}：${row.crit / 100}%`);
  return lines;
}

export const green = (text: string): string => ColorConst.addUBBColor(text, ColorConst.getSymbolColor(ColorConst.G));

/** Adds the bonus of a modification, found by equipment type or by id; there is none without a row. */
export function modifiedValues(type: number, id: number): ValueFormat {
  const modification = LocalConfig.mZuoJiAndChiBang.getMoGaiDataArrByTypeOrID(type, id)?.[0];
  if (!modification) return plainValues;
  return (values) => plainValues(values) + green(` +${Math.trunc((values.at(-1)! * modification.pow) / 10_000)}`);
}

/** Upper bounds of the rolled factor, in ten-thousandths. */
const EquipFloatColor = [
  [9000, ColorConst.UBB_BLACK],
  [9400, '#13c62a'],
  [9800, '#79b1fe'],
  [10_200, '#ac5bff'],
  [10_600, '#ffa45b'],
  [11_000, '#ff5b5b'],
] as const;

export function floatedValues(factor: number): ValueFormat {
  const color = EquipFloatColor.find(([most]) => factor <= most)?.[1] ?? ColorConst.UBB_BLACK;
  return (values) => values.map((one) => ColorConst.addUBBColor(Math.floor((one * factor) / 10_000), color)).join('-');
}

export const isWeaponOrArmour = (type: number): boolean =>
  type === BasicRule.item_equip_weapon || type === BasicRule.item_equip_clothes;

/** The row of the level that the weapon or armour slot has reached. */
export function strengthenRow(type: number) {
  const level = GameService.bag.newStrength?.level?.[type === BasicRule.item_equip_weapon ? 1 : 2];
  if (level === undefined || !isWeaponOrArmour(type)) return undefined;
  return LocalConfig.mStove.getListByTypeLevel(type, Number(level) - 1);
}

export function strengthenLines(type: number): string[] {
  const added = LocalConfig.mStove.attrData[strengthenRow(type)?.attribute ?? ''];
  return [
    gettext('攻击：{0}', added?.maxdc ?? 0),
    gettext('生命：{0}', added?.maxhp ?? 0),
    gettext('防御：{0}', added?.maxdef ?? 0),
  ];
}
