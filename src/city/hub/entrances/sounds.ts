/*
 * Plays the click sounds of the city, looking up the manager and the named sound anew at each
 * call.
 */
import { use } from '@/core/registry';

function play(name: 'ARCHITECTURE_EFFECT' | 'MAIN_BAR_EFFECT' | 'MAIN_BOTTOM_EFFECT'): void {
  const sounds = use('GameSoundManager');
  sounds.I.playByNoBusy(sounds[name]);
}

export const sndJzClick = (): void => play('ARCHITECTURE_EFFECT');
export const sndLeftClick = (): void => play('MAIN_BAR_EFFECT');
export const sndBottomClick = (): void => play('MAIN_BOTTOM_EFFECT');
