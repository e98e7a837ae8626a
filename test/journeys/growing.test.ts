/*
 * Follows one poor account through a whole round of growth and measures it in two ways. The
 * player's power is noted after each step and has to rise every time, while the mean blow of a
 * first fight is taken before and after. The steps build on each other: the first run brings the
 * loot that is equipped later, and the drawn character is the one levelled and enlisted. At the
 * end the ledger on the screen has to agree with the server's.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { BAG, isEquipment, WORN } from '#server/bag/goods';
import type { Player } from '#server/Player';
import { lineUp } from '#server/roles/lineUp';
import { newRole, ownedRole, ownedRoles, roles } from '#server/roles/roles';
import { seeded } from '#server/world/testRun';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { setRandom } from '@/engine/random';
import { startGame, type TestGame } from '../kit';
import { pass, until } from '../kit/scenes';
import { lucky } from '../states/gacha';
import { spares } from '../states/warehouse';
import { owned, shown } from './ledger';
import { logIn } from './login';
import {
  canTap,
  DUNGEON_DOOR,
  dismissUpTo,
  findFight,
  giveUp,
  isAtHub,
  isFighting,
  leaveSettlement,
  press,
  setOut,
  winRun,
} from './moves';
import { inspectInWarehouse } from './warehouse';

const MENU = 'NewMainCity/baseSystem/list';
const NEWCOMERS_POOL = 3;
/** Its lord leaves a sword. */
const CHAPTER = 1;
const SEED = Number(process.env.SEED ?? 1);

let game: TestGame;
let player: Player;
afterAll(() => game.stop());

const power = () => Number(GameService.myDetail.myDetail.fight);
/**
 * A dictionary that hasn't come yet counts as no dot.
 */
const hasUpgradeDot = () => Boolean(GameService.myDetail.redP.redp_dic?.[DefConst.RP_ZB_EQUIPUP]);
const nameOf = (id: number) => LocalConfig.mRole.getRoleById(id)!.name;

/**
 * The pause after each press gives windows time to open before the next path is looked up.
 */
async function steps(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await press(path);
    await pass(700);
  }
}

/** Plays a run that ends in the given way; answers the mean of the leader's plain blows in its first fight. */
async function blow(end: () => Promise<void>): Promise<number> {
  // The spy only listens: pushes still reach the client, so the fight runs as usual.
  const pushed = vi.spyOn(player, 'push');
  // Without chance both fights are against the same monsters, and their blows have no spread.
  setRandom(() => 0.5);
  await setOut(CHAPTER);
  await findFight();
  await until(() => !isFighting(), 'the fight is won', 60_000);
  // Hits with a flag or a skillid are left out, as are those without a value, so that only plain
  // blows enter the mean.
  const blows = pushed.mock.calls
    .flatMap(([cmd, hit]) => (cmd === 1621 ? [hit as Record<string, number>] : []))
    .filter(({ targetid, flag, skillid, value }) => targetid === Number(GConst.myId) && value && !flag && !skillid);
  pushed.mockRestore();
  // Chance returns before the run is ended, so the fixed 0.5 holds for the measured fight and not
  // for what follows.
  setRandom(seeded(SEED));
  await end();
  await leaveSettlement();
  // Blows of 10 and 14 give 12. Without a single blow this is NaN, which fails the comparison in
  // the test.
  return blows.reduce((all, { value }) => all + value!, 0) / blows.length;
}

async function draw(): Promise<number> {
  // Noted before the first draw; a card of a character already owned is no newcomer and leads to
  // another draw.
  const known = ownedRoles(player).map(({ js_id }) => js_id);
  // Seed the draws: the newcomers' pool has only twenty cards left, and chance must not depend on the fights before.
  setRandom(seeded(SEED));
  for (let draws = 0; draws < 20; draws++) {
    await steps('NewMainCity/btn_mysc', 'Choukachi_MWin/n39');
    await dismissUpTo('Choukachi_MWin/n1');
    // A lucky draw is followed by the request for a rating.
    if (canTap('EvaluateUI1/n7')) await steps('EvaluateUI1/n7');
    const newcomer = ownedRoles(player).find(({ js_id }) => !known.includes(js_id));
    if (newcomer) return newcomer.js_id;
  }
  throw new Error('No draw brought a new character');
}

