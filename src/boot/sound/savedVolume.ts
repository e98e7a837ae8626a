import { localStore } from '@/engine/storage';

/** The game settings that hold the volumes. */
export const VolumeSetting = { music: 7, effects: 8, voices: 9 } as const;

/** A volume below this is silence: such sounds aren't even loaded. */
export const AUDIBLE = 0.05;

/** The player's own choice, which the device remembers. */
export function savedVolume(setting: number): number {
  const saved = localStore.get(`cc1418_type_${setting}`);
  return saved === '' ? 1 : Number(saved) || 0;
}
