import { BLESSINGS, LEGENDARY } from '#content/tables/kit/blessings';
import { POTIONS } from '#content/tables/kit/drops';
import { bossOf, SMALL_KINDS, smallMonsterOf } from '#content/tables/kit/monsters';
import { portalOf, REVIVE_POTION, RoomKind, TOWER_FLOORS, TOWER_MAP } from '#content/tables/kit/tower';
import { award } from '#server/award';
import { RUN_BAG } from '#server/bag/goods';
import { onDeed } from '#server/deeds';
import { collect, mailRewards } from '#server/features/mail/rewards';
import { keptAfterSwap } from '#server/roles/lineUp';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { randomInt } from '@/engine/random';
import type { DungeonEventSlot } from '@/modes/copyRecords';
import type { PartyStatus } from '@/modes/TrialTowerRole';
import { Difficulty, type Door, NO_SAVED_FLOOR, Topic } from '@/modes/tower/towerMessages';
import { dueFloors, giftAt } from '@/modes/tower/towerRules';
import { EventKind } from '@/scene/world/eventKinds';
import { perPlayer } from '../../api';
import { refuse, row } from '../../kit';
import type { Player } from '../../Player';
import { anyOf, grantBoon } from '../events/gifts';
import { Fountain, Room, routineRoom } from '../events/rooms';
import { supply } from '../loot/adventureBag';
import { dropSpoils } from '../loot/spoils';
import type { Mode } from '../Mode';
import type { Floor } from '../map/Floor';
import type { Run } from '../Run';
import { BUFF_EFFECTS } from '../units/buffs';
import type { MonsterPlan } from '../units/Monster';

/** The mode code of the trial tower. */
export const TOWER = 3;

const SEASON_DAYS = 14;
const FIRST_SEASON_DAYS = 10;
const PERCENT = 100;
const PICKS_A_FLOOR = 3;
const CARDS = 3;
const CURSES = 4;
const ELEMENTS = 8;
const NO_ELEMENT = -1;
const BOSS_EVERY = 5;
const BOSS_PLACE = 0.8;
const DOOR_PLACES = [1, 0.88, 0.76];
/** Dream points for a monster, by its worth. The smallest room pays for the dearest door. */
const POINTS = 4;
/** Where the packs stand, by the kind of the room; an elite leads the last one. */
const PACKS: Readonly<Record<number, readonly number[]>> = {
  [RoomKind.boss]: [0.25, 0.5],
  [RoomKind.monsters]: [0.2, 0.38, 0.56, 0.72],
  [RoomKind.treasure]: [0.25, 0.48, 0.7],
  [RoomKind.supply]: [0.35, 0.7],
};

/** What lies behind a door: a row of the portal table, an element, and curses. */
export interface TowerRoom {
  type: number;
  shuxing: number;
  debuff: number[];
}

const roomOf = (kind: number, quality: number, seed: number): TowerRoom => ({
  type: portalOf(kind, quality),
  shuxing: 1 + (seed % ELEMENTS),
  debuff: Array.from({ length: quality - 1 }, (_, i) => 1 + ((seed + i) % CURSES)),
});

/** The room of a floor that no door has chosen. */
const usualRoom = (floor: number): TowerRoom =>
  roomOf(floor % BOSS_EVERY ? RoomKind.monsters + ((floor - 1) % 3) : RoomKind.boss, 1 + ((floor - 1) % 3), floor);

/** What a reset takes back. */
export const freshClimb = () => ({
  level: 0,
  /** By cleared floor: 1 once its reward is claimed. */
  claims: {} as Record<number, number>,
  rooms: {} as Record<number, TowerRoom>,
  /** Characters that aren't listed are unhurt. */
  bars: {} as PartyStatus,
  potions: { [POTIONS.life]: 3, [POTIONS.energy]: 3 } as Record<number, number>,
  blessings: [] as number[],
  revivalBlessings: [] as number[],
  /** The highest floor whose blessings were granted, the picks that are left, and the cards on the table. */
  blessedFloor: 0,
  picks: 0,
  offer: [] as number[],
});

