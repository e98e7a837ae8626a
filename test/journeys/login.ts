import type { Player } from '#server/Player';
import { GameLoad } from '@/boot/game/GameLoad';
import { page } from '@/boot/page/values';
import { stage } from '@/engine/stage';
import { loadClasses } from '../kit/direct';
import type { TestGame } from '../kit/index';
import { tapPoint } from '../kit/screen';
import { canTap } from './moves';

const ACCOUNT = 'test';
const LOADING = 300_000;
const START_UP = 4000;

/** From the first script through consent and the login screen into the game; such a client reconnects by itself. */
export async function logIn(
  game: TestGame,
  isIn: () => unknown,
  beforeEntering: (player: Player) => void = () => {},
): Promise<Player> {
  const press = async (path: string) => {
    await game.until(() => canTap(path), `"${path}" can be tapped`, LOADING);
    await game.tap(path);
  };
  await loadClasses();
  Object.assign(page, { showLoadProgress() {}, removeLoad() {} });
  stage.root.addChild(new GameLoad());
  await press('btn_agreed');
  await press('"同意"');
  await game.type('id', ACCOUNT);
  await game.type('password', 'pass');
  await press('"登录"');
  await game.until(() => game.sees('正常') || game.sees('繁忙'), 'a server is chosen');
  await game.until(() => canTap('btn_gameStart'), 'the start button is free');
  const { x, y } = tapPoint('btn_gameStart');
  for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x, y);
  await game.until(() => game.server.accounts.has(ACCOUNT), 'the server knows the account');
  const player = game.server.accounts.get(ACCOUNT)!.roles[0]!;
  beforeEntering(player);
  await game.until(isIn, 'the player is in the game', LOADING);
  await game.advance(START_UP);
  return player;
}
