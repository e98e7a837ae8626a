import { gettext } from '@/core/text/GetTextUtil';

/** An effect by id, its offset from the card and its scale. */
export type Placed = readonly [id: number, x: number, y: number, scale: number];

export interface QualityLook {
  label(): string;
  nameColor: string;
  labelColor: string;
  labelOutline: string;
  glow: Placed;
  endlessGlow: Placed;
  burst: Placed;
}

export const TREASURE = 3;
/** Cards of this quality come with a price, and hide their gift until they are revealed. */
export const LEGENDARY = 4;
/** Endless mode has frames of its own, numbered after the others. */
export const ENDLESS_FRAMES = 4;
export const FLIP: Placed = [7072, -200, -60, 2];
export const REVEAL: Placed = [7136, -378, -100, 2];

const endless = (id: number): Placed => [id, -132, -121, 2];

// biome-ignore format: one block a quality
export const LOOKS: Readonly<Record<number, QualityLook>> = {
  1: {
    label: () => gettext('[color=#009cff]精良[/color]'), nameColor: '#A9C6F2', labelColor: '#8AE5FF', labelOutline: '#091659',
    glow: [7117, -106, -65, 6], endlessGlow: endless(7302), burst: [7120, -245, -130, 3],
  },
  2: {
    label: () => gettext('[color=#b400ff]史诗[/color]'), nameColor: '#D9A9F2', labelColor: '#BF99FF', labelOutline: '#230C55',
    glow: [7118, -130, -132, 3], endlessGlow: endless(7303), burst: [7121, -310, -180, 3],
  },
  3: {
    label: () => gettext('[color=#ffde00]至宝[/color]'), nameColor: '#F2DBA9', labelColor: '#FEE15C', labelOutline: '#723B0A',
    glow: [7065, -105, -53, 1], endlessGlow: endless(7304), burst: [7119, -300, -180, 3],
  },
  4: {
    label: () => gettext('[color=#e75c36]传奇[/color]'), nameColor: '#FE6363', labelColor: '#F6634F', labelOutline: '#230000',
    glow: [7134, -103, -119, 1], endlessGlow: endless(7305), burst: [7135, -226, -155, 1.8],
  },
};
