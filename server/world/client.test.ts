/*
 * Plays one boss fight with the client and its server in one process, from the dungeon entrance
 * back home, and compares what the client shows with the run that the server holds. The run is
 * read from the server's player, the figures from the client's scene manager. Each step needs the
 * one before: the ultimate is cast while the fight goes on, and the end is awaited before life and
 * figures are compared.
 */
import { expect, test } from 'vitest';
import { OWN_SKILLS } from '#content/tables/kit/pets';
import { startGame } from '#test/kit';
import { enterDungeon, leaveDungeon } from '#test/kit/dungeon';
import { given } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { runOf } from './runs';

const ownSkills = OWN_SKILLS.map(([, name]) => `${name}!!!`);

test('the client shows what the world holds, through a boss fight with a time stop and back home', async () => {
  const game = await startGame({ content: true, language: 'en' });
  const scene = use('GameSceneManager');
  await game.play(() => enterDungeon({ floor: 2 }));
  const run = runOf([...game.server.players.values()][0]!)!;
  expect([...run.party.members, ...run.floor.monsters].filter(({ id }) => !scene.getMonster(id))).toEqual([]);

  await game.play(() => given('dungeon.fight', 'boss'));
  const boss = run.fight!.target;
  expect(GConst.isAutoFight).toBe(true);
  const overPets = () => run.party.beasts.flatMap(({ id }) => scene.getMonster(id)!.children as { text?: string }[]);
  await game.until(() => overPets().some(({ text }) => ownSkills.includes(text!)), 'the skill of a pet is called out');
  // The ultimate goes through the client's own battle service, so the time stop awaited next is
  // one that the client itself carries out.
  GameService.battle.useNewSkillGetCD(2, Number(GameService.battle.battleConfig!['2_skill']!.id));
  await game.until(() => use('SpaceTimeMgr').ins()!.battle_isPauseing(), 'time stops');
  await game.until(() => !GConst.isAutoFight, 'the fight is over', 120_000);
  await game.advance(2000);
  expect([boss.isAlive, !!scene.getMonster(boss.id), GameService.copy.dungeonsEventInfo!.boss]).toEqual([
    false,
    false,
    1,
  ]);
  // A precision of -4 lets the two values differ by less than 10^4 / 2 = 5000, since the client's
  // figure may lag a little behind.
  expect(GameService.myDetail.myDetail.hp).toBeCloseTo(run.party.leader.hp, -4);

  await game.play(leaveDungeon);
  // Spreading the collection makes a failure list the requests that the server had no answer for.
  expect([...game.server.unanswered]).toEqual([]);
  await game.stop();
});
