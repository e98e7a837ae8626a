/*
 * Builds actors without a server: fields are laid over defaults, `readAppear` turns them into a
 * record as it would an appear message, and an object from the pool takes that record.
 */
import { GConst } from '@/core/const/GConst';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import type { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';
import { readAppear } from '@/scene/records/readAppear';

type Fields = Record<string, unknown>;

/**
 * Shared by all records, so that each gets a fresh id from 900001 on, unless the caller's fields
 * bring their own.
 */
let lastId = 900_000;

export const pooled = <T>(key: string): T => PoolManager.getInstance().create<T>(key)!;

/** The record of an appear message with these fields. */
export const recordOf = (type: number, fields: Fields) =>
  readAppear({ id: ++lastId, type, hp: 100, maxhp: 100, ...fields }) as Info_SceneMonster;

function actor(key: string, record: Info_SceneMonster): DragonMonster {
  const made = pooled<DragonMonster>(key);
  // What the player owns counts as the player's too, not just the player.
  made.setIsMe(record.id === GConst.myId || record.owner_id === GConst.myId);
  made.setInfo(record);
  return made;
}

/** Skeletal actors as the scene makes them, but in no layer yet. */
export const monster = (fields: Fields = {}) =>
  actor(
    PoolManager.CDBMONSTER,
    recordOf(GConst.AVATAR_TYPE_MONSTER, { clothtid: 50101, type2: 'xiaoguai', ...fields }),
  );

export const hero = (fields: Fields = {}) =>
  actor(PoolManager.CDBPLAYER, recordOf(GConst.AVATAR_TYPE_PLAYER, { clothtid: 70001, ...fields }));
