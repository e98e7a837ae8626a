import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';

/** Starts the music of a map; a map without any is silent. */
export function playSceneMusic(mapId: number): void {
  const sounds = use('GameSoundManager');
  const bgm = String(LocalConfig.getMapData(mapId)?.bgm || '');
  if (!bgm) sounds.I.closeSound();
  else if (bgm !== sounds.MAIN_BGM) sounds.I.playSND(bgm, sounds.SOUND_TYPE_BG, 0);
  else {
    sounds.I.mainMusicType = use('huodongRule').I.getMainMusicTheme();
    sounds.I.playMainBGM();
  }
}
