import { goodsRow } from './bag/goods';
import { amounts, type Cost, type Player } from './Player';

/** More kinds than this don't fit on a toast. */
const NAMED = 3;
/** What a player has been given since its last toast. */
const pending = new WeakMap<Player, [entry: number, count: number][]>();

/** Gives a player what it claimed, and tells it in one toast what came; `why` when it claimed nothing itself. */
export function award(player: Player, reward: Cost, why = '获得'): void {
  player.gain(reward);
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
    player.session?.toast(`${why}：${names.join('，')}${all.length > NAMED ? '……' : ''}`);
  });
}
