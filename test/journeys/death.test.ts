import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Player } from '#server/Player';
import { FIRST_PLOTS } from '../kit/campaign';
import { Device } from '../kit/reload';

const LONG = 60_000;
const CITY = 2;
/** Nobody can revive as often as this, but in a tutorial. */
const MOST_DEATHS = 5;
const BUTTON = 'FuhuoTip/btn_fh';

const loadKit = async () => ({
  ...(await import('./moves')),
  ...(await import('../kit/scenes')),
  ...(await import('../kit/screen')),
  ...(await import('../kit/endless')),
  ...(await import('@/core/services/GameService')),
  ...(await import('@/scene/GameSceneManager')),
});
/** Imported between the device and its first page, these work on the device's server. */
const loadStates = async () => ({
  ...(await import('../states/dungeon')),
  tower: await import('../states/tower'),
  endless: await import('../states/endless'),
  campaign: await import('../states/campaign'),
  tutorial: await import('../states/tutorial'),
});

type Kit = Awaited<ReturnType<typeof loadKit>>;
let device: Device<Kit>;
let on: Awaited<ReturnType<typeof loadStates>>;
let player: Player;

beforeAll(async () => {
  device = await Device.of('test', loadKit);
  on = await loadStates();
}, 300_000);
afterAll(() => device.close());

test.each<[mode: string, enter: (services: Kit['GameService']) => unknown, leave?: () => void]>([
  ['the dungeon', ({ copy }) => copy.req12310(7, 2, 1)],
  ['the abyss', ({ copy }) => copy.req12381(34, 1)],
  [
    'the tower',
    ({ trialTower }) => {
      on.tower.at(player, 2, { blessedFloor: 3, blessings: [1, 4, 7] });
      trialTower.req12432();
    },
  ],
  [
    'the endless mode',
    ({ endless }) => {
      on.endless.reached(player, 0);
      endless.reqEnter();
    },
  ],
  [
    'the campaign',
    ({ zhanyi }) => {
      on.campaign.reset(player, FIRST_PLOTS);
      zhanyi.req12391(2);
    },
  ],
  ['the tutorial', () => on.tutorial.begin(player, true), () => on.tutorial.leave(player)],
])(
  'who dies in %s has a way on, also on a page that is loaded anew',
  async (_, enter, leave) => {
    let { game, kit } = await device.load();
    player = device.remote.server.accounts.get('test')!.roles[0]!;
    const isOffered = () => kit.canTap(BUTTON);
    const stands = () => !kit.GameSceneManager.getPlayer()?.isDead && kit.isInPlay();
    await game.play(async () => {
      enter(kit.GameService);
      await kit.until(() => kit.isInPlay() || kit.isOffered(), 'the map is entered', LONG);
      await kit.pass(2500);
      if (kit.isOffered()) await kit.takeBlessing();
      on.die(player);
      await kit.until(isOffered, 'the revive is offered');
    });

    ({ game, kit } = await device.load());
    await game.play(async () => {
      const isOver = () => kit.find('SettlementWindow');
      for (let deaths = 1; !isOver() && deaths <= MOST_DEATHS; deaths++) {
        await kit.until(isOffered, 'the revive is offered again', LONG);
        await kit.press(BUTTON);
        await kit.until(() => stands() || isOver(), 'it goes on', LONG);
        if (!isOver()) on.die(player);
      }
      expect(!!isOver()).toBe(!leave);
      leave?.();
      await kit.pass(2500);
      if (!leave) await kit.press(kit.sees('返回主城') ? '"返回主城"' : 'SettlementWindow/n0/n26');
      await kit.until(() => kit.mapId() === CITY, 'the player is back in the city', LONG);
    });
    expect(game.errors).toEqual([]);
  },
  300_000,
);
