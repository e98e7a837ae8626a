import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RoleRow } from '@/config/tables/roleRows';
import { use } from '@/core/registry';
import { Tween } from '@/engine/Tween';
import type { UIObject } from '@/engine/ui';
import { JueseManager } from '../JueseManager';
import { RoleSkin } from '../RoleSkin';

const SLIDE_MS = 500;

export const redPoints = () => use('JudgeRedPoint_Win').getInstance();

export const attributeSet = (id: number | undefined) => (id ? LocalConfig.mStove.attrData[id] : undefined);

/** The portrait of the worn skin and its number of pieces, else the character's own. */
export function wornPortrait(row: RoleRow): [id: number | string, pieces: number | string] {
  const { lgid, num } = RoleSkin.getLihuiInfo(row);
  return [lgid ?? row.lgid, num ?? row.lgnum];
}

/** Fades an area in while it moves home from that far aside. */
export function slideIn(area: UIObject, homeX: number, offset: number): void {
  area.alpha = 0;
  area.x = homeX + offset;
  Tween.get(area, { override: true }).to({ alpha: 1, x: homeX }, SLIDE_MS, 'circInOut');
}

export function playSound(name: 'ROLE_SKILL_UP_EFFECT' | 'LIMIT_ROLE_SKILL_UP_EFFECT' | 'PET_LEVEL_UP_EFFECT'): void {
  const sounds = use('GameSoundManager');
  sounds.I.playSND(sounds[name]);
}

export const stopVoice = (): void => use('GameSoundManager').I.cleanNpcSound();

/** Replaces the line that is being spoken. */
export function playVoice(music: string, onEnd: (() => void) | null = null, owner: object | null = null): void {
  const sounds = use('GameSoundManager');
  stopVoice();
  if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU, 0, null, onEnd, owner);
}

export const speak = (character: number, kind: number): void =>
  playVoice(JueseManager.getJueseMusic(character, kind).music);
