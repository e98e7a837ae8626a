import { goodsRow } from './bag/goods';
import { amounts, type Cost, type Player } from './Player';

/** More kinds than this don't fit on a toast. */
const NAMED = 3;
/** What a player has been given since its last toast. */
const pending = new WeakMap<Player, [entry: number, count: number][]>();

const received = (goods: string): string => `获得：${goods}`;

/** Something has come that the next toast names. */
export const isAwarded = (player: Player): boolean => pending.has(player);

/** Gives a player what it claimed or bought, and tells it in one toast what came; `tell` says why when it claimed nothing itself. */
export function award(player: Player, reward: Cost, tell = received): void {
  player.gain(reward);
  tellGoods(player, reward, tell);
}

/** The toast alone, for what goes elsewhere than into the player's goods. */
export function tellGoods(player: Player, reward: Cost, tell = received): void {
  const gains = pending.get(player);
  if (gains) {
    gains.push(...amounts(reward));
    return;
  }
  pending.set(player, [...amounts(reward)]);
  queueMicrotask(() => {
    const all = [...amounts(pending.get(player)!)];
    pending.delete(player);
    const names = all.slice(0, NAMED).map(([entry, count]) => `${goodsRow(entry)?.name}×${count}`);
    player.session?.toast(tell(`${names.join('，')}${all.length > NAMED ? '……' : ''}`));
  });
}
