/*
 * Lets the player die in each mode and checks that there is a way back to the city, even when the
 * page is loaded anew while the player lies dead. One device with its server outlives the pages:
 * the first page enters the mode and dies, and a second one has to offer the revive. The cases
 * differ in how they enter, and the tutorials also in how they are left. The current player is
 * shared by way of a variable that is set on the first page.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Player } from '#server/Player';
import { FIRST_PLOTS } from '../kit/campaign';
import { Device, type Page } from '../kit/reload';

const LONG = 60_000;
const CITY = 2;
/** Nobody can revive as often as this, but in a tutorial. */
const MOST_DEATHS = 5;
/**
 * Bounds the way home, so that a run without an end fails at the check of the map instead of
 * looping on.
 */
const MOST_ENDS = 10;
/** What waits on a node of a board. */
const FIGHT = 3;
const BUTTON = 'FuhuoTip/btn_fh';
/** What leads on from the end of a run, in each mode. */
const ENDS = ['XhmtEndUI/n2', '"返回主城"', 'SettlementWindow/n0/n26', 'jiesuan_minghong/n12', 'FightResult'];

/**
 * Handed to the device as a function, because the kit belongs to a page and comes with each load.
 * Where two of the spread modules export the same name, the later one wins.
 */
const loadKit = async () => ({
  ...(await import('./moves')),
  ...(await import('../kit/scenes')),
  ...(await import('../kit/screen')),
  ...(await import('../kit/endless')),
  isInPlot: (await import('../kit/campaign')).isInPlot,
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
  calendar: await import('../states/calendar'),
  board: await import('../states/board'),
  summon: await import('../states/summon'),
  party: (await import('#server/roles/lineUp')).lineUp,
});

type Kit = Awaited<ReturnType<typeof loadKit>>;
let device: Device<Kit>;
let on: Awaited<ReturnType<typeof loadStates>>;
/**
 * Set by dieIn before it enters a mode. The entries below read it only when they are called, so
 * none of them may use it while the table of cases is built.
 */
let player: Player;

// The device has to come first, since the states are to work on its server.
beforeAll(async () => {
  device = await Device.of('test', loadKit);
  on = await loadStates();
}, 300_000);
afterAll(() => device.close());

/**
 * Starts a mode through the game's services or directly on the server. It may return a promise,
 * which dieIn awaits.
 */
type Enter = (services: Kit['GameService'], page: Page<Kit>) => unknown;

const fightOnBoard =
  (event: 'diceBoard' | 'sands'): Enter =>
  async ({ party }, { kit }) => {
    // The order matters: the event has to run before the line-up is sent for it, and the player
    // has to stand on a fight before that fight is asked for.
    on.calendar.begins(player, event);
    await kit.ask(12901, { nandu: 1, role_list: on.party(player).js });
    on.board.at(player, FIGHT);
    party.req12911(1);
  };

const fightSummoned =
  (event: 'xingHong' | 'lingJian'): Enter =>
  ({ party }) => {
    // The event is begun and its boss is put there before the request, which differs between the
    // two events.
    on.calendar.begins(player, event);
    on.summon.boss(player, event);
    if (event === 'xingHong') party.req_12573();
    else party.req_12773();
  };

/** From the city on, until the revive is offered. */
async function dieIn(enter: Enter): Promise<void> {
  const page = await device.load();
  const { game, kit } = page;
  player = device.remote.server.accounts.get('test')!.roles[0]!;
  // Entering a dungeon draws on this stock, so each case begins with the same amount.
  player.set({ dxc_tili: 100 });
  await game.play(async () => {
    await enter(kit.GameService, page);
    // A mode may open with a blessing to choose instead of play. The wait accepts both, and the
    // offer is taken before the player dies.
    await kit.until(() => kit.isInPlay() || kit.isOffered(), 'the map is entered', LONG);
    await kit.pass(2500);
    if (kit.isOffered()) await kit.takeBlessing();
    on.die(player);
    await kit.until(() => kit.canTap(BUTTON), 'the revive is offered');
  });
}

const intoDungeon: Enter = ({ copy }) => copy.req12310(7, 2, 1);

test.each<[mode: string, enter: Enter, leave?: () => void]>([
  ['the dungeon', intoDungeon],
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
  ['the older tutorial', () => on.campaign.beginOld(player), () => on.tutorial.leave(player)],
  ['the dice board', fightOnBoard('diceBoard')],
  ['the Sands board', fightOnBoard('sands')],
  ['a fight against the crimson blades', fightSummoned('xingHong')],
  ['a fight against the spirit swords', fightSummoned('lingJian')],
  ['the fog island', ({ party }) => party.req13207(1, 1)],
  ['the ruined domain', ({ party }) => party.req13407(1, 1)],
])(
  'who dies in %s has a way on, also on a page that is loaded anew',
  async (_, enter, leave) => {
    // The page on which the player died is given up here. What follows runs on a new one, which
    // knows of the death only from the server.
    await dieIn(enter);
    const { game, kit } = await device.load();
    const isOffered = () => kit.canTap(BUTTON);
    // While there is no player yet, the first half is true as well, so the second half has to
    // confirm that a map is in play.
    const stands = () => !kit.GameSceneManager.getPlayer()?.isDead && (kit.isInPlay() || kit.isInPlot());
    await game.play(async () => {
      const isOver = () => ENDS.some(kit.canTap);
      // Each round revives the player and lets them die again, until the run is over or five
      // rounds have passed.
      for (let deaths = 1; !isOver() && deaths <= MOST_DEATHS; deaths++) {
        await kit.until(isOffered, 'the revive is offered again', LONG);
        await kit.press(BUTTON);
        await kit.until(() => stands() || isOver(), 'it goes on', LONG);
        if (!isOver()) on.die(player);
      }
      // Modes without a leave of their own must have ended by now. The two tutorials must not
      // have, as they revive without limit, and are left by hand.
      expect(!!isOver()).toBe(!leave);
      leave?.();
      await kit.pass(2500);
      // Each try presses an end button if one can be tapped, and else waits 2.5 seconds, as
      // several screens may follow one another on the way to the city.
      for (let tries = 0; kit.mapId() !== CITY && tries < MOST_ENDS; tries++) {
        const end = ENDS.find(kit.canTap);
        await (end ? kit.press(end) : kit.pass(2500));
      }
      expect(kit.mapId()).toBe(CITY);
    });
    expect(game.errors).toEqual([]);
  },
  300_000,
);

test('on such a page the revive is also offered when its files come only after a retry', async () => {
  await dieIn(intoDungeon);
  // Set only after the death, so that just the new page misses these files. It is cleared before
  // the retry is pressed, which then finds them.
  device.remote.lost = 'ui/dixiacheng_fuben';
  const { game, kit } = await device.load();
  await game.play(async () => {
    await kit.until(() => kit.canTap('"重试"'), 'the player is asked', LONG);
    device.remote.lost = '';
    await kit.press('"重试"');
    await kit.until(() => kit.canTap(BUTTON), 'the revive is offered', LONG);
  });
}, 300_000);