const freshSeason = () => ({ ...freshClimb(), nandu: Difficulty.notChosen as number, savedFloor: NO_SAVED_FLOOR });

const midGame = () => ({
  level: 4,
  claims: { 1: 1, 2: 1, 3: 0, 4: 0 },
  blessings: [1, 2, 3, 4, 5, 1, 6, 7, 2, 8, 3, 9],
  blessedFloor: 4,
  nandu: 0,
  savedFloor: 4,
});

const progresses = perPlayer(({ isMidGame }) => ({
  ...freshSeason(),
  ...((isMidGame ? midGame() : {}) as object),
  /** A midnight. */
  seasonEnd: new Date(clock.wall()).setHours(24 * FIRST_SEASON_DAYS, 0, 0, 0),
  revivePotions: 1,
  no_tips: 0,
  /** The day on which the month card's reset was last used. */
  privilegeDay: -1,
}));

/** The progress of the present season. What was due in the last one comes by mail. */
export function towerProgress(player: Player) {
  const progress = progresses(player);
  if (clock.wall() < progress.seasonEnd) return progress;
  const rewards = collect([() => claimFloors(player, progress)]);
  const end = new Date(progress.seasonEnd);
  while (end.getTime() <= clock.wall()) end.setDate(end.getDate() + SEASON_DAYS);
  Object.assign(progress, freshSeason(), { seasonEnd: end.getTime() });
  mailRewards(player, '月神梦境', rewards);
  player.push(Cmd[12430], { id: Topic.seasonOver });
  return progress;
}

onDeed('heroSwapped', (player, swap) => {
  const progress = progresses(player);
  progress.bars = keptAfterSwap(progress.bars, swap);
});

type Progress = ReturnType<typeof progresses>;

const roomIn = ({ rooms }: Progress, floor: number): TowerRoom => rooms[floor] ?? usualRoom(floor);

export const roomAt = (player: Player, floor: number): TowerRoom => roomIn(towerProgress(player), floor);

/** Gives the rewards of cleared floors that still wait, of one floor or of all (0). Answers how many there were. */
export function claimFloors(player: Player, progress: Progress, only = 0): number {
  const { level, claims: gift_list, nandu } = progress;
  const floors = dueFloors({ level, gift_list }).filter((floor) => only === 0 || floor === only);
  const gifts = floors.map((floor) => {
    const { gift } = row('mSLD.parsePortalanta', roomIn(progress, floor).type);
    gift_list[floor] = 1;
    return row('mGift.parseData', giftAt(gift, nandu)).item;
  });
  if (gifts.length) award(player, gifts.join('|'));
  return gifts.length;
}

export const carried = (player: Player): Record<number, number> => {
  const { potions, revivePotions } = towerProgress(player);
  return { ...potions, [REVIVE_POTION]: revivePotions };
};

export function drawBlessings(count = CARDS): number[] {
  const drawn = new Set<number>();
  while (drawn.size < count)
    drawn.add(anyOf(BLESSINGS.filter(({ id, pinzhi }) => pinzhi !== LEGENDARY && !drawn.has(id))).id);
  return [...drawn];
}

function addDoors(floor: Floor, number: number): void {
  const next = number + 1;
  const kinds = [RoomKind.monsters, RoomKind.treasure, RoomKind.supply];
  const rooms =
    number === TOWER_FLOORS
      ? [{ type: portalOf(RoomKind.home, 1), shuxing: NO_ELEMENT, debuff: [] }]
      : kinds.map((kind, i) =>
          roomOf(next % BOSS_EVERY ? kind : RoomKind.boss, 1 + ((next + i) % 3), randomInt(0, ELEMENTS - 1)),
        );
  for (const [i, { type, shuxing, debuff }] of rooms.entries()) {
    const door: Door = { arg_1: type, arg_2: 0, arg_3: debuff, arg_4: shuxing };
    const { x, y } = floor.alongWay(DOOR_PLACES[i]!);
    floor.addEvent({ sj_type: EventKind.portal, x, y, ...door } as unknown as DungeonEventSlot);
  }
}

