/*
 * Binds the lights of the tower window and its doors to effect ids, all made by uiEffect. Where
 * three ids share one shape and differ only in tone, each pairs them with a tone list by position.
 */
import { uiEffect } from '#content/art/uiEffects';

/**
 * Used for the doors: the first id of each triple gets jade, the last violet.
 */
const QUALITIES = ['jade', 'sapphire', 'violet'] as const;
const DIFFICULTIES = ['sapphire', 'violet', 'ruby'] as const;
/**
 * Needs at least as many tones as ids, because a missing tone would reach make as undefined.
 */
const each = <T>(ids: readonly number[], tones: readonly T[], make: (tone: T) => ReturnType<typeof uiEffect>) =>
  Object.fromEntries(ids.map((id, i) => [id, make(tones[i]!)]));

/**
 * The difficulty ids run downward on purpose of the pairing: 7177 is sapphire, 7176 violet and
 * 7175 ruby. Sorting them would swap the colours.
 */
export default {
  // The tower window: its sky, floors, chests and hero, and the reset.
  7160: uiEffect('sparkle', [0, 80, 310, 36], 'aqua'),
  7162: uiEffect('sparkle', [40, -40, 140, 24], 'frost'),
  7164: uiEffect('sparkle', [-90, -70, 150, 150], 'gold'),
  7165: uiEffect('sparkle', [-70, -40, 90, 80], 'frost'),
  7158: uiEffect('sparkle', [-60, -20, 90, 60], 'violet'),
  7159: uiEffect('sparkle', [-20, 0, 80, 50], 'rose'),
  7166: uiEffect('circle', [26, 47, 96, 32], 'gold'),
  7156: uiEffect('sparkle', [22, 22, 84, 84], 'gold'),
  7170: uiEffect('circle', [55, 43, 100, 34], 'aqua'),
  7171: uiEffect('sparkle', [20, 10, 120, 160], 'frost'),
  7163: uiEffect('sparkle', [30, 0, 120, 160], 'gold'),
  7161: uiEffect('circle', [5, 51, 112, 38], 'aqua'),
  7203: uiEffect('burst', [0, 0, 280, 180], 'frost'),
  ...each([7177, 7176, 7175], DIFFICULTIES, (tone) => uiEffect('burst', [0, 10, 150, 200], tone)),
  ...each([7174, 7173, 7172], DIFFICULTIES, (tone) => uiEffect('frame', [2, 2, 146, 216], tone)),
  // Doors: the opening, and the glow of an open one.
  ...each([7143, 7154, 7155], QUALITIES, (tone) => uiEffect('burst', [30, 0, 146, 146], tone)),
  ...each([7144, 7145, 7146], QUALITIES, (tone) => uiEffect('sparkle', [40, 60, 220, 250], tone)),
};
