import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';

export const HUD_VIEW = view('dixiacheng_fuben', 'dixiacheng_fuben');
export type HudView = ShownBy<typeof HUD_VIEW>;

/** The address of a picture of the dungeon package; it is freed when the run ends. */
export const battlePicture = (name: string): string => cacheCDN.battle().markUrl(`${name}.png`);

/** The row of the map that the player is on; undefined without a scene. */
export function currentMap(): ReturnType<typeof LocalConfig.getMapData> {
  const scene = GameService.scene.mySceneInfo;
  return scene ? LocalConfig.getMapData(scene.sceneid) : undefined;
}

export const isNewcomerMap = (): boolean => Number(currentMap()?.type) === use('StoryEvent').isXinShouMap;

/** The boss of the run's last floor is beaten. */
export const isBossBeaten = (): boolean => Number(GameService.copy.dungeonsEventInfo?.boss) === 1;

export function playSound(id: string, kind: 'EFFECT' | 'BG' | 'RENWU' | 'RENWUS' = 'EFFECT'): void {
  const sounds = use('GameSoundManager');
  sounds.I.playSND(id, sounds[`SOUND_TYPE_${kind}`]);
}

export const TAP_SOUND = 'dz10';