/** Null for a slot without a door. */
export function doorAt(run: Run, slot: unknown): Door | null {
  const event = run.floor.events[Number(slot)];
  return event?.sj_type === EventKind.portal ? (event as unknown as Door) : null;
}

export const isBossAlive = (run: Run): boolean => run.floor.monsters.some(({ rank }) => rank === 'boss');

/** The door decides the room of the next floor, and this one is won. */
export function enterDoor(run: Run, { arg_1, arg_3, arg_4 }: Door): void {
  const room = { type: Number(arg_1), shuxing: Number(arg_4), debuff: arg_3.map(Number) };
  towerProgress(run.player).rooms[run.mode.stage + 1] = room;
  run.end(true);
}

/** The next floor of the tower: one room whose monsters pay the dream points that open its doors. */
export function tower(player: Player): Mode {
  const progress = towerProgress(player);
  const { seasonEnd } = progress;
  const number = progress.level + 1;
  const room = roomAt(player, number);
  const { portal: kind, quality } = row('mSLD.parsePortalanta', room.type);
  const common = {
    level: 4 + 4 * number,
    power: (1 + 0.5 * progress.nandu) * (0.9 + 0.1 * quality),
    // The room tells its element, so that the party can be chosen against it.
    element: room.shuxing,
  };
  const small = (): MonsterPlan => ({ ...common, row: smallMonsterOf(number, randomInt(1, SMALL_KINDS)) });

  return {
    code: TOWER,
    stage: number,
    floors: 1,
    floorMessage: 12437,
    plan: () => ({ map: TOWER_MAP, record: { id: number } }),
    started(run) {
      const curses = room.debuff.map((id) => row('mSLD.parseBuffanta', id).buff);
      for (const id of [...progress.blessings, ...progress.revivalBlessings]) grantBoon(run, BLESSINGS[id - 1]!);
      for (const fighter of run.party.fighters) {
        const { hp = PERCENT, mp = PERCENT } = progress.bars[fighter.js_id] ?? {};
        for (const buff of curses) fighter.addBuff(buff, Infinity, BUFF_EFFECTS[buff]);
        fighter.hp = Math.ceil((fighter.maxhp * hp) / PERCENT);
        fighter.energy = Math.round((fighter.maxEnergy * mp) / PERCENT);
      }
      for (const [entry, num] of Object.entries(progress.potions)) supply(player, Number(entry), num);
      if (progress.blessedFloor < number) progress.picks += PICKS_A_FLOOR;
      progress.blessedFloor = number;
      player.set({ shilianta_energy: 0 });
    },
    floorBuilt(_, floor) {
      const places = PACKS[kind] ?? refuse('请求无效');
      addDoors(floor, number);
      for (const share of places) {
        const leader = share === places.at(-1) ? { ...small(), affix: number } : small();
        floor.addPack(floor.alongWay(share), [leader, small(), small()]);
      }
      if (kind === RoomKind.boss) floor.addPack(floor.alongWay(BOSS_PLACE), [{ ...common, row: bossOf(number) }]);
      if (kind === RoomKind.supply) floor.addEvent(routineRoom(floor.alongWay(0.52), Room.fountain, Fountain.life));
      if (kind === RoomKind.treasure) floor.addEvent(routineRoom(floor.alongWay(0.59), Room.egg));
    },
    killed(run, monster) {
      const points = Number(player.detail.shilianta_energy) + POINTS * monster.worth;
      player.set({ shilianta_energy: Math.min(row('mSLD.parseZoData', 1).ceiling, points) });
      dropSpoils(run, monster);
    },
    portal(run, slot) {
      const door = doorAt(run, slot);
      if (door?.arg_2 === 1) enterDoor(run, door);
      else player.push(Cmd[1505], { result: 1 });
    },
    ended(run, { get }) {
      // A floor of a season that has ended meanwhile counts for nothing.
      if (towerProgress(player).seasonEnd !== seasonEnd) return;
      Object.assign(progress.bars, run.party.statusAfter(!!get));
      for (const entry of [POTIONS.life, POTIONS.energy]) progress.potions[entry] = player.count(entry, RUN_BAG);
      if (!get) return;
      progress.level = number;
      progress.claims[number] = 0;
    },
  };
}
