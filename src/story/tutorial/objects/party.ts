import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import type { DragonMonster } from '@/scene/objects/DragonMonster';

/** The id of a member of the own party, counted from 1. */
export const partyId = (slot: number): number | undefined => QueueMgr.ins.getSelfQueue()[slot - 1]?.id;

export function partyMember(slot: number): DragonMonster | null {
  const id = partyId(slot);
  return id === undefined ? null : GameSceneManager.getMonster(id);
}