async function level(id: number): Promise<void> {
  await steps(`${MENU}/role`);
  // Turns the page until the wanted name shows. The limit keeps a character who isn't listed from
  // turning it forever.
  for (let turns = 0; turns < 50 && game.find('JueseEntryWindow/txt_name')!.text !== nameOf(id); turns++) {
    await steps('JueseEntryWindow/btn_right');
  }
  await steps('btn_details', 'n40/btn_up', 'view_level/btn_add', 'view_level/btn_add', 'JueseLevel/btn_ok');
  await dismissUpTo('JueseWindow/btn_back');
  await steps('JueseEntryWindow/btn_close');
}

async function equip(uid: number): Promise<void> {
  await inspectInWarehouse(uid);
  await steps('panel_equipment/btn_down');
  // The question doesn't have to come, so it is answered only when its button can be tapped.
  if (canTap('Alert/btn1')) await steps('Alert/btn1');
  await steps('CangKuWin/btn_back');
}

async function inlay(): Promise<void> {
  const first = 'ReplaceEquipment/list/#0';
  // The same list window serves twice: first for the piece of equipment, then for what goes into
  // its hole.
  await steps('NewMainCity/btn_equip', '1xiangqian/slot', first, 'EquipTip/panel/btn_choose');
  await steps('hole1', first, 'ItemTip/panel/btn1', 'EquipmentWindow/bg/btn_back');
}

async function enlist(id: number): Promise<void> {
  await steps(DUNGEON_DOOR, `DungeonsWindow/map/btn${CHAPTER}`, 'DungeonsWindow/panel/btn_start');
  await steps('PrepareForBattleWindow/n0/btn_13', `SelectCharacterTc/n0/n4/"${nameOf(id)}"`, 'SelectCharacterTc/n0/n7');
  await steps('PrepareForBattleWindow/n0/btn_close');
  // At most two windows lie between here and the hub. The panel's cross is tried before the map's
  // back button, and the loop ends early once the hub is reached.
  for (let windows = 0; windows < 2 && !isAtHub(); windows++) {
    await steps(['DungeonsWindow/panel/btn_close', 'DungeonsWindow/btn_back'].find(canTap)!);
  }
}

/** The account before the login: only its party, no equipment, and one draw short of a sure five-star card. */
function beginPoor(poor: Player): void {
  for (const slot of Object.keys(poor.page(WORN))) poor.take(WORN, Number(slot));
  spares(poor, 0);
  const party = Object.values(lineUp(poor).js);
  // Members of the party stay as they are; all others start anew.
  for (const { js_id } of ownedRoles(poor)) if (!party.includes(js_id)) roles(poor)[js_id] = newRole(js_id, 0);
  lucky(poor, NEWCOMERS_POOL);
}

test('a player draws, levels, equips a drop and inlays, and hits harder for it', async () => {
  game = await startGame({ account: false });
  player = await logIn(game, isAtHub, beginPoor);
  await game.play(async () => {
    expect(hasUpgradeDot()).toBe(false);
    // This run is won for its loot. The last one can be given up, since only its first fight is
    // measured.
    const weak = await blow(winRun);
    await until(hasUpgradeDot, 'the loot lights the red point');
    // Holds one figure for the start and one for each step of growth, to be compared in order
    // below.
    const powers = [power()];

    const newcomer = await draw();
    powers.push(power());
    await level(newcomer);
    expect(ownedRole(player, newcomer)!.level).toBeGreaterThan(1);
    powers.push(power());

    const drops = Object.values(player.page(BAG)).filter(({ entry }) => isEquipment(entry));
    // Lowest quality first, so that the best piece for a place is put on last and stays on.
    for (const { id } of drops.sort((a, b) => Number(a.quality) - Number(b.quality))) await equip(id);
    await until(() => !hasUpgradeDot(), 'the red point goes out');
    powers.push(power());
    await inlay();
    powers.push(power());
    await enlist(newcomer);
    expect(lineUp(player).js[3]).toBe(newcomer);

    // Lists each figure that isn't above the one before: 100, 120, 120 would leave the second 120.
    expect(powers.filter((one, step) => step > 0 && one <= powers[step - 1]!)).toEqual([]);
    expect(await blow(giveUp)).toBeGreaterThan(weak);
  });
  expect([shown(), game.errors, [...game.server.unanswered]]).toEqual([owned(player), [], []]);
}, 600_000);
