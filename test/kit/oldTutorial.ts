/*
 * Plays the older tutorial with taps and the thumb on the joystick. The opening steps hand the
 * work to the player of the journeys, who plays on until a given kind of step comes up; fights and
 * the settlement are handled here, by looking at the client's state before acting.
 */
import type { PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { npcFigure } from '@/story/campaign/plot/NewZhanyiNpc';
import { canTap, mapId, press } from '../journeys/moves';
import { newcomer, playUntil } from '../journeys/newPlayer';
import { thumb } from '../journeys/thumb';
import { followPlot, isInPlot, plotWindow } from './campaign';
import { walkTo } from './joystick';
import { loader, pass, tap, touch, until } from './scenes';
import { find, reachable } from './screen';

/** What a player of the older tutorial does besides the steps of any new player. */

export * from './campaign';
export { reconnect } from './reconnect';
export { GameService, npcFigure, until };

const LOADING = 40_000;

export const tapWhenThere = (path: string): Promise<void> => press(path, LOADING);
export const hasControl = (): boolean => canTap('BattleMainUI/test_joy');
export const isInCity = (): boolean => mapId() === GConst.ID_MAP_CITY && !!find('NewMainCity');
/**
 * Without `stop` the default of walkTo applies, and no condition ends the walk early. The thumb
 * replaces the stick that raises events.
 */
export const steerTo = (goal: PointData, stop?: () => unknown): Promise<void> => walkTo(goal, stop, thumb);

/** Taps through the opening plot until the naming, or until `stop` holds. */
export const readPlot = (stop: () => unknown = () => false): Promise<void> =>
  playUntil(newcomer('', 'man'), ({ kind }) => kind === 'naming' || stop());

export const chooseName = (name: string, sex: 'man' | 'woman'): Promise<void> =>
  playUntil(newcomer(name, sex), ({ kind }) => kind === 'skipQuestion');

export async function answerSkipQuestion(answer: 'story' | 'skip'): Promise<void> {
  await tapWhenThere(`SkipTheNoviceWindow/n2/#${Number(answer === 'skip')}`);
  await tap('SkipTheNoviceWindow/n3');
}

const SKILLS = ['skill2_1', 'skill1_1', 'skill1_2'].map((name) => `BattleMainUI/com_skill/${name}`);

/**
 * Each button is checked just before its tap. When none is reachable this does nothing, and the
 * caller's pause lets time go on.
 */
async function castAny(): Promise<void> {
  for (const skill of SKILLS) {
    const point = reachable(skill);
    if (point) await touch(point);
  }
}

/** Fights the monster of that label; answers the plots that have interrupted the fight. */
export async function defeat(label: string, lair: PointData): Promise<number[]> {
  const plots: number[] = [];
  // A missing record or label gives NaN, which counts as still alive.
  const isDead = () => Number(GameService.zhanyi.getZhixian()?.monster?.[label]) === 1;
  const isEvent = () => loader().held.isShowing('ZhanyiEventTip');
  // Plots and the event tip come before walking and casting. Both also end a walk, so the next
  // turn can answer them.
  while (!isDead()) {
    if (isInPlot()) {
      plots.push(Number(plotWindow()!.params));
      await followPlot();
    } else if (isEvent()) await tapWhenThere('ZhanyiEventTip/btn_close');
    else if (!GConst.isAutoFight) await walkTo(lair, () => GConst.isAutoFight || isInPlot() || isEvent());
    else await castAny();
    await pass(300);
  }
  return plots;
}

export async function leaveSettlement(): Promise<void> {
  await until(() => find('SettlementWindow'), 'the settlement shows', LOADING);
  await pass(4000);
  await tap('SettlementWindow');
  // The city's map id alone isn't enough: isInCity also wants the city's window to be there.
  await until(isInCity, 'the city shows', LOADING);
}
