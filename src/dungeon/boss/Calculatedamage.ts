/*
 * Adds up damage for each member of the player's line-up. `initSetHurt` starts the list with the
 * player's own character, `addHurtList` adds members found in the scene, and `setInfo` credits
 * each hit to a row. Rows are ordered by line-up position, characters before pets. The list is
 * shared static state, and until it exists members and hits are ignored.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';
import { Info_ScenePlayer } from '@/scene/records/Info_ScenePlayer';

/** A row's `index` is one of these plus the member's position. */
export const FirstIndex = { character: 100, pet: 200 } as const;

export interface HurtRow {
  index: number;
  /** Role id, or the pet's kind. */
  id: number;
  /** Scene object id. */
  uid: number;
  name: string;
  hurt: number;
}

/**
 * `uid` is the object in the scene, `id` the role in the configuration; a role without a row there
 * gets an empty name.
 */
function characterRow({ id: uid, js_id: id, js_pos }: Pick<Info_ScenePlayer, 'id' | 'js_id' | 'js_pos'>): HurtRow {
  const name = LocalConfig.mRole.getRoleById(id)?.name ?? '';
  return { index: FirstIndex.character + Number(js_pos), id, uid, name, hurt: 0 };
}

function petRow({ id: uid, pet_entry: id, pet_pos }: Info_SceneMonster): HurtRow {
  return { index: FirstIndex.pet + pet_pos, id, uid, name: LocalConfig.mPet._petData?.[id]?.name ?? '', hurt: 0 };
}

/** 0 for whoever is neither a character nor a pet of a line-up. */
function indexOf(record: Info_SceneMonster): number {
  if (record instanceof Info_ScenePlayer) {
    return record.js_id > 0 && record.js_pos > 0 ? FirstIndex.character + record.js_pos : 0;
  }
  return record.pet_entry > 0 && record.pet_pos > 0 ? FirstIndex.pet + record.pet_pos : 0;
}

/**
 * Undefined when the scene has no such object; callers then skip it.
 */
const recordOf = (id: number) => GameSceneManager.getMonster(id)?.getInfo();

/** The damage that each member of the party has dealt in the current fight. */
export class Calculatedamage {
  /** Sorted by `index`; null until the first scene entry. */
  static arrHurt: HurtRow[] | null = null;

  static initSetHurt(): void {
    const leader = GameService.scene.mySceneInfo;
    // Replaces the whole list, so other members must be added again and all totals start from 0.
    if (leader) Calculatedamage.arrHurt = [characterRow(leader)];
  }

  static isSelfQueue(uid: number): boolean {
    // True while there is no list, which makes `addHurtList` return before it touches null.
    return Calculatedamage.arrHurt?.some((row) => row.uid === uid) ?? true;
  }

  static addHurtList(uid: number): void {
    const record = recordOf(uid);
    if (Calculatedamage.isSelfQueue(uid) || !record || !indexOf(record)) return;
    Calculatedamage.arrHurt!.push(record instanceof Info_ScenePlayer ? characterRow(record) : petRow(record));
    Calculatedamage.arrHurt!.sort((a, b) => a.index - b.index);
  }

  static setInfo(targetId: number, attackerId: number, damage: number, _maxHp: number): void {
    const target = recordOf(targetId);
    const attacker = recordOf(attackerId);
    const rows = Calculatedamage.arrHurt;
    // Damage to the player or to something the player owns is not counted.
    if (!rows || !target || !attacker || targetId === GConst.myId || target.owner_id === GConst.myId) return;
    // Rows are matched by position rather than by `uid`. An attacker outside any line-up has 0,
    // which matches no row.
    const index = indexOf(attacker);
    const own = rows.find((row) => row.index === index);
    if (own) own.hurt += damage;
    // The damage of a summoned creature goes to the row whose `uid` is its `owner_id2`.
    const summoner = attacker.type2 === 'zhaohuan' && rows.find((row) => row.uid === attacker.owner_id2);
    if (summoner) summoner.hurt += damage;
  }

  static restHurtInfo(): void {
    // Keeps the members and clears only their totals.
    for (const row of Calculatedamage.arrHurt ?? []) row.hurt = 0;
  }
}
