import type { EventRun, StoryLineRow, StoryObjectRow } from '@/config/tables/MapStoryConfig';
import { waymarkTowards } from './waymarks';

/** The words in which the novice story is written. They collect the rows of its tables. */

export const EVENT_ROWS: EventRun[] = [];
export const LINE_ROWS: StoryLineRow[] = [];
export const OBJECT_ROWS: StoryObjectRow[] = [];

type Argument = number | string;

/** A row, given the id of the row that follows it; one that takes time passes that id on as an argument. */
export type Step = (then: string) => { name: string; type: number; args: Argument[]; next?: string };

/** An object type that is shown in full size. */
const PROP = 3;
const FIRST_FREE_ROW = 1000;
const READING = { base: 1300, aCharacter: 110 };
let lastRow = FIRST_FREE_ROW;

/** Writes the steps as rows under a given first id. */
export function entry(id: string, ...[first, ...rest]: Step[]): string {
  if (!first) return '';
  const { name, type, args, next = '' } = first(script(...rest));
  const [arg1 = '', arg2 = '', arg3 = ''] = args;
  EVENT_ROWS.push({ id, next, arg1, arg2, arg3, name, type, g: '' });
  return id;
}

/** Writes the steps as rows, and answers the id of the first. */
export const script = (...steps: Step[]): string => (steps.length ? entry(String(++lastRow), ...steps) : '');

const instant =
  (name: string, type: number, ...args: Argument[]): Step =>
  (next) => ({ name, type, args, next });
const lasting =
  (name: string, type: number, ...args: Argument[]): Step =>
  (then) => ({ name, type, args: [...args, then] });

function lines(texts: readonly string[]): number {
  const first = LINE_ROWS.length + 1;
  for (const [i, wenan] of texts.entries()) {
    const next = i + 1 < texts.length ? first + i + 1 : 0;
    LINE_ROWS.push({ id: first + i, next, wenan, time: READING.base + READING.aCharacter * wenan.length });
  }
  return first;
}

/** Slots of the party. */
export const HERO = 0;
export const COMPANION = 1;
/** What the finger can point at. */
export const Button = { potion: 1, battleSkill: 2, ultimate: 3 } as const;

export const ifOpen = (story: number, open: string, done = '') => instant('ifOpen', 1, story, open, done);
export const wait = (ms: number) => lasting('wait', 2, ms);
export const together = (...rows: string[]) => instant('together', 3, rows.join(';'));
/** Only while the story is open. */
export const place = (story: number, object: number) => instant('place', 4, story, '', object);
export const ifBossBeaten = (row: string) => instant('ifBossBeaten', 5, 1, '', row);
export const done = (story: number) => instant('done', 6, story);
export const runBeside = (slot: number, dx: number, dy: number, ms: number) =>
  lasting('runBeside', 7, [slot, 0, dx, dy, ms].join(';'));
export const remove = (object: number) => instant('remove', 8, object);
export const runTo = (object: number, face: 1 | -1, x: number, y: number, ms: number) =>
  lasting('runTo', 9, [object, 'walk', face, x, y, ms].join(';'));
export const objectSays = (object: number, ...texts: string[]) => lasting('objectSays', 10, object, lines(texts));
export const says = (slot: number, ...texts: string[]) => lasting('says', 11, slot, lines(texts));
export const objectPlays = (object: number, action: string) => lasting('objectPlays', 12, object, action);
export const plays = (slot: number, action: string) => lasting('plays', 13, slot, action);
export const stands = (slot: number) => instant('stands', 13, slot, 'idle');
export const tip = (text: string) => instant('tip', 14, 1, text);
export const showJoystick = instant('showJoystick', 14, 3);
export const controls = (on: boolean) => instant('controls', 14, 4, Number(on));
/** The three pop-ups go on with a `done` step, and only when the player has answered. */
export const choice = (id: number) => lasting('choice', 14, 5, id);
export const blessings = (object: number) => lasting('blessings', 14, 7, object);
export const spring = (object: number) => lasting('spring', 14, 8, object);
/** A picture guide. What follows it runs at once. */
export const guide = (id: number) => instant('guide', 14, 9, id);
export const finger = (button: number) => instant('finger', 14, 11, button);
export const learn = (slot: number, skill: number) => instant('learn', 16, 1, slot, skill);
export const toNextLayer = instant('toNextLayer', 16, 3, 1);
export const toSettlement = instant('toSettlement', 16, 3, 2);
export const appears = (slot: number, shown: boolean) => instant('appears', 16, 5, slot, Number(shown));

/** Listeners: the first step of an object's script. */
export const whenNear = instant('whenNear', 17, 1);
export const whenBossBeaten = lasting('whenBossBeaten', 17, 2, 1);
export const whenArmed = lasting('whenArmed', 17, 2, 1001);
export const blocksTheWay = instant('blocksTheWay', 17, 3);
export const whenHalfDead = lasting('whenHalfDead', 17, 4, '');

interface Look extends Partial<Pick<StoryObjectRow, 'longgu' | 'dtxtbq' | 'quanshui' | 'cifu' | 'type'>> {
  /** Its cell, and half the size of its area. */
  at?: readonly [x: number, y: number, reach: number];
}

/** A trigger object with its script; without a look it is only a listener. */
export function object(id: number, { at: [x, y, fanwei] = [0, 0, 0], ...look }: Look, ...steps: Step[]): void {
  const plain = { type: PROP, longgu: '', dtxtbq: '', quanshui: '', cifu: '' };
  OBJECT_ROWS.push({ ...plain, ...look, id, pos: `${x};${y}`, fanwei, biaoqian: script(...steps) });
}

/** Beyond the ids that the minimap has pictures for. */
let lastWaymark = 2000;

/** Places an arrow on each cell but the last, pointing at the next one, while the story is open. */
export function trail(story: number, ...cells: (readonly [x: number, y: number])[]): Step[] {
  return cells.slice(0, -1).map(([x, y], i) => {
    const [toX, toY] = cells[i + 1]!;
    const longgu = String(waymarkTowards(toX - x, toY - y));
    object(++lastWaymark, { longgu, at: [x, y, 0] }, instant('nothing', 15));
    return place(story, lastWaymark);
  });
}
