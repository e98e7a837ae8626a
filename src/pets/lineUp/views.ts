/*
 * Names the main view of the line-up and derives the types of its panel and hero cards from it, so
 * that they follow the view's definition. The other line-up modules take PACKAGE from here.
 */
import { view } from '@/engine/ui';
import { PACKAGE } from '@/ui/roster/SlotPicker';
import type { ShownBy } from '@/ui/windows/createView';
import type { SkinWindow } from '@/ui/windows/SkinWindow';

export { PACKAGE };
export const MAIN = view(PACKAGE, 'mainui');

export type LineUpPanel = ShownBy<typeof MAIN>['m_n0'];
export type HeroCard = LineUpPanel['m_btn_11'];

/** Gives addresses of pictures and holds them while its window lives. */
export type Pictures = Pick<SkinWindow, 'getUI' | 'getUIPng' | 'loadUI' | 'loadUIPng' | 'loadMiddleIcon'>;

export const heroCards = (panel: LineUpPanel): HeroCard[] => [panel.m_btn_11, panel.m_btn_12, panel.m_btn_13];
