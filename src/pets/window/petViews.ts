import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIObject } from '@/engine/ui';
import { type PetStats, TOP_AWAKENING } from './petRules';

/** The UI package of the pet window, and the folder of all pet pictures. */
export const PACKAGE = 'chongwuxitong';
export const LIST_PACKAGE = 'chongwuxitong2';
export const BAG_PAGE = 1;
const EXPLANATION = { id: 1, kind: 1 } as const;

/** Gives the address of a pet picture by its name, and holds it; an empty name gives no picture. */
export type Picture = (name: string) => string;

export const redPoints = () => use('JudgeRedPoint_Win').getInstance();

export function playSound(name: 'PET_LEVEL_UP_EFFECT' | 'TUPO_SUCC_EFFECT' | 'OPEN_FUNCTION_PANEL_EFFECT'): void {
  const sounds = use('GameSoundManager');
  sounds.I.playSND(sounds[name]);
}

interface Frame {
  loadUI(folder: string, file: string): string;
  setViewIcon(icon: string, title: string): void;
  setPage(pages: readonly string[]): void;
  setExplainId(id: number, kind: number): void;
}

/** What the frames of both pet windows have in common. */
export function dressFrame(frame: Frame): void {
  frame.setViewIcon(frame.loadUI('common', 'bt_3.png'), gettext('召唤兽'));
  frame.setPage([]);
  frame.setExplainId(EXPLANATION.id, EXPLANATION.kind);
  playSound('OPEN_FUNCTION_PANEL_EFFECT');
}

// biome-ignore format: by stage
export const evolutionName = (stage: number): string => [
  gettext('无'), gettext('一阶'), gettext('二阶'), gettext('三阶'), gettext('四阶'),
  gettext('五阶'), gettext('六阶'), gettext('七阶'), gettext('八阶'), gettext('九阶'),
][stage] ?? gettext('无');

export const awakeningName = (stage: number): string =>
  [gettext('无'), gettext('原初'), gettext('澎湃'), gettext('终焉')][stage] ?? gettext('无');

/** The emblems are numbered from the highest stage down. */
export const awakeningEmblem = (stage: number): string => `ch_${TOP_AWAKENING + 1 - stage}`;

export const specialLine = (special: string): string => special && gettext('主战角色{0}', [special]);

/** Writes damage, attack interval, critical rate and critical damage; null stands for a stage without a bonus. */
export function writeStats(fields: readonly UIObject[], stats: PetStats | null): void {
  const texts = stats
    ? [String(stats.dc), gettext('{0}秒', stats.speed / 1000), `${stats.crit / 100}%`, `${stats.critHurt / 100}%`]
    : ['0', '0', '0%', '0%'];
  for (const [i, field] of fields.entries()) field.text = texts[i]!;
}

type StatFields<Suffix extends string> = Record<`m_tf_${'dc' | 'att_speed' | 'crit' | 'crit_hurt'}${Suffix}`, UIObject>;

export const statFields = (view: StatFields<''>): UIObject[] => [
  ...[view.m_tf_dc, view.m_tf_att_speed, view.m_tf_crit, view.m_tf_crit_hurt],
];
export const nextStatFields = (view: StatFields<'_next'>): UIObject[] => [
  ...[view.m_tf_dc_next, view.m_tf_att_speed_next, view.m_tf_crit_next, view.m_tf_crit_hurt_next],
];

export const helpText = (id: number): string => LocalConfig.mExplain[id]?.Explain ?? gettext('没找到{0}的explain', id);

/** The bag's records of one item type, in bag order. */
export const bagItemsOfType = (type: number) =>
  GameService.bag.records(BAG_PAGE).filter(({ entry }) => Number(LocalConfig.getItemLInfo(entry)?.type) === type);
