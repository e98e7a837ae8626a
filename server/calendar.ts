import { datesOf, EVENT_NAMES, type EventName } from '#content/tables/kit/calendar';
import { toTime } from '@/config/archive/cells';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { eventHandlers, perServer } from './api';
import { dayOf, openingOf } from './days';
import type { GameServer } from './GameServer';
import { refuse, row } from './kit';
import type { Player } from './Player';
import type { SeasonName } from './seasons';
import { nextWeek } from './shop/Purchases';
import { dungeonRecord } from './world/modes/dungeon';

/**
 * Which event runs on which server, and when. Handlers ask `eventOf` and `needEvent`, tests and scenes end an event with
 * `switchEvent`.
 */

/** An event by its name, or an activity by its number in the server's list (2037). */
export type Event = Exclude<EventName, 'listed'> | 'opening' | number;

const OPENING_DAYS = 7;

const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** The pages of the activity window, the two festival boxes, and the panels of the box that the server fills. */
const LISTED = [...numbers(1, 3), ...numbers(5, 14), 1001, 1002, ...numbers(3001, 3013)];

const RUNNING: Readonly<Record<SeasonName, readonly Event[]>> = {
  dusk: [
    ...(['diceBoard', 'festivalBox', 'autumn', 'goldList', 'carnival', 'pointsTreasure'] as const),
    ...(['luckyDrops', 'eventReturn', 'homePass', 'starryPass'] as const),
    ...LISTED,
  ],
  sands: ['sands', 'homePass', 'pilgrimPass'],
  crimson: ['xingHong', 'homePass', 'expeditionPass'],
  gods: ['lingJian', 'homePass', 'pilgrimPass'],
  isles: ['fogIsland'],
};

/** Events with a lasting form, which is open on every server. */
const LASTING: readonly Event[] = ['diceBoard', 'fogIsland', 'ruinedDomain'];

/** The ids of the city's events. */
const CITY_EVENTS = {
  xingHong: 1,
  diceBoard: 2,
  fogIsland: 3,
  lingJian: 4,
  festivalBox: 5,
  ruinedDomain: 6,
  sands: 7,
  autumn: 8,
} as const;
const CLOSED = 0;
const RUNS = 1;
const LASTS = 2;

/** Keys of the dates of the events that have no number. */
const DATED = {
  ...{ carnival: '2_*', goldList: '3_*', pointsTreasure: '11_*_1' },
  luckyDrops: '14_*',
} as const;

export interface EventState {
  isOpen: boolean;
  /** It runs, or has ended and its shop, its ranking and its pass are still open: the city keeps its door. */
  isThere: boolean;
  /** Milliseconds: start, end, and the close of its ranking. */
  start: number;
  end: number;
  close: number;
  /** The number of today, from 1 on the day on which it begins. */
  day: number;
}

const running = perServer(({ season }) => new Set<Event>(['opening', ...RUNNING[season]]));

const DATES = Object.fromEntries(EVENT_NAMES.map((name) => [name, Object.values(datesOf(name)).map(toTime)]));

/** Milliseconds, as in `EventState`. */
function datesOn({ season }: GameServer, event: Event): [start: number, end: number, close: number] {
  if (event === 'opening') {
    const start = new Date(openingOf(season));
    const end = new Date(start).setDate(start.getDate() + OPENING_DAYS);
    return [start.getTime(), end, end];
  }
  return DATES[typeof event === 'number' ? 'listed' : event] as [number, number, number];
}

export function eventOf({ server }: { server: GameServer }, event: Event): EventState {
  const [start, end, close] = datesOn(server, event);
  const now = clock.wall();
  const hasBegun = running(server).has(event) && start <= now;
  const isThere = hasBegun && now < Math.max(end, close);
  return { isOpen: hasBegun && now < end, isThere, start, end, close, day: dayOf(start) };
}

let isLate = false;

/** Does something that claims rewards of events, also of those that are over. */
export function claimLate(work: () => void): void {
  isLate = true;
  try {
    work();
  } finally {
    isLate = false;
  }
}

/** The event's state. Refuses the request when neither the event nor its lasting form is open to the player. */
export function needEvent(player: Player, event: Event): EventState {
  if (isLate) return eventOf(player, event);
  if (!eventOf(player, event).isOpen && !LASTING.includes(event)) refuse('活动已经结束了');
  return needDoor(player, event);
}

