import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { freshModules } from '../kit/freshModules';
import type { Language } from '../kit/languages';
import { allScreens, type Screen, select } from './catalogue';

/** There is one test file for each shard, so that they run side by side. */
const SHARDS = 24;
const GROUP_SIZE = 40;
const TIMEOUT = 600_000;

/** Set by `npm run screens`: the names that were asked for. They all run in the first shard. */
const names: string[] = JSON.parse(process.env.SCREENS ?? '[]');
/** Set by the complete run, which has a third language and looks at screens of other shapes too. */
const isComplete = process.env.COMPLETE === '1';
const languages = (process.env.SCREEN_LANGUAGES ?? (isComplete ? 'cn,en,cht' : 'cn,en')).split(',') as Language[];

let isUsed = false;

/** A client and a server of their own, with every singleton new. */
export async function freshClient(
  language: Language,
  { fromLogin, server }: Partial<Screen> = {},
  tapped = new Set<string>(),
) {
  if (isUsed) freshModules();
  isUsed = true;
  const { startGame } = await import('../kit');
  const { visit, watchLog } = await import('./visit');
  const { leaksOf } = await import('./leakRounds');
  const catalogue = await import('./catalogue');
  const { Taps } = await import('./taps');
  const onEntry: string[] = [];
  const unwatch = watchLog((fault) => onEntry.push(fault));
  const game = await startGame({ server, language, ...(fromLogin ? { account: false } : { content: true }) });
  // Before any window opens, since it may read the screen's shape only then.
  if (isComplete && language === 'cht') (await import('./shapes')).takeShape('on a long screen with a notch');
  /** What the sample server has met with since the last call. */
  const serverFaults = (): string[] => {
    const unanswered = [...game.server.unanswered].map((cmd) => `the request ${cmd} has no handler`);
    game.server.unanswered.clear();
    return [...unanswered, ...game.errors.splice(0)];
  };
  onEntry.push(...serverFaults().map((fault) => `entering: ${fault}`));
  const all = await catalogue.allScreens();
  const taps = new Taps(tapped, catalogue.moduleClasses(), serverFaults);
  return {
    onEntry,
    screens: catalogue.select(all, names),
    audit: async (screen: Parameters<typeof visit>[0], inShapes = false) => [
      ...(await visit(screen, undefined, inShapes)),
      ...serverFaults().map((fault) => `${screen.id}: ${fault}`),
    ],
    leaks: (screen: Parameters<typeof visit>[0]) => leaksOf(screen).finally(() => serverFaults()),
    taps: (screen: Parameters<typeof visit>[0]) => taps.on(screen),
    stop: () => game.stop().finally(unwatch),
  };
}

/** Declares the tests of one shard: each screen in each language, and each window for leaks. */
export async function auditShard(shard: number): Promise<void> {
  const screens = select(await allScreens(), names);
  const groups = [...new Set(screens.map(({ group }) => group))].flatMap((group) => {
    const own = screens.filter((screen) => screen.group === group);
    const count = Math.ceil(own.length / GROUP_SIZE);
    return Array.from({ length: count }, (_, i) => ({ group, own: own.slice(i * GROUP_SIZE, (i + 1) * GROUP_SIZE) }));
  });
  const runs = languages.flatMap((language) => groups.map((group) => ({ ...group, language })));
  for (const [index, { group, own, language }] of runs.entries()) {
    if (!names.length && index % SHARDS !== shard) continue;
    describe(`${group}, ${language}`, { timeout: TIMEOUT }, () => {
      // Its texts are the longest, and one language shows what a shape breaks.
      const inShapes = isComplete && language === 'en';
      let client: Awaited<ReturnType<typeof freshClient>>;
      const tapped = new Set<string>();
      const find = (id: string) => client.screens.find((screen) => screen.id === id)!;
      beforeAll(async () => {
        client = await freshClient(language, own[0], tapped);
      }, TIMEOUT);
      afterAll(async () => {
        await client.stop();
        // Let go of the client: the test runner keeps these functions until the process ends.
        client = undefined!;
      });

      if (index === 0 && !names.length) test('entering the game', () => expectNone(client.onEntry));
      for (const { id } of own) test(id, async () => expectNone(await client.audit(find(id), inShapes)));
      for (const { id, repeats } of language === languages[0] ? own : []) {
        if (repeats) test(`${id} leaves nothing behind`, async () => expectNone(await client.leaks(find(id))));
      }
      // The taps come last: what they buy or send is gone for the other tests.
      const tapAll = async (id: string): Promise<string[]> => {
        const faults: string[] = [];
        for (let count = -1; ; ) {
          const { faults: found, stuck } = await client.taps(find(id));
          faults.push(...found.map((fault) => `${id}: ${fault}`));
          if (stuck && tapped.size === count) faults.push(`${id}: ${stuck}`);
          if (!stuck || tapped.size === count) return faults;
          count = tapped.size;
          await client.stop();
          client = await freshClient(language, own[0], tapped);
        }
      };
      for (const { id, fromLogin } of language === languages[0] ? own : []) {
        if (!fromLogin) test(`${id} answers every tap`, async () => expectNone(await tapAll(id)));
      }
    });
  }
}

function expectNone(faults: readonly string[]): void {
  if (faults.length) expect.fail(faults.join('\n'));
}
