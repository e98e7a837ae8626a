/*
 * Plays walks and fights in a started game and compares what the client shows with the state that
 * the server holds. One game serves all the tests, so state carries over from one to the next, and
 * `spar` leaves the dungeon before it sets up a new fight. The tests drive the client inside
 * `game.play`, wait for conditions with `until`, and read the server's side of the run through
 * `runOf`.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { FX } from '#content/tables/kit/fx';
import { distance } from '#server/world/map/cells';
import { runOf } from '#server/world/runs';
import { startGame, type TestGame } from '#test/kit';
import { quiet } from '#test/kit/direct';
import { enterDungeon, leaveDungeon } from '#test/kit/dungeon';
import { walkTo } from '#test/kit/joystick';
import { given, pass, until } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { RoundFly2 } from './fx/RoundFly2';
import { SceneSkill } from './fx/SceneSkill';
import { _ActionCollecter } from './player/_ActionCollecter';
import { SpaceTimeMgr } from './timestop/SpaceTimeMgr';
import { spaceTimerN } from './timestop/spaceTimerN';

const [ANGRY_HERO, STAR_HERO] = [35, 38];
const LONG = { timeout: 300_000 };

const drops = () => GameSceneManager.assets.getObjByGroup(ObjTypeCons.OBJTYPE_DROPITEMEVENT);
/**
 * Own character first, then the followers in queue order. A member that the scene lacks gives no
 * alpha, so the comparisons with a list of ones also check that everybody is present.
 */
const party = () => [GConst.myId, ...QueueMgr.ins.getSelfQueue().map(({ id }) => id)].map(GameSceneManager.getMonster);

const isStopped = () => SpaceTimeMgr.ins()!.battle_isPauseing();
const motions = () => GameSceneManager.avatarLayer.children.filter((one) => one instanceof spaceTimerN);

let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
});
afterAll(() => game.stop());

/** Begins a fight that nobody wins. */
function spar(leader: number, rank: 'small' | 'boss' = 'small'): Promise<void> {
  return game.play(async () => {
    await leaveDungeon();
    await given('player.has', { dxc_tili: 60 });
    await given('fight.leader', leader);
    await enterDungeon({ floor: rank === 'boss' ? 2 : 0 });
    await given('fight.spar');
    await given('dungeon.fight', rank);
    await given('dungeon.fillEnergy');
  });
}

function castUltimate(): Promise<void> {
  // Passes 2 with the id from the config's `2_skill` entry. The promise resolves only once the
  // time stands still, so callers can inspect the stopped scene at once.
  GameService.battle.useNewSkillGetCD(2, GameService.battle.battleConfig!['2_skill']!.id);
  return game.play(() => until(isStopped, 'the time stops'));
}

test('the party walks through a floor, beats its monsters, takes their loot and the portal', {
  timeout: 300_000,
}, async () => {
  await game.play(() => enterDungeon({ chapter: 1, stage: 1 }));
  const { floor, party: onServer } = runOf(game.server.accounts.get('test')!.roles[0]!)!;
  const numbers = vi.spyOn(RoundFly2.prototype, 'startText');
  expect(party().map((member) => member?.alpha)).toEqual(onServer.members.map(() => 1));

  const [nearest] = floor.monsters.toSorted((a, b) => distance(a, floor.start) - distance(b, floor.start));
  const action = () => GameSceneManager.getMonster(nearest!.id)!.action;
  await game.play(() => until(() => action() === 'walk', 'a monster patrols', 30_000));
  await game.play(() => until(() => action() === 'idle', 'it rests', 30_000));

  let mostDrops = 0;
  await game.play(async () => {
    // Lying loot comes before the next monster, and the loop ends when the server's floor has
    // neither. `next` reads the live lists again after each round.
    const next = () => floor.drops.lying[0] ?? floor.monsters[0];
    for (let goal = next(); goal; goal = next()) {
      await walkTo({ x: goal.x, y: goal.y }, () => GConst.isAutoFight);
      await until(() => !GConst.isAutoFight, 'the fight is over', 60_000);
      await pass(1600);
      // Remembered because the drops are expected to be gone at the end, which would also hold if
      // none had ever appeared.
      mostDrops = Math.max(mostDrops, drops().length);
    }
  });
  expect(numbers).toHaveBeenCalled();
  expect([mostDrops > 0, drops(), GameSceneManager.assets.showAroundMonList()]).toEqual([true, [], []]);

  // Wait for the button alone: the question's text depends on the loot.
  await game.play(() => walkTo(floor.exit, () => game.sees('确定')));
  await game.advance(700);
  await game.tap('"确定"');
  // Checked at once: if the tap had not begun the passage, the wait below would end immediately
  // and prove nothing.
  expect(_ActionCollecter.is_porialing()).toBe(true);
  await game.play(() => until(() => !_ActionCollecter.is_porialing(), 'the party has arrived', 30_000));
  await game.advance(200);
  expect(GameService.scene.mySceneInfo!.sceneid).not.toBe(floor.plan.map);
  expect(party().map((member) => member?.alpha)).toEqual(onServer.members.map(() => 1));

  const { x, y } = GameSceneManager.getPlayerLogicPoint();
  await game.play(() => walkTo({ x: x + 14, y }));
  // The leader's cell on the server has to pass the client's old x, so steps taken on the new
  // floor must have reached the server.
  expect(onServer.leader.x).toBeGreaterThan(x);
});

