import { goodsRow } from './bag/goods';
import { amounts, type Cost, type Player } from './Player';

/** More kinds than this don't fit on a toast. */
const NAMED = 3;
type Tell = (goods: string) => string;
/** What a player has been given since its last toasts, by what tells it. */
const pending = new WeakMap<Player, Map<Tell, [entry: number, count: number][]>>();

const received: Tell = (goods) => `获得：${goods}`;

/** Collects awards while `collectAwards` runs; null while they are handed out. */
let parcel: [entry: number, count: number][] | null = null;

/** Does something that gives awards, and answers what they are: nobody has got them yet. */
export function collectAwards(work: () => void): [entry: number, count: number][] {
  const own: [number, number][] = [];
  const outer = parcel;
  parcel = own;
  try {
    work();
  } finally {
    parcel = outer;
  }
  return own;
}

/** Whether the next toast has something to name. */
export const isAwarded = (player: Player): boolean => pending.has(player);

/** Gives a player what it claimed or bought, and tells it in one toast what came; `tell` says why when it claimed nothing itself. */
export function award(player: Player, reward: Cost, tell = received): void {
  if (parcel) {
    parcel.push(...amounts(reward));
    return;
  }
  tellGoods(player, player.gain(reward), tell);
}

/** The toast alone, for what goes elsewhere than into the player's goods. */
export function tellGoods(player: Player, reward: Cost, tell = received): void {
  const told = pending.get(player) ?? new Map<Tell, [number, number][]>();
  if (!pending.has(player)) {
    pending.set(player, told);
    queueMicrotask(() => {
      pending.delete(player);
      for (const [say, goods] of told) player.session?.toast(say(named(goods)));
    });
  }
  told.set(tell, [...(told.get(tell) ?? []), ...amounts(reward)]);
}

function named(goods: [entry: number, count: number][]): string {
  const all = [...amounts(goods)];
  const names = all.slice(0, NAMED).map(([entry, count]) => `${goodsRow(entry)?.name}×${count}`);
  return `${names.join('，')}${all.length > NAMED ? '……' : ''}`;
}
