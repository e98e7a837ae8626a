import { clock } from '@/engine/clock';
import { endOfLocalDay, endOfUtcDay, type PoolInfo, SPECIAL_UP } from '@/gacha/pools';
import { perPlayer } from '../api';
import type { Player } from '../Player';
import { rows } from '../tables';

const FORTNIGHT = 14 * 86_400_000;
export const LIMITED_UP = 1;
const MID_GAME = { newbieDraws: 10, standardDraws: 64 };

/** The guarantees of one pool. */
export interface Pity {
  /** Draws since the last card of five stars, and of at least four. */
  sinceFive: number;
  sinceFour: number;
  /** The last five-star card was not the wanted one, so the next one is. */
  isOwed: boolean;
}

export const gacha = perPlayer(({ isMidGame }) => ({
  newbieDraws: isMidGame ? MID_GAME.newbieDraws : 0,
  /** By server pool type. */
  pity: {} as Record<number, Pity>,
  /** The chosen row or pet, by period. */
  choices: { zx: {}, sqzx: {}, pet: {} } as Record<'zx' | 'sqzx' | 'pet', Record<number, number>>,
}));

/** The standard pool's draws that count toward the special claim, and the card that was claimed last. */
export const specialClaim = perPlayer(({ isMidGame }) => ({ id: 0, num: isMidGame ? MID_GAME.standardDraws : 0 }));

const PERIODS = {
  zx: ['huodongInfo.parse_xls_chouka_optional', endOfLocalDay],
  sqzx: ['huodongInfo.parse_xls_chouka_sqzx', endOfLocalDay],
  pet: ['huodongInfo.parseChoukaZD', endOfUtcDay],
} as const;

/** The running period of a pool with a choice: its row id, its offer, and the player's choice (0 for none). */
export function period(player: Player, pool: keyof typeof PERIODS) {
  const [table, endOf] = PERIODS[pool];
  const row = rows(table).find(({ end }) => endOf(end) > clock.wall());
  const id = Number(row?.id ?? 0);
  return { id, offer: String(row?.zhiding).split(';').map(Number), chosen: gacha(player).choices[pool][id] ?? 0 };
}

/** The limited pools change their character every fortnight, and never feature the same one. */
export function featured(type: number) {
  const round = Math.floor(clock.wall() / FORTNIGHT);
  const all = rows('huodongInfo.parseChouKaUp').filter((row) => Number(row.type) === type);
  const row = all[(round + (type === SPECIAL_UP ? 2 : 0)) % all.length]!;
  return { id: Number(row.id), card: Number(row.goodid), start: round * FORTNIGHT - 1, end: (round + 1) * FORTNIGHT };
}

/** Message 2623. */
export function poolInfo(player: Player): PoolInfo {
  const [limited, special] = [featured(LIMITED_UP), featured(SPECIAL_UP)];
  const [first, second] = [period(player, 'zx'), period(player, 'sqzx')];
  return {
    xs: gacha(player).newbieDraws,
    xd_up: limited.id,
    xd_up_start: limited.start,
    xd_up_end: limited.end,
    sp_up: special.id,
    sp_up_start: special.start,
    sp_up_end: special.end,
    zx_up: first.id,
    zx_id: first.chosen,
    sqzx_up: second.id,
    sqzx_id: second.chosen,
  };
}

/** Message 2626. */
export function petPoolInfo(player: Player) {
  const { id, chosen } = period(player, 'pet');
  return { up: id, zhiding: chosen };
}
