import type { Preset } from '@/battle/service/battleMessages';
import { presetName } from '@/ui/roster/presetNames';
import { filled } from '@/ui/roster/slots';

/** A preset as the window keeps it. One without `equip` takes no equipment. */
export interface PresetRecord extends Omit<Preset, 'equip' | 'baoshi' | 'index'> {
  id: number;
  /** Item uids by slot code. */
  equip: Record<number, number> | undefined;
  /** Its position, from 0. */
  index: number | undefined;
}

export const LONGEST_NAME = 6;
export const FIRST_PLAN = 1;

/** The smallest id that no preset has. */
export function getYsID(taken: readonly number[]): number {
  let id = 1;
  while (taken.includes(id)) id++;
  return id;
}

/** The slots of `equip` whose item passes the test. */
export const keepPieces = (equip: object | undefined, exists: (uid: number, slot: number) => boolean) =>
  Object.fromEntries(
    Object.entries(equip ?? {})
      .map(([slot, uid]) => [Number(slot), Number(uid)] as const)
      .filter(([slot, uid]) => uid > 0 && exists(uid, slot)),
  );

/** The records of a 1942 reply, in ascending order of their ids. */
export function readPresets(
  table: Readonly<Record<number, Partial<Preset> | null>>,
  exists: (uid: number, slot: number) => boolean,
): PresetRecord[] {
  return Object.entries(table).flatMap(([key, sent]) => {
    const id = Number(key);
    if (!(id > 0) || !sent) return [];
    return {
      id,
      name: presetName(id, String(sent.name ?? '')),
      js: filled(sent.js),
      pet: filled(sent.pet),
      skill: filled(sent.skill),
      equip: sent.equip && keepPieces(sent.equip, exists),
      jiayuan_jz_id: (sent.equip && Number(sent.jiayuan_jz_id)) || FIRST_PLAN,
      index: sent.index === undefined ? undefined : Number(sent.index),
    };
  });
}
