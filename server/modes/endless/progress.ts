import { ENDLESS_STAGES, FRUITS } from '#content/tables/kit/endless';
import { perPlayer } from '#server/api';
import { onDeed } from '#server/deeds';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { keptAfterSwap } from '#server/roles/lineUp';
import { ownedRoles } from '#server/roles/roles';
import { startOf } from '#server/shop/Purchases';
import { Cmd } from '@/core/net/messages';
import { type EndlessGoods, type EndlessState, StateKind } from '@/modes/endless/endlessMessages';
import { bossNodeOf, firstNodeOf } from '@/modes/endless/nodes';
import type { PartyStatus } from '@/modes/TrialTowerRole';

/** How far a player is in the endless mode, and what is carried from node to node within a stage. */

const SETTINGS_ROW = 2;
const UNHURT = { hp: 100, mp: 100 };

const upTo = (last: number) => Array.from({ length: last }, (_, i) => i + 1);
const fruit = (entry: number, num: number, pos: number) => [entry, { entry, num, num_temp: 0, pos }];

/** What a stage begins with. */
const freshStage = () => ({
  blessings: [] as number[],
  /** Choices of a blessing that are due, and the cards of the first. */
  picks: 1,
  offer: [] as number[],
  wounds: {} as PartyStatus,
  bag: {} as Record<number, EndlessGoods>,
});

export const endlessProgress = perPlayer(({ isMidGame }) => {
  const start = { ...freshStage(), highest: 0, select: firstNodeOf(1), clears: { day: 0, count: 0 } };
  if (!isMidGame) return { ...start, passed: new Set<number>(), claimed: new Set<number>() };
  return {
    ...start,
    highest: 14_003,
    select: 14_004,
    passed: new Set(upTo(13)),
    claimed: new Set(upTo(12)),
    blessings: [1, 5, 2],
    bag: Object.fromEntries([
      fruit(FRUITS.life, 3, 1),
      fruit(FRUITS.shell, 2, 2),
      fruit(FRUITS.energy, 1, 0),
    ]) as typeof start.bag,
  };
});

export const settings = () => row('mSLD.parseZoData', SETTINGS_ROW);
export const nodeRow = (id: unknown) => row('mEndless.parseWujinshilian', id);

/** First clears of today. */
export function clearsToday(player: Player): { count: number } {
  const { clears } = endlessProgress(player);
  const day = startOf('day');
  return clears.day === day ? clears : Object.assign(clears, { day, count: 0 });
}

export function overview(player: Player, id: number = StateKind.overview): EndlessState {
  const { highest, select, passed, claimed } = endlessProgress(player);
  const stages = upTo(ENDLESS_STAGES);
  return {
    ...{ id, highest, select, today: clearsToday(player).count },
    gift_list: Object.fromEntries(stages.map((stage) => [bossNodeOf(stage), Number(claimed.has(stage))])),
    state: Object.fromEntries(stages.map((stage) => [stage, Number(passed.has(stage))])),
  };
}

onDeed('heroSwapped', (player, swap) => {
  const progress = endlessProgress(player);
  progress.wounds = keptAfterSwap(progress.wounds, swap);
});

export function partyStatus(player: Player): PartyStatus {
  const { wounds } = endlessProgress(player);
  return Object.fromEntries(ownedRoles(player).map(({ js_id }) => [js_id, wounds[js_id] ?? UNHURT]));
}

/** Puts the player on the first node of a stage: healed, and without blessings, fruits or coins. */
export function beginStage(player: Player, stage: number): void {
  const progress = endlessProgress(player);
  Object.assign(progress, freshStage(), { select: firstNodeOf(stage) });
  progress.passed.delete(stage);
  player.set({ wjsl_cfd: 0 });
  player.push(Cmd.req12459, { bag: progress.bag });
}

export const coinsOf = ({ detail }: Player) => ({
  banked: Number(detail.wjsl_cfd ?? 0),
  /** Won on this node; lost with a defeat. */
  atStake: Number(detail.wjsl_cfd_temp ?? 0),
});

/** Takes the price of a new offer or an altar, from the banked coins first. */
export function payCoins(player: Player): void {
  const price = Number(String(settings().feiyong).split(';').at(-1));
  const { banked, atStake } = coinsOf(player);
  if (banked + atStake < price) refuse('恶魔币不足');
  const fromBank = Math.min(banked, price);
  player.set({ wjsl_cfd: banked - fromBank, wjsl_cfd_temp: atStake - (price - fromBank) });
}

export function interestOn(coins: number): number {
  const [base = 0, step = 1, gain = 0, most = 0] = String(settings().lixi).split(';').map(Number);
  return Math.min(most, Math.max(0, Math.floor((coins - base) / step)) * gain);
}
