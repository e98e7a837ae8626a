import { expect, test } from 'vitest';
import { LAIRS, Story } from '#content/tables/kit/tutorial';
import { startGame } from '#test/kit';
import * as kit from '#test/kit/newPlayer';
import { reconnect } from '#test/kit/reconnect';
import { GameService } from '@/core/services/GameService';

const ACCOUNT = 'newcomer';
const SHRINE = { x: 300, y: 60 };
const EXIT = { x: 484, y: 60 };

test('the tutorial goes on after a lost connection at any step', { timeout: 300_000 }, async () => {
  const game = await startGame({ content: true, account: ACCOUNT });
  const play = (steps: () => Promise<unknown>) =>
    game.play(steps).catch((cause) => {
      throw new Error(`On the screen: ${game.texts().join(' | ')}`, { cause });
    });
  const cut = async () => {
    await reconnect(game, ACCOUNT);
    await game.advance(6000);
  };
  const arrive = () => play(() => kit.until(kit.hasControl, 'the player has the controls', 40_000));

  await play(() => kit.readPlot(() => game.sees('那座城叫洛瑟')));
  await cut();
  await play(() => kit.readPlot());
  await cut();
  await play(() => kit.chooseName('小星', 'man'));
  await game.until(() => game.find('SkipTheNoviceWindow'), 'the question shows');
  await cut();
  await play(() => kit.answerSkipQuestion('story'));
  await game.until(() => game.sees('雾好浓'), 'the hero wakes');
  await cut();
  await arrive();

  await play(() => kit.steerTo(LAIRS.stray, () => game.sees('我是信使莉丝')));
  await cut();
  await arrive();
  await play(() => kit.clearLair(LAIRS.stray));
  await play(() => kit.steerTo(SHRINE, () => game.find('StorySelectUI')));
  await cut();
  await play(() => kit.tapWhenThere('StorySelectUI/list/#1'));
  await play(() => kit.tapWhenThere('StoryResUI/btn_ok'));
  expect(GameService.zhanyi.isStoryPass_xinshou(Story.shrine)).toBe(true);

  await play(() => kit.clearLair(LAIRS.guardian));
  await cut();
  await arrive();
  await play(() => kit.steerTo(EXIT, () => kit.mapId() === 9013));
  await game.until(() => kit.mapId() === 9013, 'the second layer is entered', 20_000);
  await cut();
  await arrive();
  await game.stop();
});
