/*
 * Decides what one tap on the gem button does, without sending anything: fill empty holes, take
 * gems out, or nothing. Pieces are handled in slot order and share one stock of gems, which
 * shrinks as holes are filled. Removal is considered just when no piece counts as open.
 */
import { toParts } from '@/config/archive/cells';
import { BasicRule } from '@/config/rules/BasicRule';
import type { RequestOf } from '@/core/net/messages';

type Inlay = RequestOf<12291>['list'];
type Removal = RequestOf<12292>['list'];

export interface WornPiece {
  id: number;
  entry: number;
  /** The worn key. */
  index: number;
  baoshi_1?: number;
  baoshi_2?: number;
  baoshi_3?: number;
}

type RowOf = (entry: number) => { type: number; cangku?: unknown; jieshu: number; baoshi?: unknown } | null | undefined;

/** `inlay` has one list for each piece that gets a gem. Either kind of list may be empty. */
export type GemPlan = { kind: 'inlay'; lists: Inlay[] } | { kind: 'remove'; list: Removal } | { kind: 'none' };

const GEM_TAB = 2;
const EMPTY = 0;
const MISSING = -1;
const WORN = 1;

/**
 * A hole holds a gem entry, 0 when empty, or -1 when the piece does not have it. With baoshi_1 at
 * 0 and baoshi_2 undefined, position 1 can be filled and position 2 cannot.
 */
const holesOf = ({ baoshi_1, baoshi_2, baoshi_3 }: WornPiece) =>
  [baoshi_1, baoshi_2, baoshi_3].map((gem, i) => ({ pos: i + 1, gem: Number(gem ?? MISSING) }));
const emptyHoles = (piece: WornPiece) => holesOf(piece).filter(({ gem }) => gem === EMPTY);
const isPaired = ({ index }: WornPiece) => Boolean(BasicRule.INDEX_WEAR_PLUS_TYPE(index));

/** Fills the empty holes with the best gems of the bag, lower slots first; with no hole to fill, takes all gems out. */
export function planGems(
  worn: readonly WornPiece[],
  bag: readonly { entry: number; num: number }[],
  rowOf: RowOf,
): GemPlan {
  // New objects are built here, so counting num down later does not touch the bag's own records.
  const stock = bag
    .flatMap(({ entry, num }) => {
      const row = rowOf(entry);
      return row && Number(row.cangku) === GEM_TAB ? { entry, num, type: Number(row.type), jieshu: row.jieshu } : [];
    })
    .sort((a, b) => b.jieshu - a.jieshu || a.entry - b.entry);
  const bestGemFor = ({ entry }: WornPiece) => {
    const gemType = Number(toParts(String(rowOf(entry)?.baoshi ?? ''), '|')[0]);
    return stock.find(({ type, num }) => type === gemType && num > 0);
  };
  const fill = (piece: WornPiece): Inlay =>
    emptyHoles(piece).flatMap(({ pos }) => {
      const gem = bestGemFor(piece);
      if (!gem) return [];
      // Takes the gem out of the shared stock: with two matching gems and three empty holes, the
      // third hole gets nothing.
      gem.num--;
      return { uid: piece.id, entry: gem.entry, pos, is_equip: WORN };
    });

  const pieces = worn.filter(({ index }) => !BasicRule.INDEX_WEAR_MOWANG(index)).sort((a, b) => a.index - b.index);
  // An unpaired piece with an empty hole counts even if no gem fits, which gives an inlay plan
  // without lists instead of a removal. A paired piece counts just when a gem fits. The stock is
  // still untouched at this point.
  const open = pieces.filter((piece) => emptyHoles(piece).length > 0 && (!isPaired(piece) || bestGemFor(piece)));
  if (open.length) return { kind: 'inlay', lists: open.map(fill).filter((list) => list.length > 0) };

  const full = pieces.filter((piece) => !emptyHoles(piece).length && holesOf(piece).some(({ gem }) => gem !== MISSING));
  if (!full.length) return { kind: 'none' };
  const empty = (piece: WornPiece) =>
    holesOf(piece).flatMap(({ pos, gem }) => (gem > 0 ? { uid: piece.id, pos, is_equip: WORN } : []));
  // Paired pieces count as full above but are left out here, so the list can be empty.
  return { kind: 'remove', list: full.filter((piece) => !isPaired(piece)).flatMap(empty) };
}
