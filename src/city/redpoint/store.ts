import type { RedPoint } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { Purse } from '@/core/player/Purse';
import { GameService } from '@/core/services/GameService';

export const player = () => GameService.myDetail.myDetail;

/** False while the dungeon screen is open. */
export const isInCity = (): boolean => Number(GConst.BIG_CITY) === 0;

export function light(key: RedPoint, on: boolean): void {
  GameService.myDetail.redP.redPChange(key, on ? 1 : 0);
}

/** False for the cost of a row that doesn't exist. */
export const canPay = (cost: string | number | undefined): boolean =>
  cost !== undefined && Purse.CompareItemNum(String(cost));

/** The entries of a list in a message, which may be a record, an array or missing. */
export const entriesOf = <T>(list: Readonly<Record<string, T | undefined>> | readonly T[] | null | undefined): T[] =>
  Object.values(list ?? {}).filter((entry): entry is T => entry != null);
