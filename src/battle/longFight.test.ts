/*
 * Plays a busy fight against a running game and checks that nothing piles up. The leftovers, the
 * idle objects of some pools, the keyed scene objects and the whole display tree are counted after
 * one minute, and again after nine more of the same fight. Both counts are taken at rest, so they
 * can be compared.
 */
import { expect, test } from 'vitest';
import { Arena } from '#test/kit/arena';
import { BusyFight, type Message } from '#test/kit/busyFight';
import { quiet } from '#test/kit/direct';
import { leftovers } from '#test/kit/leaks';
import type { Command } from '@/core/net/messages';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';

/**
 * In frames: 1800 frames of 33 ms are 59.4 seconds.
 */
const MINUTE = 1800;
const POOLS = [
  PoolManager.CRoundFly2,
  PoolManager.CRoundFly3,
  PoolManager.CSceneSkillEffect,
  PoolManager.CDropItemEvent,
];

test('ten minutes of a busy fight leave as much behind as the first', { timeout: 600_000 }, async () => {
  const arena = await Arena.start();
  const { game } = arena;
  await arena.enter();
  const fight = new BusyFight(60);
  const send = (messages: Message[]) => {
    for (const [cmd, data] of messages) arena.account.push(cmd as Command, data);
  };
  // Counts the whole subtree without the object itself: a child with two children of its own adds
  // 3.
  const descendants = (object: { children: readonly never[] }): number =>
    object.children.reduce((sum, child) => sum + 1 + descendants(child), 0);
  /** Fights for that many minutes, and counts the objects once the last numbers and effects have ended. */
  const after = async (minutes: number) => {
    for (let frame = 0; frame < minutes * MINUTE; frame++) {
      send(fight.frame());
      await game.advance(33);
    }
    await game.advance(4000);
    await game.play(quiet);
    const { assets } = GameSceneManager;
    const idle = POOLS.map((key) => [key, PoolManager.getInstance().idle(key)]);
    return {
      ...leftovers(['hpBar']),
      ...Object.fromEntries(idle),
      keys: assets.getObjList().size,
      objects: descendants(assets as never),
    };
  };
  send(fight.begin());
  const first: Record<string, number> = await after(1);
  // Only growth counts as a failure, so a kind that has fewer objects after ten minutes passes.
  const grown = Object.entries<number>(await after(9)).filter(([kind, count]) => count > first[kind]!);
  expect(grown, JSON.stringify(first)).toEqual([]);
  await game.stop();
});
