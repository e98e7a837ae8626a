import { beforeEach, expect, test } from 'vitest';
import { type EditedTeam, TeamBook, type TeamMap } from './TeamBook';

const team = (...js: number[]) => ({
  name: '',
  js: Object.fromEntries(js.map((id, i) => [i + 1, id])),
  pet: { 1: 10 * js[0]! },
  skill: { 1: 7 },
  equip: { 1001: 500 },
  jiayuan_jz_id: 1,
});

/** A server that stores what it is sent, and answers when it is told to. */
let server: Record<number, ReturnType<typeof team>>;
let sent: [number: number, team: EditedTeam][];
let book: TeamBook;
/** A team that it doesn't take. */
let refused = 0;
let awaited = 0;
const answer = () => {
  awaited = Math.max(0, awaited - 1);
  book.load(structuredClone(server) as TeamMap);
};
const saved = () => sent.splice(0).map(([number]) => number);
const heroes = (number: number) => Object.values(book.teamOf(number).js);

beforeEach(() => {
  server = { 1: team(1, 2, 3), 2: team(4, 5, 6), 3: team(7, 8) };
  sent = [];
  refused = awaited = 0;
  book = new TeamBook(
    (number, { js, pet, skill, equip, plan }) => {
      awaited++;
      sent.push([number, book.teamOf(number)]);
      if (number !== refused)
        server[number] = { name: book.nameOf(number), js, pet, skill, equip, jiayuan_jz_id: plan } as never;
    },
    () => {},
    () => awaited > 0,
  );
  answer();
});

test('a character leaves its former team first, and is never in two', () => {
  book.change(1, { js: { 1: 1, 2: 5, 3: 6 } });
  expect([saved(), heroes(1), heroes(2)]).toEqual([[2], [1, 5, 6], [4]]);
  answer();
  expect([saved(), heroes(1)]).toEqual([[1], [1, 5, 6]]);
  answer();
  expect([saved(), Object.values(server[1]!.js), Object.values(server[2]!.js)]).toEqual([[], [1, 5, 6], [4]]);
});

test('a server may tell the ids as text', () => {
  const asText = (_: string, value: unknown) => (typeof value === 'number' ? String(value) : value);
  book.load(JSON.parse(JSON.stringify(server, asText)));
  book.change(1, { equip: { 1001: 500 } });
  expect(saved()).toEqual([]);
  book.change(1, { js: { 1: 1, 2: 5, 3: 6 } });
  expect([saved(), heroes(1), heroes(2)]).toEqual([[2], [1, 5, 6], [4]]);
});

test('who was given up for a team that the server refuses comes back', () => {
  refused = 1;
  book.change(1, { js: { 1: 5, 2: 7 } });
  for (let i = 0; i < 4; i++) answer();
  expect([1, 2, 3].map(heroes)).toEqual([
    [1, 2, 3],
    [4, 5, 6],
    [7, 8],
  ]);
  expect([1, 2, 3].map((number) => Object.values(server[number]!.js))).toEqual([1, 2, 3].map(heroes));
});

test.each<[string, Parameters<TeamBook['change']>[1], number[]]>([
  ['from two teams', { js: { 1: 4, 2: 7 }, pet: { 1: 40 } }, [2, 3, 1]],
  ['with characters of its own and a pet of another team', { js: { 1: 2 }, pet: { 1: 40 } }, [2, 1]],
  ['that is empty', { js: {} }, [1]],
  ['with skills and equipment of other teams', { skill: { 1: 8 }, equip: { 1001: 500, 1002: 501 } }, [1]],
  ['that is the team itself', { js: { 1: 1, 2: 2, 3: 3 } }, []],
])('a preset %s', (_, change, order) => {
  book.change(1, change);
  const numbers = saved();
  for (let i = 0; i < 3; i++) {
    answer();
    numbers.push(...saved());
  }
  expect(numbers).toEqual(order);
});

test('a further change of several teams drops what was not sent of the first', () => {
  book.change(1, { js: { 1: 1, 2: 4 } });
  book.change(3, { js: { 1: 7, 2: 5 } });
  expect(saved()).toEqual([2, 2]);
  answer();
  answer();
  answer();
  expect([saved(), heroes(1), heroes(2), heroes(3)]).toEqual([[3], [1, 2, 3], [6], [7, 5]]);
});

test('what is changed while a save is on its way stays on the screen, and is what gets saved', () => {
  book.change(1, { js: { 1: 1, 2: 4 } });
  book.change(1, { skill: { 1: 9 } });
  book.setPlan(1, 3);
  expect(server[1]).toMatchObject({ js: { 1: 1, 2: 4 }, skill: { 1: 9 }, jiayuan_jz_id: 3 });
  const old = structuredClone(server) as TeamMap;
  book.change(1, { skill: { 1: 5 } });
  book.load(old);
  expect(book.teamOf(1).skill).toEqual({ 1: 5 });
  while (awaited) answer();
  expect(book.teamOf(1)).toMatchObject({ js: { 1: 1, 2: 4 }, skill: { 1: 5 }, plan: 3 });
});

test('two characters change teams, one after the other, before the first answer', () => {
  book.change(1, { js: { 1: 1, 2: 5, 3: 3 } });
  book.change(2, { js: { 1: 4, 2: 2, 3: 6 } });
  // The second team can't have its new member before the first has let go.
  expect(saved()).toEqual([2, 1, 2]);
  while (awaited) answer();
  expect([heroes(1), heroes(2)]).toEqual([
    [1, 5, 3],
    [4, 2, 6],
  ]);
});

test('who was taken from a team and replaced before the answer does not come back to it', () => {
  book.change(1, { js: { 1: 1, 2: 4 } });
  book.change(1, { js: { 1: 1, 2: 2 } });
  while (awaited) answer();
  expect([heroes(1), heroes(2)]).toEqual([
    [1, 2],
    [5, 6],
  ]);
});

test('who leaves sends all that still waits, in its order and once', () => {
  book.change(1, { js: { 1: 1, 2: 4, 3: 7 } });
  book.flush();
  expect([saved(), Object.values(server[1]!.js)]).toEqual([
    [2, 3, 1],
    [1, 4, 7],
  ]);
  answer();
  expect(saved()).toEqual([]);
});

test('a player without any team can make the first', () => {
  const fresh = new TeamBook(
    (number) => sent.push([number, fresh.teamOf(number)]),
    () => {},
    () => awaited > 0,
  );
  expect(fresh.isLoaded).toBe(false);
  fresh.load({});
  expect(fresh.isLoaded).toBe(true);
  fresh.change(1, { js: { 1: 5 } });
  expect(saved()).toEqual([1]);
});

test('a record without characters leaves them, and one without a place empties it', () => {
  const { js: _, ...rest } = server[2]!;
  book.load({ 1: { ...server[1]!, js: { 1: 1, 2: 0 } }, 2: rest } as unknown as TeamMap);
  expect([heroes(1), heroes(2), heroes(3)]).toEqual([[1], [4, 5, 6], [7, 8]]);
});

test('a name of its own moves with a team, and a default name stays with its floor', () => {
  book.rename(1, 'Raid');
  book.setPlan(2, 2);
  answer();
  const names = () => [1, 2, 3].map((number) => book.nameOf(number));
  const moved = (a: number, b: number) => {
    [server[a], server[b]] = [server[b]!, server[a]!];
    answer();
    return names();
  };
  const before = names();
  expect(moved(2, 3)).toEqual(before);
  expect(moved(1, 2)).toEqual([before[1]!.replace('2', '1'), 'Raid', before[2]]);
});
