/*
 * Turns furniture records into the rows of the bonus window, either summed over all pieces or with
 * one row for each piece. Both exported functions first join the records with their item rows
 * through known, then filter, sort and format them, and section puts a heading over each group
 * that has rows. In the totals, rolled traits go two ways: those that isAttribute accepts are
 * summed and raised by the home level, while the rest are skills, where a later piece overwrites
 * an earlier one. Nothing is kept between calls.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import {
  fillValues,
  furnitureTraits,
  highest,
  isAttribute,
  raise,
  rollsOf,
  statueSkills,
  traitTotal,
} from '@/ui/widgets/buildingTexts';
import { HouseConfig } from '../HouseConfig';
import type { Furniture } from '../HouseRecords';

/** What the window of bonuses lists, in its order. */
export type BonusRow =
  | { kind: 'heading'; title: string }
  | { kind: 'trait'; element: number; text: string }
  | { kind: 'line'; name: string; text: string }
  | { kind: 'piece'; row: L_Item; text: string };

interface Piece {
  record: Furniture;
  row: L_Item;
}

/**
 * Compared with row.jzsx_x1_type() by ===, so these must stay numbers; a piece of another kind
 * gets no row in bonusesByKind.
 */
const HOUSE = 101;
const DECORATION = 102;
const STATUE = 103;

/**
 * Number lets 1 and '1' both count; a missing value gives NaN and so false.
 */
const hasSpecial = ({ record }: Piece): boolean => Number(record.skill_jiaju_yincang) === 1;
const byId = (a: Piece, b: Piece) => Number(a.row.baseid) - Number(b.row.baseid);
const byLevel = (a: Piece, b: Piece) => Number(b.row.level) - Number(a.row.level);

function section(title: string, rows: readonly BonusRow[]): BonusRow[] {
  // An empty group gets no heading, only a warning in the console.
  if (!rows.length) console.warn('参数错误/没有该类别的数据');
  return rows.length ? [{ kind: 'heading', title }, ...rows] : [];
}

/**
 * Every entry needs an item row: the callers read row without checking it.
 */
const known = (records: readonly Furniture[]): Piece[] =>
  records.map((record) => ({ record, row: LocalConfig.getItemLInfo(record.entry)! }));

/** Attributes of one element are added up. */
function traitTotals(pieces: readonly Piece[], homeLevel: number): BonusRow[] {
  const sums = new Map<string, [element: number, trait: number, sum: number]>();
  for (const [element, trait, value] of pieces.flatMap(({ record }) => rollsOf(record))) {
    const row = HouseConfig.I.get_jiayuanxt_jianzhu_01_ById(trait);
    if (!row || !isAttribute(row)) continue;
    // One sum for each pair: values 3 and 4 of trait 5 on element 2 meet under '2;5' and give 7.
    const key = `${element};${trait}`;
    sums.set(key, [element, trait, (sums.get(key)?.[2] ?? 0) + value]);
  }
  // raise gets the finished sum, not the value of each piece, so the home level is applied once
  // for each total.
  const shown = (trait: number, sum: number) =>
    raise(sum, HouseConfig.I.get_jiayuanxt_jianzhu_01_ById(trait)!.qujian, homeLevel);
  return [...sums.values()]
    .sort(([elementA, traitA], [elementB, traitB]) => elementA - elementB || traitA - traitB)
    .map(([element, trait, sum]) => ({
      kind: 'trait',
      element,
      text: traitTotal(element, trait, shown(trait, sum)) ?? '',
    }));
}

/** Skills of one kind don't add up: the last piece decides. */
function skillRows(pieces: readonly Piece[]): BonusRow[] {
  const values: Record<number, number> = {};
  for (const [, trait, value] of pieces.flatMap(({ record }) => rollsOf(record))) {
    const row = HouseConfig.I.get_jiayuanxt_jianzhu_01_ById(trait);
    // A plain assignment, so the order of the records matters: 5 and then 3 for the same trait
    // leaves 3.
    if (row && !isAttribute(row)) values[trait] = value;
  }
  // Integer keys come out of Object.entries in ascending order, so the lines follow the trait ids,
  // not the pieces.
  return Object.entries(values).map(([trait, value]) => {
    const { jzatt1, qujian } = HouseConfig.I.get_jiayuanxt_jianzhu_01_ById(trait)!;
    const [name = '', effect = ''] = toParts(jzatt1);
    return { kind: 'line', name, text: fillValues(effect, [[value, highest(qujian)]], 'plain') };
  });
}

/**
 * Takes the last of the statue's skills, so statueSkills must return at least one.
 */
const baseText = ({ row, record }: Piece): string => statueSkills(row, record, 'plain').at(-1)!.text;

/** What all of it gives together. */
export function totalBonuses(records: readonly Furniture[], homeLevel: number): BonusRow[] {
  const pieces = known(records);
  // filter returns a new array, so sorting doesn't disturb the caller's records.
  const statues = pieces.filter(({ row }) => row.isDIAOXIANG()).sort(byId);
  const others = pieces.filter(({ row }) => !row.isDIAOXIANG());
  return [
    ...section(gettext('家具特性'), traitTotals(others, homeLevel)),
    ...section(gettext('技能'), skillRows(others.filter(({ row }) => row.isShowSkill()))),
    ...section(
      gettext('基础强化'),
      statues.map((piece) => ({ kind: 'line', name: piece.row.name, text: baseText(piece) })),
    ),
    ...section(
      gettext('特殊强化'),
      statues.filter(hasSpecial).map(({ row }) => ({ kind: 'line', name: row.name, text: row.desc3 })),
    ),
  ];
}

function furnitureRow({ row, record }: Piece, homeLevel: number): BonusRow {
  const { traits, skill } = furnitureTraits(row, record, homeLevel, 'plain');
  const lines = traits.map(({ text }) => text);
  if (row.isShowSkill() && skill) lines.push(ColorConst.kuohao4(skill.name) + skill.text);
  return { kind: 'piece', row, text: lines.join('\n') };
}

function statueRow(piece: Piece): BonusRow {
  const { row } = piece;
  const lines = [ColorConst.kuohao4(gettext('基础强化')) + baseText(piece)];
  if (hasSpecial(piece)) lines.push(ColorConst.kuohao4(gettext('特殊强化')) + row.desc3);
  return { kind: 'piece', row, text: lines.join('\n') };
}

/** What each piece gives, by kind. */
export function bonusesByKind(records: readonly Furniture[], homeLevel: number): BonusRow[] {
  const ofKind = (kind: number) => known(records).filter(({ row }) => row.jzsx_x1_type() === kind);
  const rowsOf = (kind: number) =>
    ofKind(kind)
      .sort(byLevel)
      .map((piece) => furnitureRow(piece, homeLevel));
  return [
    ...section(gettext('房屋'), rowsOf(HOUSE)),
    ...section(gettext('装饰'), rowsOf(DECORATION)),
    ...section(gettext('雕像'), ofKind(STATUE).sort(byId).map(statueRow)),
  ];
}
