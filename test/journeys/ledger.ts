import { RUN_ROWS } from '#content/tables/kit/items';
import { BAG, RUN_BAG, WORN } from '#server/bag/goods';
import { FIRST_GOOD_ID, type Good, type Player } from '#server/Player';
import { GameService } from '@/core/services/GameService';

const CURRENCIES = ['gold', 'ingot', 'dxc_tili', 'level', 'exp'] as const;

function ledger(detail: object, goods: (page: typeof BAG | typeof WORN) => readonly { entry: number; num?: number }[]) {
  const items: Record<number, number> = {};
  for (const { entry, num = 1 } of [...goods(WORN), ...goods(BAG)]) items[entry] = (items[entry] ?? 0) + Number(num);
  const purse = Object.fromEntries(CURRENCIES.map((key) => [key, Number(Reflect.get(detail, key))]));
  return { ...(purse as Record<(typeof CURRENCIES)[number], number>), items };
}

/** What the run has found that outlasts it, by goods id. */
export function loot(player: Player): Record<number, number> {
  const isKept = ({ entry, is_dxc }: Good) => is_dxc === 1 && !RUN_ROWS.some(({ id }) => id === entry);
  return ledger({}, (page) => (page === BAG ? Object.values(player.page(RUN_BAG)).filter(isKept) : [])).items;
}

/** How many more there are of these goods. */
export const gains = (before: Owned, after: Owned, of: object): Record<number, number> =>
  Object.fromEntries(
    Object.keys(of).map((id) => [id, (after.items[Number(id)] ?? 0) - (before.items[Number(id)] ?? 0)]),
  );

export type Owned = ReturnType<typeof ledger>;

/** What the player owns according to the server, and according to the client. */
export const owned = (player: Player) => ledger(player.detail, (page) => Object.values(player.page(page)));
export const shown = () =>
  // The client lists the currencies in the bag too, under their item ids.
  ledger(GameService.myDetail.myDetail, (page) =>
    GameService.bag.records(page).filter(({ id }) => id >= FIRST_GOOD_ID),
  );
