import { expect, test, vi } from 'vitest';
import { startGame } from '#test/kit';
import { enterDungeon } from '#test/kit/dungeon';
import { given } from '#test/kit/scenes';
import { use } from '@/core/registry';
import { send } from '@/core/services/requests';
import { VtyAstar } from '../map/VtyAstar';

test('in a run the party falls and rises, and a slain boss frees its ground', async () => {
  const game = await startGame({ content: true });
  const scene = use('GameSceneManager');
  const offer = vi
    .spyOn(use('LoadModuleManager').getInstance(), 'showFuhuo')
    .mockImplementation(() => undefined as never);
  await game.play(() => enterDungeon({ floor: 2 }));
  const party = () =>
    scene
      .getMonsterList()
      .map(scene.getMonsterByKey)
      .filter((one) => one!.isLeadRole() || one!.atQueue());
  const allPlay = (name: string) =>
    party().length > 1 && party().every((one) => one!._player?.lastAnimationName === name);
  await game.until(() => allPlay('idle'), 'the party stands');
  expect(scene.getPlayer()!.weaponid).toBeGreaterThan(0);

  await game.play(() => given('dungeon.die'));
  await game.until(() => offer.mock.calls.length, 'revival is offered');
  expect(allPlay('dead')).toBe(true);
  send(12318, {});
  await game.until(() => allPlay('idle'), 'the party stands again');
  expect([party().some((one) => one!.isDead), offer.mock.calls.length]).toEqual([false, 1]);

  const blocks = vi.spyOn(VtyAstar, 'setDynamicByCircleCenter');
  const id = await game.play(() => given<number>('dungeon.fight', 'boss'));
  await game.until(() => scene.getMonster(id)?.isBuilt, 'the boss is there');
  await game.play(() => given('dungeon.win'));
  await game.until(() => !scene.getMonster(id), 'the boss is gone');
  const circles = (on: boolean) =>
    new Set(blocks.mock.calls.filter((call) => call[3] === on).map((call) => call.slice(0, 3).join()));
  expect(circles(false).size).toBeGreaterThan(0);
  for (const circle of circles(true)) expect(circles(false)).toContain(circle);
  await game.stop();
});
