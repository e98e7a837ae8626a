import { type Cell, isSame, toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { randomInt } from '@/engine/random';
import { DEALINFO } from './DEALINFO';

export interface VoiceLine {
  music: string;
  txt: string;
}

/** In a battle the main character speaks as often as both followers together. */
const SPEAKING_SLOTS = [1, 1, 2, 3];

const pick = <T>(choices: readonly T[]): T | undefined => choices[randomInt(0, choices.length - 1)];

/** The voice lines of the characters, by the kind of situation. */
export class JueseManager {
  /** A random line; an empty one when the character has none of that kind. */
  static getJueseMusic(id: Cell, kind: Cell): VoiceLine {
    const lines = LocalConfig.mRole.getRoleMusicById(toInt(id)) ?? [];
    return pick(lines.filter(({ leixing2 }) => isSame(leixing2, kind))) ?? { music: '', txt: '' };
  }

  /** Lets the line-up's main character speak. */
  static playRoleMusic(kind: Cell): void {
    const { music } = JueseManager.getJueseMusic(DEALINFO.battleRoleId(), kind);
    const sounds = use('GameSoundManager');
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
  }

  /** A line of a random character of the line-up. */
  static getBattleRoleMusic(kind: Cell): VoiceLine {
    return JueseManager.getJueseMusic(DEALINFO.battleRoleId(pick(SPEAKING_SLOTS)), kind);
  }
}
