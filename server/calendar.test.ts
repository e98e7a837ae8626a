/*
 * Checks which events each season's server runs, that notices and refusals follow them, and what
 * starts over at midnight. Tests set a manual clock before they create a server or a player,
 * because dates are read from it. They then move time in two ways: `advance` lets it pass in the
 * game, while a new `wallStart` makes the date jump, mostly while a player is away. Tests of later
 * builds also reset the modules, so whatever they use has to be imported again after that.
 */
import { expect, test, vi } from 'vitest';
import { EVENT_NAMES } from '#content/tables/kit/calendar';
import type { TableSource } from '#content/tables/kit/table';
import { ManualClock, setClock } from '@/engine/clock';
import { type Event, eventOf, isTimely, needEvent, switchEvent } from './calendar';
import { GameServer } from './GameServer';
import { home } from './home/home';
import { modulesIn } from './modules';
import type { Player } from './Player';
import type { SeasonName } from './seasons';
import { rows } from './tables';
import { type TestPlayer, testPlayer } from './testPlayer';

const YEAR = 365;
const DAY = 86_400_000;
/** The genre of the notices that lead to an event. */
const EVENT_NOTICE = 203;

/** What runs on a server: the ids of the city's events, and how many activities of the list. */
async function running(season: SeasonName, enter = testPlayer) {
  const one: TestPlayer = await enter({}, 'test', season);
  one.ask(1400, {});
  // Imported here and not at the top: after `buildIn` has reset the modules, the clock in use
  // belongs to the new set, and the one imported above would be another.
  ((await import('@/engine/clock')).clock as ManualClock).advance(1);
  const open = Object.values(one.ask(2037, {})!.list).filter(({ status }) => status === 1);
  // Type 1 means that the event itself runs. Lasting forms have type 2 and drop out, so "dusk"
  // gives 2, 5 and 8 although the doors of 3 and 6 are open there, too.
  const city = one.last(12000)!.list.filter(({ type }) => type === 1);
  return [city.map(({ id }) => id), open.length];
}

/** Each build of the tables has modules of its own. */
async function buildIn<T>(days: number, use: () => Promise<T>): Promise<T> {
  const clock = new ManualClock();
  clock.wallStart += days * DAY;
  // The order matters: the time has to be set and the old modules dropped before `use` imports the
  // tables, or it would get those of an earlier build.
  vi.stubEnv('TABLES_TIME', new Date(clock.wall()).toISOString());
  vi.resetModules();
  (await import('@/engine/clock')).setClock(clock);
  return use().finally(() => vi.unstubAllEnvs());
}

/**
 * City events by id, then the number of listed activities. Only "dusk" runs the list: 3 + 10 + 2 +
 * 13 = 28 entries.
 */
const SEASONS = [
  ['dusk', [2, 5, 8], 28],
  ['sands', [7], 0],
  ['crimson', [1], 0],
  ['gods', [4], 0],
  ['isles', [3], 0],
] as const;

test.each(SEASONS)('on the server "%s" its own events run', async (season, city, listed) => {
  setClock(new ManualClock());
  expect(await running(season)).toEqual([city, listed]);
});

test('each event runs on a server, and its notice goes with it', async () => {
  setClock(new ManualClock());
  const { player } = await testPlayer();
  // The name "listed" stands for the dates that all numbered activities share, so it is no event
  // to switch.
  const events = EVENT_NAMES.filter((name): name is Exclude<typeof name, 'listed'> => name !== 'listed');
  const servers = SEASONS.map(([season]) => ({ server: new GameServer(season) }));
  const idle = events.filter((event) => !servers.some((one) => eventOf(one, event).isOpen));
  // Its lasting form alone is open.
  expect(idle).toEqual(['ruinedDomain']);
  const notices = rows('mGonggao.parseNotice').filter((one) => one.genre === EVENT_NOTICE && one.clickTarget);
  const told = () => notices.filter((notice) => isTimely(player, notice)).map(({ title }) => title);
  expect(told().length).toBeGreaterThan(5);
  // The opening and activity 1002 have notices but no names among the events, so they are added by
  // hand. The empty result below also proves that each of these notices is tied to an event, since
  // `isTimely` lets an unknown target through.
  for (const event of ['opening', 1002, ...events] satisfies Event[]) switchEvent(player.server, event, false);
  expect(told()).toEqual([]);
});

test('the next season is announced everywhere but on the server whose season it is', () => {
  const preview = rows('mGonggao.parseNotice').find(({ clickTarget }) => clickTarget === 'yugao')!;
  // `isTimely` reads nothing but the server for a preview, so a bare object will do as the player.
  const told = SEASONS.filter(([season]) => isTimely({ server: new GameServer(season) } as Player, preview));
  expect(told.map(([season]) => season)).toEqual(['dusk', 'sands', 'crimson', 'isles']);
});

