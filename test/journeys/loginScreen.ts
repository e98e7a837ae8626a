/*
 * Drives the client from its loading screen through consent, account and password until the start
 * button can be tapped. reachStartButton stops short of that tap and returns the button's place,
 * so a caller can prepare something first; enterByLogin touches it at once.
 */
import { GameLoad } from '@/boot/game/GameLoad';
import { page } from '@/boot/page/values';
import { stage } from '@/engine/stage';
import { loadClasses } from '../kit/direct';
import { inLanguage, touch, until } from '../kit/scenes';
import { sees, tapPoint } from '../kit/screen';
import { canTap, press, write } from './moves';

const LOADING = 300_000;

/** From the first script through consent and login up to the start button, whose place it returns. */
export async function reachStartButton(account: string): Promise<{ x: number; y: number }> {
  await loadClasses();
  Object.assign(page, { showLoadProgress() {}, removeLoad() {} });
  stage.root.addChild(new GameLoad());
  await press('btn_agreed', LOADING);
  await press(`"${inLanguage('同意', 'Accept')}"`);
  await write('id', account);
  await write('password', 'pass');
  await press(`"${inLanguage('登录', 'Log In')}"`);
  // A server marked as busy is as good as an open one here.
  const isChosen = () => sees(inLanguage('正常', 'Open')) || sees(inLanguage('繁忙', 'Busy'));
  await until(() => isChosen() && canTap('btn_gameStart'), 'a server is chosen', LOADING);
  return tapPoint('btn_gameStart');
}

export async function enterByLogin(account: string): Promise<void> {
  await touch(await reachStartButton(account));
}
