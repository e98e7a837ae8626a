import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';

/** `loadModuleRes`; a module that this build doesn't have is refused like a locked one, so that no button is mute. */
export function enter(key: string, params?: unknown, hideCity = true): number | undefined {
  const loader = moduleLoader();
  const answer = loader.loadModuleRes(key, params, true, hideCity);
  if (answer === undefined && !loader.getWinConfig(key)) SystemAlert.showTip(gettext('功能暂未开启'));
  return answer;
}

function play(name: 'ARCHITECTURE_EFFECT' | 'MAIN_BAR_EFFECT' | 'MAIN_BOTTOM_EFFECT'): void {
  const sounds = use('GameSoundManager');
  sounds.I.playByNoBusy(sounds[name]);
}

export const sndJzClick = (): void => play('ARCHITECTURE_EFFECT');
export const sndLeftClick = (): void => play('MAIN_BAR_EFFECT');
export const sndBottomClick = (): void => play('MAIN_BOTTOM_EFFECT');
