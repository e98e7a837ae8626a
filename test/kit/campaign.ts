import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { MainLayer } from '@/ui/loader/MainLayer';
import { hud } from './dungeonHud';
import { walkTo } from './joystick';
import { given, loader, pass, touch, until } from './scenes';
import { reachable, texts } from './screen';

/** Ways into the campaign's chapter, for scenes and tests. */

const LOADING = 20_000;
/** The last rows of the plots of the arrival and of the survivor. */
export const FIRST_PLOTS = [3007, 3107];

export const plotWindow = () => loader().held.get('ZhanYiPlot');

const WAYS_ON = ['ZhanYiTalk/list/#0', 'ZhanYiPlot/btn_next', 'ZhanYiPlot/btn_click'];
/** A tap beside them closes these. */
const COVERS = ['GuideWin', 'GetItemList'];
const BLANK = { x: 60, y: 360 };
const MOST_TAPS = 150;

export const shows = (text: string): boolean => texts().some((one) => one.includes(text));
export const isInPlot = (): boolean => loader().isZhanyiing();

/** Taps through a plot with its guides and rewards, taking the first answers, to its end or until `stop` holds. */
export async function followPlot(stop: () => unknown = () => false): Promise<void> {
  await until(isInPlot, 'the plot begins');
  for (let taps = 0; isInPlot() && !stop(); taps++) {
    if (taps > MOST_TAPS) throw new Error(`The plot doesn't go on: ${texts().join(' | ')}`);
    const point = COVERS.some((slot) => loader().held.isShowing(slot)) ? BLANK : WAYS_ON.map(reachable).find(Boolean);
    if (point) await touch(point);
    await pass(250);
  }
}

export async function arriveInCampaign(): Promise<void> {
  await until(() => hud()?.isShowing && !GConst.IS_LOADING, 'the campaign map is entered', LOADING);
  await pass(300);
}

export async function enterCampaign(played = FIRST_PLOTS): Promise<void> {
  await given('campaign.reset', played);
  GConst.isSeltFace = false;
  GameService.zhanyi.req12391(2);
  await arriveInCampaign();
}

/** Walks up to an event until its dialog opens. */
export async function touchEvent(id: number, dialog = 'ZhanyiEventTip'): Promise<void> {
  const cell = await given<{ x: number; y: number }>('campaign.near', id);
  await pass(500);
  await walkTo(cell, () => loader().held.isShowing(dialog));
  await until(() => loader().held.isShowing(dialog), `event ${id} opens`);
  await pass(900);
}

/** The campaign's tent stands at the eastern end of the town. */
export async function scrollToTent(): Promise<void> {
  const hub = MainLayer.getInstance().getMainUI()!;
  hub.view.m_bglist.scrollPane!.setPosX(hub.map._right);
  await pass(200);
}