test(
  'an ultimate skill before any blow plays on its victim, hits after the time stop, and uses the starlight up',
  LONG,
  async () => {
    await spar(STAR_HERO);
    const { fight, party: onServer } = runOf(game.server.accounts.get('test')!.roles[0]!)!;
    await castUltimate();
    await game.play(quiet);
    const victim = GameSceneManager.getMonster(fight!.focus!.id)!;
    const onVictim = motions().filter((one) => one.getStyle() === FX.show(STAR_HERO));
    // `[0, 1].map` only makes two copies: exactly two motions of this style are expected, both at
    // the victim's position.
    expect(onVictim.map(({ x, y }) => [x, y])).toEqual([0, 1].map(() => [victim.x, victim.y]));
    // The victim stands far enough away that an effect placed on the player would fail the check
    // above.
    expect(Math.abs(victim.x - GameSceneManager.getPlayer()!.x)).toBeGreaterThan(80);
    // Read while the time still stands, so that the comparison after it proves the blow lands
    // later.
    const { hp } = victim.getInfo()!;
    await game.play(() => until(() => !isStopped(), 'the time runs again'));
    await game.advance(300);
    expect([victim.getInfo()!.hp < hp, onVictim.every(({ parent }) => parent)]).toEqual([true, true]);
    expect([onServer.leader.stacksOf(76), onServer.leader.hasBuff(7076)]).toEqual([0, true]);
    await game.advance(1000);
    // The array taken during the time stop is asked again, since `motions()` would no longer list
    // those removed.
    expect(onVictim.filter(({ parent }) => parent)).toEqual([]);
    await game.until(() => GameService.battle.buffList[76], 'the starlight gathers again');
  },
);

test('full anger brings the dusk form for ten seconds, while a boss casts its skills', LONG, async () => {
  await spar(ANGRY_HERO, 'boss');
  const player = GameSceneManager.getPlayer()!;
  const weapon = player.weaponid;
  const stages = vi.spyOn(SceneSkill.prototype, 'showSkill');
  let gauge: number[] = [];
  GEvent.event.regist(GEvent.POWER_ANGLE, (values: number[]) => (gauge = values), null);
  await game.play(() => until(isStopped, 'the anger is full', 40_000));
  await game.play(() => until(() => /^attack\d_special$/.test(player.action), 'she attacks in her dusk form'));
  expect([player.weaponid, gauge[0]! > 5]).toEqual([0, true]);
  await game.advance(10_500);
  expect([player.getAttack(), player.weaponid]).toEqual([false, weapon]);
  // Keeps the calls whose second argument is above 9000 and takes `s` of the third. Order and
  // repeats don't matter, but 1, 2 and 3 must each occur.
  expect(stages.mock.calls.filter(([, skill]) => skill > 9000).map(([, , row]) => row.s)).toEqual(
    expect.arrayContaining([1, 2, 3]),
  );
  expect(game.errors).toEqual([]);
});
