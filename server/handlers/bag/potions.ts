import { on, perPlayer } from '#server/api';
import { onDeed } from '#server/deeds';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { nowSeconds } from '#server/shop/gifts';
import { rows } from '#server/tables';
import { raiseDrops } from '#server/world/loot/spoils';
import { extendRuns } from '#server/world/Mode';
import { DUNGEON } from '#server/world/modes/dungeon';
import { Cmd } from '@/core/net/messages';
import { PotionRequest } from '@/shop/potions/potionRules';
import { welfare } from '../shop/shop';

const kinds = () => rows('mGongFang.parseAmgfb');

export const workshop = perPlayer(({ isMidGame }) => ({
  init: isMidGame ? nowSeconds() - 3600 : 0,
  dianji: 0,
  list: Object.fromEntries(kinds().map(({ id, cishu = 0 }) => [String(id), { num: cishu, use: 0, time: 0 }])),
}));

const cardEnd = (player: Player) => (welfare(player).monthCardEnd > nowSeconds() ? welfare(player).monthCardEnd : 0);

function recover(player: Player): void {
  for (const { id, cishu = 0, time: minutes = 0 } of kinds()) {
    const potion = workshop(player).list[id!]!;
    for (; potion.num < cishu && potion.time + 60 * minutes <= nowSeconds(); potion.num++) potion.time += 60 * minutes;
    if (potion.num >= cishu) potion.time = 0;
  }
}

/** The potions by their rows, and how many times as much each makes of something. */
const EFFECTS = { finds: [1, 1.1], exp: [2, 1.2], stamina: [3, 1.5] } as const;

/** What a potion makes of something: 1 while it isn't in effect. A month card keeps all of them in effect. */
export function potionFactor(player: Player, effect: keyof typeof EFFECTS): number {
  const [id, factor] = EFFECTS[effect];
  const { num, use } = workshop(player).list[id]!;
  return cardEnd(player) || (use === 1 && num > 0) ? factor : 1;
}

raiseDrops((player) => potionFactor(player, 'finds'));
extendRuns({
  ended({ player, mode }, settlement) {
    settlement.exp = Math.floor(Number(settlement.exp) * potionFactor(player, 'exp'));
    if (mode.code !== DUNGEON || potionFactor(player, 'finds') === 1) return;
    // The potion doubles the coins. The client shows half of them as the workshop's.
    settlement.gold = 2 * Number(settlement.gold);
    settlement.amgf_active = 1;
  },
});

on(Cmd[12500], ({ player }, { type, id }) => {
  const state = workshop(player);
  recover(player);
  if (type === PotionRequest.UNLOCK) state.init ||= nowSeconds();
  if (type === PotionRequest.VISITED) state.dianji = 1;
  if (type === PotionRequest.SWITCH_ON || type === PotionRequest.SWITCH_OFF) {
    const potion = state.list[row('mGongFang.parseAmgfb', id).id]!;
    if (!state.init) refuse('请求无效');
    if (potion.num === 0) refuse('药水效果已消耗完毕');
    potion.use = Number(type === PotionRequest.SWITCH_ON);
  }
  return { ...state, yueka: cardEnd(player) };
});

// Without a month card, each run takes a charge of the potions that are switched on.
onDeed('runEnded', (player) => {
  if (cardEnd(player)) return;
  recover(player);
  for (const potion of Object.values(workshop(player).list)) {
    if (potion.use !== 1 || potion.num === 0) continue;
    potion.num--;
    potion.time ||= nowSeconds();
  }
});
