/*
 * Plays a new account from the first plot to the line-up window, tapping where the finger points.
 * The page is loaded a second time halfway, in English, and the steps seen on both pages are
 * joined into one list, which must run from 101 to 108 without a gap or a repeat.
 */
import { afterEach, expect, test } from 'vitest';
import { Device, type Page } from '#test/kit/reload';

/** A new player in the city, who does nothing but follow the finger. */

const loadKit = async () => ({ ...(await import('#test/kit/newPlayer')), ...(await import('#test/kit/guides')) });
type Kit = Awaited<ReturnType<typeof loadKit>>;

let device: Device<Kit>;
let page: Page<Kit>;
afterEach(() => device.close());

/**
 * Reads `page` at the time of the call, so after the reload the steps run with the new page's game
 * and kit.
 */
const play = <T>(steps: (kit: Kit) => T) =>
  page.game
    .play(() => steps(page.kit))
    .catch((cause) => {
      // A step that times out says little by itself, so the error lists the texts on the screen
      // and keeps the original as its cause.
      throw new Error(`On the screen: ${page.game.texts().join(' | ')}`, { cause });
    });

test('is led to the first line-up, also across a reload, and every path of the guide exists', {
  timeout: 600_000,
}, async () => {
  device = await Device.of('newcomer', loadKit);
  page = await device.load();
  await play(async (kit) => {
    await kit.readPlot();
    await kit.chooseName('小星', 'man');
    await kit.answerSkipQuestion('skip');
    await kit.tapWhenThere('AlertTip/n5');
  });
  // Taken from the server's side, this role can still be checked after the page is replaced.
  const player = device.remote.server.accounts.get('newcomer')!.roles[0]!;
  const pointedAt = await play((kit) => kit.followGuide(() => page.game.sees('领取你的第一份奖励')));

  page = await device.load('en');
  pointedAt.push(...(await play((kit) => kit.followGuide(() => page.game.sees('Set out when you are ready!')))));
  expect(pointedAt).toEqual([101, 102, 103, 104, 105, 106, 107, 108]);
  expect(page.kit.unresolvedPaths()).toEqual([]);
  await play((kit) => kit.tapAnywhere());
  expect(page.kit.GameService.guild.once_guild_status).toBe(0);
  expect(page.game.find('PrepareForBattleWindow')).not.toBeNull();
  expect(player.count(100101)).toBe(1);
  expect(page.kit.GameService.copy.initGuide?.list).toMatchObject({ 101: 1, 102: 1, 104: 0 });

  await play((kit) => kit.GameService.guild.req1001(0, 3));
  expect(await play((kit) => kit.followGuide(() => page.game.sees('Tap here to bring a pet')))).toEqual([]);
  expect(page.kit.unresolvedPaths()).toEqual([]);
});
