import { GConst } from '@/core/const/GConst';
import { hud } from './dungeonHud';
import { loader, pass, tap, until } from './scenes';

const LOADING = 20_000;

export const isOffered = (): boolean => loader().held.isShowing('DungeonsJitanTip');

export async function arriveOnNode(): Promise<void> {
  await until(() => hud()?.isShowing && !GConst.IS_LOADING, 'the HUD shows', LOADING);
  await pass(2500);
}

export async function takeBlessing(): Promise<void> {
  await tap('DungeonsJitanTip/list/#0');
  await tap('DungeonsJitanTip/list/#0/btn_pick');
  await until(() => !isOffered(), 'the offer is gone');
  await pass(1200);
}

/** From the endless window through the line-up onto the map; `index` is the node's place in the list. */
export async function enterNode(index: number): Promise<void> {
  await tap(`EndlessWin/n23/n3/#${index}`);
  await pass(1500);
  await tap('PrepareForBattleWindow/n0/n3');
  await arriveOnNode();
}
