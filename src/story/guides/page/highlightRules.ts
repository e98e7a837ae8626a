import type { PointData } from 'pixi.js';
import type { LocalConfig } from '@/config/archive/LocalConfig';
import type { Box, Size } from '../onScreen';

export type HighlightRow = NonNullable<(typeof LocalConfig.gaoliang)[number]>;
type Pair = readonly [x: number, y: number];

export const Mode = { soft: 1, automatic: 2, forced: 3 } as const;

/** What single highlight rows do beyond their columns. Distances are in the design frame. */
export interface Quirks {
  /** Only the first item of the target's list stays visible. */
  firstItemOnly?: true;
  /** A child of the window that is hidden meanwhile. */
  hides?: string;
  /** Taps are left alone while the picture guide holds them. */
  held?: true;
  /** The finger target takes no taps; the tap leads back to the city. */
  leadsHome?: true;
  /** A stand-in button lies over the dimmed target and swallows the tap. */
  extraButton?: true;
  hidesWindow?: true;
  /** Milliseconds for which taps are blocked. */
  block?: number;
  /** Moves the finger; scaled with the screen. */
  shift?: Pair;
  /** The finger comes late, and is moved by these pixels. */
  late?: Pair;
  caption?: Pair;
}

export const QUIRKS: Readonly<Record<number, Quirks | undefined>> = {
  1: { firstItemOnly: true },
  2: { hides: 'n8' },
  3: { hides: 'n8', held: true },
  4: { held: true },
  5: { leadsHome: true, caption: [520, 300] },
  7: { extraButton: true, caption: [630, 360] },
  8: { caption: [550, 480] },
  10: { block: 1000, shift: [0, -160], caption: [580, 560] },
  11: { block: 2600 },
  12: { block: 1000 },
  13: { hidesWindow: true },
  14: { caption: [500, 0] },
  15: { late: [-20, -20], caption: [370, 370] },
  16: { caption: [450, 280] },
  17: { shift: [-55, 0], caption: [640, 585] },
  18: { late: [0, -20], caption: [500, 150] },
  21: { caption: [500, 260] },
  22: { late: [-20, -20], caption: [300, 380] },
  23: { caption: [300, 328] },
  24: { caption: [640, 585] },
};

const DESIGN = { width: 1280, height: 720 };
const FINGER_SIZE = 140;
const BESIDE_EXTRA_BUTTON = -50;
const WITHOUT_TARGET = { x: 500, y: 510 };
/** In this row the finger's place depends on the target, not on the finger target. */
export const ROW_BY_TARGET = 16;

const scaled = ([x, y]: Pair, screen: Size): PointData => ({
  x: (x * screen.width) / DESIGN.width,
  y: (y * screen.height) / DESIGN.height,
});

function anchorOf(id: number, pointed: Box, screen: Size): PointData {
  const margin = Math.max(0, (screen.width - DESIGN.width) / 2);
  const lift = screen.width >= DESIGN.width ? pointed.height / 4 : 0;
  if (id === 19) return { x: 258 + margin + pointed.width / 2, y: 149 - lift };
  if (id === 23) return { x: 269 + margin - pointed.width / 4, y: 88 - lift };
  return pointed;
}

/** Where the finger stands; the boxes are in stage coordinates. */
export function fingerPlace(id: number, target: Box, pointed: Box | null, screen: Size): PointData {
  if (id === ROW_BY_TARGET) {
    const back = scaled([30, 15], screen);
    return { x: target.x + 173 - back.x, y: target.y + 45 - back.y };
  }
  if (!pointed) return WITHOUT_TARGET;
  const { shift = [0, 0], late = [0, 0], extraButton } = QUIRKS[id] ?? {};
  const anchor = anchorOf(id, pointed, screen);
  const moved = scaled(shift, screen);
  const common = (extraButton ? BESIDE_EXTRA_BUTTON : 0) - FINGER_SIZE;
  return {
    x: anchor.x + pointed.width + moved.x + late[0] + common,
    y: anchor.y + pointed.height + moved.y + late[1] + common,
  };
}

/** Right of the finger where there is room, else left of it and of what it points at. */
export function captionPlace(id: number, finger: Box, pointed: Box | null, caption: Size, screen: Size): PointData {
  const fixed = QUIRKS[id]?.caption;
  if (fixed) return scaled(fixed, screen);
  const right = finger.x + finger.width;
  const left = Math.min(finger.x, pointed?.x ?? finger.x) - caption.width;
  return {
    x: right + caption.width <= screen.width ? right : Math.max(0, left),
    y: Math.max(0, Math.min(finger.y + finger.height / 2, screen.height - caption.height)),
  };
}
