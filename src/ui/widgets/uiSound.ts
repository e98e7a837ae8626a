import { tryUse } from '@/core/registry';

/** Plays a sound of the windows, unless one has just begun. */
export function playUISound(
  name:
    | 'POPUP_WIN_EFFECT'
    | 'GOODS_POPUP_WIN_EFFECT'
    | 'CHANGE_TAB_EFFECT'
    | 'CLICK_GOODS_EFFECT'
    | 'OPEN_FUNCTION_PANEL_EFFECT',
): void {
  const sounds = tryUse('GameSoundManager');
  sounds?.I.playByNoBusy(sounds[name]);
}
