import { gettext } from '@/core/text/GetTextUtil';
import type { DungeonsInfo } from '../../copyRecords';

export const CHAPTERS = 10;
export const STAGES = 5;
/** Reward multipliers; the player's choice is a position in this list, counted from 1. */
export const doubleArr: readonly number[] = [1, 2, 3, 5];
const STAMINA_A_RUN = 5;

/** The highest chapter reached, and the highest stage cleared in it. */
export interface Progress {
  chapter: number;
  stage: number;
}

/** From the second cycle on, everything counts as cleared. */
export function progressOf(info: DungeonsInfo): Progress {
  if (Number(info.dxc_highest_zhoumu) > 1) return { chapter: CHAPTERS, stage: STAGES };
  return { chapter: Number(info.dxc_highest_zhangjie) || 1, stage: Number(info.dxc_highest_guanqia) || 0 };
}

export const isCleared = (progress: Progress, chapter: number, stage: number): boolean =>
  progress.chapter > chapter || stage <= progress.stage;

export const highestOpenStage = (progress: Progress, chapter: number): number =>
  progress.chapter > chapter ? STAGES : Math.min(STAGES, progress.stage + 1);

/** The server's last choice, "cycle_chapter_stage". */
export function lastChoice(select = ''): [chapter: number, stage: number] {
  const [, chapter, stage] = String(select).split('_').map(Number);
  return [chapter || 1, stage || 1];
}

export const multiplierAt = (position: number): number => doubleArr[position - 1] ?? 1;
export const positionOf = (multiplier: unknown): number => doubleArr.indexOf(Number(multiplier)) + 1 || 1;
export const staminaCost = (position: number): number => STAMINA_A_RUN * multiplierAt(position);

const GATES: Readonly<Record<number, { chapter: number; tip: () => string }>> = {
  3: {
    chapter: 4,
    tip: () => gettext('购买[color=#ffec19]曙光祝福[/color]或通关第三章[color=#ffec19]恸哭回廊[/color]开启三倍消耗'),
  },
  5: {
    chapter: 7,
    tip: () => gettext('购买[color=#ffec19]曙光祝福[/color]或通关第六章[color=#ffec19]亡骸乐土[/color]开启五倍消耗'),
  },
};

/** Why the multiplier can't be used yet; empty when it can. */
export function multiplierRefusal(position: number, progress: Progress, hasDawnBlessing: boolean): string {
  const gate = GATES[multiplierAt(position)];
  return gate && progress.chapter < gate.chapter && !hasDawnBlessing ? gate.tip() : '';
}
