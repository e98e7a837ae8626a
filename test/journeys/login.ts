import type { Player } from '#server/Player';
import { stage } from '@/engine/stage';
import { loadClasses } from '../kit/direct';
import type { TestGame } from '../kit/index';
import { reachStartButton } from './loginScreen';

const ACCOUNT = 'test';
const LOADING = 300_000;
const START_UP = 4000;

/** From the first script through consent and the login screen into the game; such a client reconnects by itself. */
export async function logIn(
  game: TestGame,
  isIn: () => unknown,
  beforeEntering: (player: Player) => void = () => {},
): Promise<Player> {
  // Scripts load in real time, for which the game's clock must not run.
  await loadClasses();
  const { x, y } = await game.play(() => reachStartButton(ACCOUNT));
  for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x, y);
  const role = () => game.server.accounts.get(ACCOUNT)?.roles[0];
  await game.until(role, 'the server knows the player');
  const player = role()!;
  beforeEntering(player);
  await game.until(isIn, 'the player is in the game', LOADING);
  await game.advance(START_UP);
  return player;
}
