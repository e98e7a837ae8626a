import type { DailyPackRow } from '@/activities/shared/backendRows';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { giftItems } from '@/ui/pass/passRewards';

/** What daily packs hold. Those that are paid for have a slot for each choice. */

const CHOSEN = 102;
const ASK = 0;

export const isComposed = ({ jltype }: DailyPackRow): boolean => Number(jltype) === CHOSEN;

/** The gift with the choices of each slot. */
export const slotsOf = ({ xzjiangli }: DailyPackRow): number[] => String(xzjiangli).split('|').map(Number);

/** Entries "item;count". */
export const choicesIn = (slot: number): readonly string[] => LocalConfig.mGift.getGift(slot)?.itemc ?? [];

export const fixedRewards = ({ gdjiangli }: DailyPackRow): readonly string[] => giftItems(Number(gdjiangli));

/** The role that chose. */
let owner = 0;

/** The item that the player has chosen for each slot; it stays while the client runs, until another role enters. */
export function chosenFor({ id }: DailyPackRow): number[] {
  const { myId } = GConst;
  if (owner !== myId) GConst.MRTH_OBJ = {};
  owner = myId;
  return (GConst.MRTH_OBJ[id] ??= []) as number[];
}

export const isComplete = (pack: DailyPackRow): boolean => {
  const chosen = chosenFor(pack);
  return slotsOf(pack).every((_, slot) => Number(chosen[slot]) > 0);
};

/** The server has to know them before the player pays: the answer to the question that follows tells that it does. */
export function tellChoices(pack: DailyPackRow): void {
  if (!isComposed(pack) || !isComplete(pack)) return;
  const { BGA } = GameService;
  BGA.req12566(pack.id, chosenFor(pack));
  BGA.req12565(ASK);
}
