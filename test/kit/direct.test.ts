import { expect, test } from 'vitest';
import { UIRoot } from '@/engine/ui/UIRoot';
import { startGame } from './index';

test('the whole client comes up without a renderer', async () => {
  const game = await startGame({ content: true });
  expect(UIRoot.inst.onStage).toBe(true);
  await game.stop();
});
