/*
 * Runs the client's role code against a test game and changes the player on the server side
 * directly, then checks what the client reports. One game is started for the whole run and shared
 * by the tests, so their order matters: levels, characters and the hero's form changed by one test
 * are still there for the next. After such a change the game clock is advanced, which gives the
 * message time to reach the client.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { Player } from '#server/Player';
import { changeRole, grantRole, grantSkin } from '#server/roles/roles';
import { startGame, type TestGame } from '#test/kit';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import type { _RoleService } from './_RoleService';
import { DEALINFO } from './DEALINFO';
import { JueseManager } from './JueseManager';
import { JueseRule } from './JueseRule';
import { RoleSkin } from './RoleSkin';

const HERO = 1;
const STRANGER = 38;
const HERO_SKIN = 120001;

let game: TestGame;
let player: Player;
let role: _RoleService;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  role = GameService.role;
  await game.ask(12331);
  await game.ask(12470);
});

afterAll(() => game.stop());

it('follows a level-up in the record and the combat power, but in the lists only with the roster', async () => {
  const { fight } = GameService.myDetail.myDetail;
  changeRole(player, HERO, { level: 45 });
  await game.advance(100);
  // The single record already has 45, while both lists still hold the 42 that came with the 12331
  // answer in beforeAll.
  expect([role.getRoleById(HERO)!.level, role.roleArr[0]!.level, role.jhRoleArr[0]!.level]).toEqual([45, 42, 42]);
  expect(role.getRecords()[0]!.level).toBe(45);
  expect(GameService.myDetail.myDetail.fight).toBeGreaterThan(fight);
});

it('lists a new character among the owned ones, and turns a duplicate into shards', async () => {
  // The array is evaluated from left to right, so the ownership check runs before the grant and
  // still sees false.
  expect([JueseRule.JudgeActivateState(STRANGER), grantRole(player, STRANGER)]).toEqual([false, null]);
  expect(grantRole(player, STRANGER)).toEqual({ entry: 111038, num: 30 });
  await game.advance(100);
  expect(JueseRule.JudgeActivateState(STRANGER)).toBe(true);
  // With n owned characters the slice takes places n - 1 and n, the last owned and the first not
  // owned, and so pins the border between the two groups.
  expect(role.roleArr.slice(role.jhRoleArr.length - 1, role.jhRoleArr.length + 1)).toMatchObject([
    { js_id: STRANGER, skillLevel: 4 },
    { js_id: 2, skillLevel: 0 },
  ]);
});

it('shows a skin only once it is owned and worn', async () => {
  const hero = LocalConfig.mRole.getRoleById(HERO)!;
  const wear = async () => {
    role.req12472(HERO_SKIN);
    await game.advance(100);
    return RoleSkin.JudgeSkinByRoleId(hero.roleid)?.pfID;
  };
  expect(await wear()).toBe(hero.roleid);
  // The pushed message marks two skins as possessed and worn, yet the next line still expects the
  // hero's own look.
  player.push(12470, { state: 1, info: { [HERO_SKIN]: { possess: 1, wear: 1 }, 120002: { possess: 1, wear: 1 } } });
  expect(await wear()).toBe(hero.roleid);
  grantSkin(player, HERO_SKIN);
  expect(await wear()).toBe(HERO_SKIN);
  expect([RoleSkin.getStyleID(HERO), RoleSkin.JudgeRoleSkinUrl(hero, RoleSkin.ZDJS)]).toEqual([72001, null]);
});

it('moves the hero to the other form with a change of sex', async () => {
  const { level } = role.getRoleById(HERO)!;
  await game.ask(1324, { sex: 0 });
  // The level was read before the change, so this proves that form 2 takes over the level of form
  // 1, which is no longer owned.
  expect([DEALINFO.lead(), role.getRoleById(1)!.jihuo, role.getRoleById(2)]).toMatchObject([2, 0, { level }]);
});

it('asks for a missing line-up', () => {
  const ask = vi.spyOn(GameService.battle, 'req1940').mockImplementation(() => {});
  GameService.battle.battleConfig = undefined;
  // The call count is read after battleRoleId has run, so the second 1 is the request made by that
  // very call.
  expect([DEALINFO.battleRoleId(2), ask.mock.calls.length]).toEqual([1, 1]);
  GameService.battle.battleConfig = { js: { 3: '9' } } as never;
  // Slots 1 and 2 are missing from the line-up and give the lead and 0; slot 3 holds the text '9'
  // and gives the number 9.
  expect([1, 2, 3].map((slot) => DEALINFO.battleRoleId(slot))).toEqual([DEALINFO.lead(), 0, 9]);
});

it('finds a voice line of the kind, or an empty one', () => {
  expect(JueseManager.getJueseMusic('1', 1)).toMatchObject({ type: 1, leixing2: 1 });
  expect(JueseManager.getJueseMusic(0, 1)).toEqual({ music: '', txt: '' });
});
