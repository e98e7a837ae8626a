/*
 * Starts a game without an account, logs in until the city map is reached, and then expects the
 * entry `RP_JSZ` in the player's red point table to be 1.
 */
import { expect, test, vi } from 'vitest';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { startGame } from '../../kit';
import { logIn } from '../login';
import { mapId } from '../moves';

test('what the server tells before the game is loaded lights its red point', async () => {
  vi.stubEnv('TZ', 'Asia/Shanghai');
  const game = await startGame({ account: false });
  await logIn(game, () => mapId() === GConst.ID_MAP_CITY);
  expect(GameService.myDetail.redP.redp_dic?.[DefConst.RP_JSZ]).toBe(1);
  await game.stop();
}, 300_000);
