import type { Layout } from '@/home/homeMessages';
import { type Goods, goodsRow, HOME_BAG } from '../bag/goods';
import { refuse } from '../kit';
import type { Player } from '../Player';
import { rows } from '../tables';

/** Squares of the street, and where a building may end. */
const STREET = 108;
const HOUSE = 101;
const DECORATION = 102;
const STATUE = 103;
const DORMITORY = 290001;
const FRONT = 101;
const BACK = 102;
/** The pile of wood lies beside the dormitory. */
const WOOD = { before: 7, width: 4 };

type Places = Record<string, [squX: number, squY: number]>;

const numbers = (cell: unknown) => String(cell).split(';').map(Number);

const shape = ({ jzsx, jzfg }: Goods) => {
  const [kind = 0, layer = 0] = numbers(jzsx);
  return { kind, layer, width: numbers(jzfg)[0] ?? 1 };
};

const dormitorySquare = (): number => Number(rows('HouseConfig.parse_jiayuanxt_jzsz_01')[0]?.sslen ?? 5);

const dormitoryRow = (level: number) => rows('HouseConfig.parse_jiayuanxt_sushe_01').find((row) => row.level === level);

function capsAt(level: number): Record<number, number> {
  const { jzslsx = 0, zsslsx = 0, tsslsx = 0 } = dormitoryRow(level) ?? {};
  return { [HOUSE]: jzslsx, [DECORATION]: zsslsx, [STATUE]: tsslsx };
}

/** Where the sample's houses begin, and how much room is between them. */
const FIRST = 16;
const GAP = 3;

/** What stands on a street, to check one more piece against. */
class Street {
  private readonly spans: { layer: number; from: number; to: number }[] = [];
  private readonly items: number[] = [];
  private readonly caps: Record<number, number>;

  constructor(level: number) {
    this.caps = capsAt(level);
    const { layer, width } = shape(goodsRow(DORMITORY)!);
    this.spans.push({ layer, from: dormitorySquare(), to: dormitorySquare() + width });
  }

  /** Nothing stands there in any layer. */
  keepFree(from: number, width: number): void {
    for (const layer of [FRONT, BACK]) this.spans.push({ layer, from, to: from + width });
  }

  /** Nothing stands there, neither in front nor behind. */
  isClear(from: number, width: number): boolean {
    return !this.spans.some((one) => one.from < from + width && from < one.to);
  }

  /** Puts an item there if it may stand there. */
  add(entry: number, from: number): boolean {
    const row = goodsRow(entry)!;
    const { kind, layer, width } = shape(row);
    const to = from + width;
    if (!Number.isInteger(from) || from < 0 || to > STREET || !(this.caps[kind]! > 0)) return false;
    if (Number(row.jzlimit) === 1 && this.items.includes(entry)) return false;
    if (this.spans.some((one) => one.layer === layer && one.from < to && from < one.to)) return false;
    this.spans.push({ layer, from, to });
    this.items.push(entry);
    this.caps[kind]!--;
    return true;
  }
}

/** The layout as it may be saved; refuses what isn't owned, overlaps, or is too much for the dormitory's level. */
export function checkLayout(player: Player, level: number, sent: unknown): Places {
  const street = new Street(level);
  const owned = player.page(HOME_BAG);
  const places: Places = {};
  for (const [id, place] of Object.entries((sent ?? {}) as Layout)) {
    const [squX, squY] = Array.isArray(place) ? place.map(Number) : [];
    if (!Object.hasOwn(owned, id) || squY !== 0 || !street.add(owned[id]!.entry, squX!))
      refuse('布置有冲突 , 无法保存');
    places[id] = [squX!, 0];
  }
  return places;
}

/** Without the pieces that the player no longer owns. */
export function standing(player: Player, places: Places): Places {
  const owned = player.page(HOME_BAG);
  return Object.fromEntries(Object.entries(places).filter(([id]) => Object.hasOwn(owned, id)));
}

/** A street as somebody would furnish it: houses along the road, and ornaments in the gaps that they leave. */
export function furnish(player: Player, level: number, seed: number): Places {
  const street = new Street(level);
  street.keepFree(dormitorySquare() - WOOD.before, WOOD.width);
  const places: Places = {};
  const pieces = Object.values(player.page(HOME_BAG));
  const ofKind = (kind: number) => {
    const all = pieces.filter(({ entry }) => shape(goodsRow(entry)!).kind === kind);
    return all.map((_, i) => all[(i * 7 + seed) % all.length]!);
  };
  const put = ({ id, entry }: (typeof pieces)[number], from: number): number => {
    const { width } = shape(goodsRow(entry)!);
    for (let square = from; !(id in places) && square + width <= STREET; square++) {
      if (!street.isClear(square, width) || !street.add(entry, square)) continue;
      places[id] = [square, 0];
      return square + width;
    }
    return from;
  };
  const statues = ofKind(STATUE);
  let square = FIRST;
  for (const [i, house] of ofKind(HOUSE).entries()) {
    for (const piece of [house, ...statues.slice(i, i + 1)]) {
      const end = put(piece, square);
      if (end > square) square = end + GAP;
    }
  }
  for (const ornament of ofKind(DECORATION)) put(ornament, FIRST - GAP);
  return places;
}