test('tables that are built a year later show the same events, and no date of the year before', async () => {
  const enter = async () => running('dusk', (await import('./testPlayer')).testPlayer);
  expect(await buildIn(YEAR, enter)).toEqual([[2, 5, 8], 28]);
  const dates = async () => {
    const tables = await modulesIn<{ default: TableSource }>('content/tables');
    // Lists each cell that holds a date of this century as "table.column: value". Years that begin
    // with 2000 are left out, so such dates may stay the same in both builds.
    return Object.entries(tables).flatMap(([name, { default: table }]) =>
      table.rows.flatMap((row) =>
        Object.entries(row)
          .filter(([, cell]) => /\b20(?!00)\d\d[-/]\d\d?[-/]\d/.test(String(cell)))
          .map(([column, cell]) => `${name}.${column}: ${cell}`),
      ),
    );
  };
  // One build after the other, as both change the same environment variable and module registry.
  const [before, after] = [await buildIn(0, dates), await buildIn(YEAR, dates)];
  expect(before.length).toBeGreaterThan(10);
  // Both lists have the same order, so equal texts at one index are a date that did not move with
  // the build. The check above keeps empty lists from passing.
  expect(after.filter((date, i) => date === before[i])).toEqual([]);
});

test('midnight passes in the game: days advance, and what starts over each day is sent', async () => {
  const clock = setClock(new ManualClock());
  const one = await testPlayer({}, 'test', 'isles');
  one.comeBack('reload');
  expect(one.last(1400)).toMatchObject({ day_reg: 3, login_day: 3 });
  one.ask(3516, { type: 1 });
  // Wall time is `wallStart` plus `now`, hence the subtraction. The clock then shows 23:59:59; 500
  // ms later it is still the same day, and another 1500 ms lead to one second past midnight.
  clock.wallStart = new Date(clock.wall()).setHours(23, 59, 59, 0) - clock.now;
  clock.advance(500);
  expect(one.last(3516)).toMatchObject({ today: 1 });
  clock.advance(1500);
  expect(one.last(3516)).toMatchObject({ today: 0 });
  expect(one.player.detail).toMatchObject({ day_reg: 4, login_day: 4 });
  // Three days away count as one day of play.
  one.session.close();
  clock.wallStart += 3 * DAY;
  one.comeBack('reload');
  expect(one.last(1400)).toMatchObject({ day_reg: 7, login_day: 5 });
});

test('the gold list counts no days before a player was new, nor those on which he was away', async () => {
  const clock = setClock(new ManualClock());
  const days = async (account: string) => (await testPlayer({}, account)).ask(2032, { type: 0 });
  expect(await days('newcomer')).toMatchObject({ login_day: 1, event_days: 2 });
  // The event is in its second day for both accounts, but the newcomer has been there for one of
  // them. Three days later the event is in day 5, while the single return makes 2 + 1 = 3 days of
  // play.
  expect(await days('test')).toMatchObject({ login_day: 2, event_days: 2 });
  // He looks at the list only when he is back.
  const one = await testPlayer();
  one.comeBack('reload');
  one.session.close();
  clock.wallStart += 3 * DAY;
  one.comeBack('reload');
  expect(one.ask(2032, { type: 0 })).toMatchObject({ login_day: 3, event_days: 5 });
});

test('a client that sleeps through midnight and connects again is told what has started over', async () => {
  const clock = setClock(new ManualClock());
  const one = await testPlayer();
  one.comeBack('reload');
  one.ask(3516, { type: 1 });
  one.session.close();
  clock.wallStart += DAY;
  // Unlike a reload, this goes on with the client's old state, so the server has to send the new
  // count unasked.
  one.comeBack('reconnect');
  clock.advance(1500);
  expect(one.last(3516)).toMatchObject({ today: 0 });
});

test('what a player has used up is there again the next day, also for one who was away at midnight', async () => {
  const clock = setClock(new ManualClock());
  const one = await testPlayer({ goods: { 210002: 1000 } });
  home(one.player).hasCard = true;
  const used = () => [one.ask(1400, {})!['tili_check_cishu'], one.ask(12641, {})!.freetoday];
  one.comeBack('reload');
  one.ask(12642, { type: 1 });
  one.ask(12370, {});
  expect(used()).toEqual([1, 1]);
  // He is offline when the date changes, so the counters have to start over on his return.
  one.session.close();
  // Midnight in places that are ahead of or behind Greenwich, too.
  clock.wallStart = new Date(clock.wall()).setHours(24, 0, 1, 0) - clock.now;
  one.comeBack('reload');
  expect(used()).toEqual([0, 0]);
});

test('the server ends an event: the client hears of it, and requests are refused', async () => {
  setClock(new ManualClock());
  const one = await testPlayer({}, 'test', 'gods');
  const { player, server } = one;
  expect(needEvent(player, 'lingJian')).toMatchObject({ isOpen: true, day: 4 });
  switchEvent(server, 'lingJian', false);
  expect(one.last(12000)!.list).toContainEqual({ id: 4, type: 0 });
  expect(() => needEvent(player, 'lingJian')).toThrow('活动已经结束了');
  // The same player passed at the higher level, so now it is the level that shuts him out. The
  // other message shows that the event itself is open again.
  player.set({ level: 19 });
  switchEvent(server, 'lingJian', true);
  expect(() => needEvent(player, 'lingJian')).toThrow('活动暂未开启');
});
