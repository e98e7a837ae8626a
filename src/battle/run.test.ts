import { expect, test, vi } from 'vitest';
import { runOf } from '#server/world/runs';
import { startGame } from '#test/kit';
import { enterDungeon } from '#test/kit/dungeon';
import { walkTo } from '#test/kit/joystick';
import { pass, until } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { RoundFly2 } from './fx/RoundFly2';
import { _ActionCollecter } from './player/_ActionCollecter';

const drops = () => GameSceneManager.assets.getObjByGroup(ObjTypeCons.OBJTYPE_DROPITEMEVENT);
const party = () => [GConst.myId, ...QueueMgr.ins.getSelfQueue().map(({ id }) => id)].map(GameSceneManager.getMonster);

test('the party walks through a floor, beats its monsters, takes their loot and the portal', {
  timeout: 300_000,
}, async () => {
  const game = await startGame({ content: true });
  await game.play(() => enterDungeon({ chapter: 1, stage: 1 }));
  const { floor, party: onServer } = runOf(game.server.accounts.get('test')!.roles[0]!)!;
  const numbers = vi.spyOn(RoundFly2.prototype, 'startText');
  expect(party().map((member) => member?.alpha)).toEqual(onServer.members.map(() => 1));

  let mostDrops = 0;
  await game.play(async () => {
    const next = () => floor.drops.lying[0] ?? floor.monsters[0];
    for (let goal = next(); goal; goal = next()) {
      await walkTo({ x: goal.x, y: goal.y }, () => GConst.isAutoFight);
      await until(() => !GConst.isAutoFight, 'the fight is over', 60_000);
      await pass(1600);
      mostDrops = Math.max(mostDrops, drops().length);
    }
  });
  expect(numbers).toHaveBeenCalled();
  expect([mostDrops > 0, drops(), GameSceneManager.assets.showAroundMonList()]).toEqual([true, [], []]);

  const question = vi.spyOn(moduleLoader(), 'showPortalTip');
  await game.play(() => walkTo(floor.exit, () => question.mock.calls.length));
  await game.until(() => game.sees('确定'), 'the portal asks');
  await game.advance(700);
  await game.tap('"确定"');
  expect(_ActionCollecter.is_porialing()).toBe(true);
  await game.play(() => until(() => !_ActionCollecter.is_porialing(), 'the party has arrived', 30_000));
  await game.advance(200);
  expect(GameService.scene.mySceneInfo!.sceneid).not.toBe(floor.plan.map);
  expect(party().map((member) => member?.alpha)).toEqual(onServer.members.map(() => 1));

  const { x, y } = GameSceneManager.getPlayerLogicPoint();
  await game.play(() => walkTo({ x: x - 14, y }));
  expect(onServer.leader.x).toBeLessThan(x);
  await game.stop();
});
