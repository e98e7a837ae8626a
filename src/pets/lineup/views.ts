import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { SkinWindow } from '@/ui/windows/SkinWindow';

export const PACKAGE = 'kaizhanxitong';
export const MAIN = view(PACKAGE, 'mainui');
/** The picker of characters and of pets. */
export const ROSTER = view(PACKAGE, 'zhaohuan');
export const ROSTER_CELL = view(PACKAGE, 'rosterCell');

export type LineUpPanel = ShownBy<typeof MAIN>['m_n0'];
export type HeroCard = LineUpPanel['m_btn_11'];
export type RosterCell = ShownBy<typeof ROSTER_CELL>;

/** Gives addresses of pictures and holds them while its window lives. */
export type Pictures = Pick<SkinWindow, 'getUI' | 'getUIPng' | 'loadUI' | 'loadUIPng' | 'loadMiddleIcon'>;

export const heroCards = (panel: LineUpPanel): HeroCard[] => [panel.m_btn_11, panel.m_btn_12, panel.m_btn_13];
