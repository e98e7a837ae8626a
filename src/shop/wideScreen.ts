import { sideInset } from '@/core/launch/clearSides';
import { stage } from '@/engine/stage';

const DESIGN_WIDTH = 1280;

/** The distance from the left edge of the stage to a page that is centred on it. */
export const sideMargin = (): number => Math.max(0, stage.stageWidth - DESIGN_WIDTH) / 2;

/** How much of that is free: the tabs beside the page make way for a notch. */
export const freeMargin = (): number => sideMargin() - sideInset();
