/*
 * Builds the picture and frame names of characters, pets and skills; a character's names go
 * through its worn skin and fall back to its own id when the lookup gives null or undefined.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import type { Pictures } from './views';

const SKILL_FOLDER = 'zdjn';
const BOSS_QUALITY = 2;

const wornSkin = (id: number, kind: 'CXTX' | 'FXTX') =>
  use('RoleSkin').JudgeRoleSkinUrl(LocalConfig.mRole.getRoleById(id), use('RoleSkin')[kind]) ?? id;

/** The names of a character's card picture and head, in the skin that it wears. */
export const portraitOf = (id: number): string => `role_${wornSkin(id, 'CXTX')}`;
export const headOf = (id: number): string => `renwut${wornSkin(id, 'FXTX')}`;

/**
 * Quality 2 and above gets `zhiping_1`; quality 1 gets `zhiping_2`.
 */
export const petFrame = (quality: number): string => (quality >= BOSS_QUALITY ? 'zhiping_1' : 'zhiping_2');

export const skillIcon = (pictures: Pictures, { png }: { png: number }): string =>
  pictures.loadUIPng(SKILL_FOLDER, `mk${png}`);