/** The same for what stays open after the event, such as its shop, and then closes, too. */
export function needDoor(player: Player, event: Event): EventState {
  const state = eventOf(player, event);
  if (!state.isThere && !LASTING.includes(event)) refuse('活动已经结束了');
  return isUnlocked(player, event) ? state : refuse('活动暂未开启');
}

/** The city's events ask for a level, a stage of the dungeon or a floor of the abyss, as their table says. */
export function isUnlocked(player: Player, event: Event): boolean {
  const id = CITY_EVENTS[event as keyof typeof CITY_EVENTS];
  if (!id) return true;
  const [kind, value = ''] = row('huodongRule.parse_hd_time', id).open.split('|');
  const { level, shenyuan_highest = 0 } = player.detail;
  const { dxc_highest_zhoumu, dxc_highest_zhangjie, dxc_highest_guanqia } = dungeonRecord(player);
  const [chapter = 0, stage = 0] = value.split(';').map(Number);
  if (kind === '1') return level >= Number(value);
  if (kind === '3') return Number(shenyuan_highest) >= Number(value);
  return dxc_highest_zhoumu > 1 || 10 * dxc_highest_zhangjie + dxc_highest_guanqia >= 10 * chapter + stage;
}

/** Begins or ends an event on a server, within its dates, and tells everybody there. */
export function switchEvent(server: GameServer, event: Event, isOn: boolean): void {
  if (isOn) running(server).add(event);
  else running(server).delete(event);
  for (const player of server.players.values()) tellEvents(player);
}

const seconds = (ms: number): number => Math.round(ms / 1000);

/** The events that the city shows. */
export function cityEvents(player: Player): AnswerOf<12000> {
  const list = Object.entries(CITY_EVENTS).map(([name, id]) => {
    const event = name as keyof typeof CITY_EVENTS;
    const { isOpen, isThere } = eventOf(player, event);
    if (LASTING.includes(event)) return { id, type: isOpen ? RUNS : LASTS };
    return { id, type: isThere ? RUNS : CLOSED };
  });
  return { list };
}

export function listedActivities(player: Player): AnswerOf<2037> {
  const entries = LISTED.map((id) => {
    const { isOpen, start, end } = eventOf(player, id);
    return [id, { status: Number(isOpen), start: seconds(start), end: seconds(end) }];
  });
  return { list: Object.fromEntries(entries) };
}

export function eventDates(player: Player): AnswerOf<3500> {
  const entries = Object.entries(DATED).flatMap(([name, key]) => {
    const { isOpen, start, end } = eventOf(player, name as keyof typeof DATED);
    if (!isOpen) return [];
    return [
      [key.replace('*', 'start'), seconds(start)],
      [key.replace('*', 'end'), seconds(end)],
    ];
  });
  // The wheel starts over each week, on every server.
  return { ...Object.fromEntries(entries), '12_end_1': seconds(nextWeek()) };
}

/** Windows that only the notice board opens, by module key. */
const NOTICED: Readonly<Record<string, Event>> = {
  threeday: 'opening',
  chunjiehuodong: 1002,
  huodongzailin: 'eventReturn',
  jifenduobao: 'pointsTreasure',
  jinbangtiming: 'goldList',
  jierikuanghuan: 'carnival',
  baolv: 'luckyDrops',
};

/** The window that announces the next season, and the event that it announces. */
const PREVIEW = 'yugao';
const PREVIEWED: Event = 'lingJian';

/** Whether the board shows a notice: one that leads to an event goes with it, and a preview goes before its event comes. */
export function isTimely(player: Player, { clickTarget = '' }: { clickTarget?: string }): boolean {
  if (clickTarget === PREVIEW) return !running(player.server).has(PREVIEWED);
  const event = NOTICED[clickTarget];
  return event === undefined || eventOf(player, event).isOpen;
}

export function tellEvents(player: Player): void {
  player.push(Cmd[12000], cityEvents(player));
  player.push(Cmd.req2037, listedActivities(player));
  player.push(Cmd.req3500, eventDates(player));
  for (const hear of eventHandlers) hear(player);
}
