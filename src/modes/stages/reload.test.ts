/*
 * Checks that curses and teams survive a new login, for each of the two events. The page is
 * loaded, changed by taps and loaded again on the same device, and the answers of the server
 * before and after are compared. The other event's answers are taken along, so that a change which
 * lands in the wrong event shows.
 */
import { expect, it } from 'vitest';
import { Device } from '#test/kit/reload';

/** Its stages take three teams. */
const STAGE = 18;

/** What the test drives a page with; each page has modules of its own. */
const kit = async () => ({
  ...(await import('#test/kit/scenes')),
  ...(await import('@/config/archive/LocalConfig')),
});

/**
 * First the message that tells the curses, then the one that tells the teams; stored asks them in
 * this order.
 */
const FOG_ISLAND = [13203, 13205] as const;
const RUINED_DOMAIN = [13403, 13405] as const;

it.each([
  ['miwuqundao', 'fogIsland', FOG_ISLAND, RUINED_DOMAIN],
  ['RDomain', 'ruinedDomain', RUINED_DOMAIN, FOG_ISLAND],
] as const)(
  '%s: curses and teams are as they were after a new login, and those of the other event too',
  { timeout: 120_000 },
  async (key, event, own, other) => {
    const device = await Device.of('test', kit);
    // The server's own modules, before a page gets new ones.
    const { curses, reach } = await import('#test/states/stages');
    // Replaced by the second load further down; the helpers read it at each call and so follow to
    // the new page.
    let page = await device.load();
    const player = device.remote.server.accounts.get('test')!.roles[0]!;
    reach(player, STAGE, event);
    curses(player, 3, event);
    const press = async (...paths: string[]) => {
      for (const path of paths) await page.game.play(() => page.kit.tap(path));
    };
    const toTeams = async () => {
      await press('side/btn_fight');
      await page.game.until(() => page.game.find('kzzb'), 'the teams show');
      await page.game.advance(900);
    };
    const stored = async ([choice, teams]: readonly [number, number]) => [
      await page.game.ask(choice),
      await page.game.ask(teams),
    ];
    // Taken before anything is changed, as the measure for the other event after the second login.
    const untouched = await stored(other);

    await page.game.open(key, 0);
    await press('btn_curse', 'own/#3/toggle', 'buff_ty/btn_close');
    await toTeams();
    // The teams are numbered from 1, so this is the second; its third character will move to the
    // first team.
    const { 2: second } = await page.game.ask<Record<number, { js: Record<number, number> }>>(own[1]);
    const moved = second!.js[3]!;
    const name = page.kit.LocalConfig.mRole.getRoleById(moved)!.name;
    await press('kzzb/list/#0/n20', `SelectCharacterTc/n0/n4/"${name}"`, 'SelectCharacterTc/n0/n7');
    await page.game.advance(1000);
    const [chosen, changed] = await stored(own);
    // Three curses were set and a fourth is ticked. The set is needed because a curse for both
    // sides may stand in the list twice.
    expect(new Set((chosen as { mylist: number[] }).mylist).size).toBe(4);
    expect(changed).toMatchObject({ 1: { js: { 3: moved } } });

    page = await device.load();
    expect([await stored(own), await stored(other)]).toEqual([[chosen, changed], untouched]);
    await page.game.open(key, 0);
    await toTeams();
    const picture = (team: number) =>
      page.game.find<import('@/engine/ui').UILoader>(`kzzb/list/#${team}/n20/picture`)!.url;
    // The first team shows the moved character, and the place that it left in the second is empty.
    expect([picture(0), picture(1)]).toEqual([expect.stringContaining(`renwut${moved}`), '']);
    device.close();
  },
);
