import { BAG, WORN } from '#server/goods';
import { FIRST_GOOD_ID, type Player } from '#server/Player';
import { GameService } from '@/core/services/GameService';

const CURRENCIES = ['gold', 'ingot', 'dxc_tili', 'level', 'exp'] as const;

function ledger(detail: object, goods: (page: typeof BAG | typeof WORN) => readonly { entry: number; num?: number }[]) {
  const items: Record<number, number> = {};
  for (const { entry, num = 1 } of [...goods(WORN), ...goods(BAG)]) items[entry] = (items[entry] ?? 0) + Number(num);
  const purse = Object.fromEntries(CURRENCIES.map((key) => [key, Number(Reflect.get(detail, key))]));
  return { ...(purse as Record<(typeof CURRENCIES)[number], number>), items };
}

/** What the player owns according to the server, and according to the client. */
export const owned = (player: Player) => ledger(player.detail, (page) => Object.values(player.page(page)));
export const shown = () =>
  // The client lists the currencies in the bag too, under their item ids.
  ledger(GameService.myDetail.myDetail, (page) =>
    GameService.bag.records(page).filter(({ id }) => id >= FIRST_GOOD_ID),
  );
