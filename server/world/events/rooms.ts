/*
 * Builds the slots of routine rooms and choice events, and carries out the player's answer to
 * them. The slot holds all that the answer needs: a room its type and subtype, a choice event its
 * id and the outcomes already drawn. Answers look up an effect in the tables here, and the effects
 * act on the run, at the slot's cell where something is dropped or appears.
 */
import { ROOM_BOONS } from '#content/tables/kit/blessings';
import { CHOICE_EVENTS, type ChoiceResult } from '#content/tables/kit/choices';
import { POTIONS } from '#content/tables/kit/drops';
import { RUN_BAG } from '#server/bag/goods';
import { GameIds } from '@/core/const/GameIds';
import { randomInt } from '@/engine/random';
import type { DungeonEventSlot } from '@/modes/copyRecords';
import { EventKind } from '@/scene/world/eventKinds';
import { refuse } from '../../kit';
import { drain, healLeader } from '../fight/damage';
import type { Cell } from '../map/cells';
import type { Run } from '../Run';
import { ambush, dropCoins, grantBoon } from './gifts';

/** Routine rooms and choice events. */

export const Room = { bell: 3, tomb: 4, egg: 5, fountain: 6, demon: 7, coinBags: 8 } as const;
export const Fountain = { life: 1, energy: 2, fate: 3 } as const;
const ACCEPT = 1;
const CURSED_BAG = 2;
const CURSED_BAGS = 4;
const WOUND = 0.1;
/** Seconds that the fountain of energy takes off the cooldowns. */
const REFRESHMENT = 30;

type Effect = (run: Run, at: DungeonEventSlot) => void;

const RESULTS: Readonly<Record<ChoiceResult, Effect>> = {
  nothing: () => {},
  coins: (run, at) => dropCoins(run, at),
  heal: (run) => healLeader(run, 1),
  // An event never kills.
  hurt: (run) => {
    const { leader } = run.party;
    // Takes at most half of the life that is left. With 50 of 1000 life the share is 0.025 instead
    // of 0.1.
    drain(run, leader, Math.min(WOUND, leader.hp / leader.maxhp / 2));
  },
  potion: (run, at) => run.floor.drops.add(at, POTIONS.life, 1),
  fate: (run) => grantBoon(run, ROOM_BOONS.fate),
  ambush,
};

const FOUNTAINS: Readonly<Record<number, Effect>> = {
  [Fountain.life]: RESULTS.heal,
  [Fountain.energy]: ({ party, skills }) => {
    skills.shiftCooldowns(-REFRESHMENT);
    for (const fighter of party.fighters) fighter.gainEnergy(fighter.maxEnergy);
    party.leader.sendBars();
  },
  [Fountain.fate]: RESULTS.fate,
};

const ROOMS: Readonly<Record<number, Effect>> = {
  [Room.bell]: (run, at) => {
    dropCoins(run, at);
    ambush(run, at);
  },
  [Room.tomb]: (run) => {
    // The run's elite kill sets this flag on floors with a tomb. It is cleared before the boon, so
    // one find pays for one blessing.
    if (!run.player.detail.xjl_found) refuse('请求无效');
    run.player.set({ xjl_found: 0 });
    grantBoon(run, ROOM_BOONS.spirit);
  },
  [Room.egg]: (run, at) => {
    for (const potion of [POTIONS.life, POTIONS.energy]) run.floor.drops.add(at, potion, 1);
  },
  [Room.fountain]: (run, at) => FOUNTAINS[Number(at.arg_3)]?.(run, at),
  [Room.demon]: (run) => grantBoon(run, ROOM_BOONS.pact),
  [Room.coinBags]: RESULTS.coins,
};

export const routineRoom = ({ x, y }: Cell, type: number, subType = 0): DungeonEventSlot => ({
  sj_type: EventKind.routine,
  arg_2: type,
  arg_3: subType,
  x,
  y,
});

/** The outcome of each option is drawn beforehand: the client shows its text. */
export function choiceEvent({ x, y }: Cell, id = randomInt(1, CHOICE_EVENTS.length)): DungeonEventSlot {
  // Options are keyed from 1, outcomes indexed from 0: { 1: 0, 2: 1 } gives option 2 its second
  // outcome.
  const drawn = CHOICE_EVENTS[id - 1]!.choices.map(({ outcomes }, i) => [i + 1, randomInt(0, outcomes.length - 1)]);
  return { sj_type: EventKind.choice, arg_1: id, arg_2: Object.fromEntries(drawn), x, y };
}

export function answerRoom(run: Run, room: DungeonEventSlot, choice: number): void {
  if (choice === ACCEPT) {
    ROOMS[Number(room.arg_2)]?.(run, room);
    return;
  }
  // Only coin bags have a second answer: four bags at once, with the greed boon on top.
  if (choice !== CURSED_BAG || room.arg_2 !== Room.coinBags) refuse('请求无效');
  dropCoins(run, room, CURSED_BAGS);
  grantBoon(run, ROOM_BOONS.greed);
}

export function takeOption(run: Run, event: DungeonEventSlot, option: number): void {
  // An unknown event or option is refused here, before anything is spent.
  const { cost, outcomes } = CHOICE_EVENTS[Number(event.arg_1) - 1]?.choices[option - 1] ?? refuse('请求无效');
  const [item, amount] = cost;
  const page = item === GameIds.ITEM_COIN_FN ? undefined : RUN_BAG;
  // A cost of 0 skips the payment. Payment precedes the effect, so a player who cannot pay gets no
  // outcome.
  if (amount > 0 && !run.player.spend([[item, amount]], page)) refuse('道具不足', { success: 0 });
  // Reads the outcome drawn when the event was made; drawing again could contradict the text
  // already shown.
  const [result] = outcomes[(event.arg_2 as Record<string, number>)[option]!]!;
  RESULTS[result](run, event);
}
