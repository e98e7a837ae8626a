/*
 * Draws a blessing on a card, and below or above its explanation the bonus lines of its suit.
 * drawBlessing gathers the table rows, suitTiers turns the number held into lines, and drawTiers
 * fills and measures the block, whose height decides where the lower part stands. The line lists
 * are kept per card, so redrawing a card reuses its list.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AnswerOf } from '@/core/net/messages';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardData } from '../data/BoardData';
import type { SuitRow } from '../data/BoardTables';

export const OFFERED = view('dafuweng', 'offeredBlessing');
export const CARRIED = view('dafuweng', 'carriedBlessing');
const BLOCK = view('dafuweng', 'suitBlock');
const TIER = view('dafuweng', 'suitTier');

export type Blessing = AnswerOf<12905>['buff_list'][number];
type Card = ShownBy<typeof OFFERED> | ShownBy<typeof CARRIED>;
/** A window of a board, which holds the pictures. */
export interface BoardSkins {
  readonly state: BoardData;
  getUIPng(name: string): string;
  loadUIPng(folder: string, name: string): string;
}

/** How many blessings of a suit each of its bonuses asks for. */
const TIERS = [2, 4, 5] as const;
const TEXTS_Y = 166;
const GAP = 5;
const MARGIN = 22;

interface Tier {
  mark: string;
  text: string;
}

/**
 * With 4 held, the first two bonuses are reached and get the marks tzsx_1 and tzsx_2. The third
 * gets tzsx_3_3 and the progress (4/5).
 */
export function suitTiers(suit: SuitRow, held: number): Tier[] {
  const texts = [
    [suit.name2, suit.des_2],
    [suit.name4, suit.des_4],
    [suit.name5, suit.des_5],
  ] as const;
  return TIERS.map((needed, i) => {
    const [name, explain] = texts[i]!;
    const isReached = held >= needed;
    const progress = isReached ? '\n' : gettext('  ({0}/{1})\n', [held, needed]);
    return { mark: `tzsx_${i + 1}${isReached ? '' : `_${i + 1}`}`, text: name + progress + explain };
  });
}

/**
 * Keyed weakly by the list component, so an entry doesn't keep a discarded card in memory.
 */
const tierLists = new WeakMap<object, BoundList<Tier, ShownBy<typeof TIER>>>();

/** Fills the block of a suit, which becomes as high as its lines. The lines of a card are made once. */
function drawTiers(block: ShownBy<typeof BLOCK>, tiers: readonly Tier[], window: BoardSkins): void {
  const { m_lines: list } = block;
  let lines = tierLists.get(list);
  if (!lines) {
    lines = new BoundList<Tier, ShownBy<typeof TIER>>(list, TIER, window, {
      draw: ({ mark, text }, line) => {
        line.m_mark.url = window.loadUIPng('cangku', mark);
        line.m_text.text = text;
        // The line takes the height of its text, which drawTiers adds up afterwards.
        line.height = line.m_text.height;
      },
    });
    tierLists.set(list, lines);
  }
  lines.show(tiers);
  // Must follow show, which draws the rows to be measured. A row that isn't there counts as 0.
  list.height = tiers.reduce((height, _, i) => height + (lines.rowAt(i)?.height ?? 0), 0);
  block.height = list.height + MARGIN;
}

/** Draws a blessing with the bonuses of its suit, which stand below what it does, or above. */
export function drawBlessing(card: Card, { id, tz }: Blessing, window: BoardSkins, isSuitFirst = false): void {
  const { state } = window;
  const row = state.blessing(id);
  const buff = row && LocalConfig.buff[row.buff_id];
  // A tz of 0 stands for a blessing without a suit.
  const suit = Number(tz) ? state.suit(tz) : undefined;
  card.m_frame.url = window.getUIPng('dx0');
  // Missing rows empty the fields, so a reused card keeps nothing of the blessing it showed
  // before.
  card.m_quality.url = row ? window.getUIPng(`d${row.pinzhi}`) : '';
  card.m_icon.url = buff ? window.loadUIPng('dixiacheng_fuben', `tb${buff.icon}`) : '';
  card.m_name.text = row?.name ?? '';
  card.m_explain.text = row?.explain ?? '';
  card.m_prefix.text = suit?.qianzhui ?? '';
  card.m_suit.visible = !!suit;
  // Puts the explanation back on top, as an earlier drawing may have moved it below a suit.
  card.m_explain.y = TEXTS_Y;
  if (!suit) return;
  // Comes before the placing, which needs the final height of the block.
  drawTiers(card.m_suit, suitTiers(suit, state.get12905()?.getBuffTaozhuang(tz) ?? 0), window);
  const [upper, lower] = isSuitFirst ? [card.m_suit, card.m_explain] : [card.m_explain, card.m_suit];
  upper.y = TEXTS_Y;
  lower.y = TEXTS_Y + upper.height + GAP;
}
