import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import type { MonsterRow } from '@/config/tables/BossConfig';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { DragonRES } from '@/res/loaders/DragonRES';
import type { Info_SceneMonster } from '../../records/Info_SceneMonster';
import type { DragonMonster } from '../DragonMonster';

const SIZE_UNIT = 10_000;
const SCALES = { boss: 1.1, elite: 2, greaterElite: 3, summonedDragon: 0.15 };
/** The attribute that shows every transformation, whatever its bearer's camp. */
const TRUE_SIGHT = 137;

/** The scales of body and shadow in a monster's row; 1 for one that is missing. */
export function sizeOf(row: MonsterRow): { body: number; shadow: number } {
  const [body, shadow] = String(row.size).split('|');
  return { body: Number(body) / SIZE_UNIT || 1, shadow: Number(shadow) / SIZE_UNIT || 1 };
}

/** How large an actor's armature is drawn. */
export function bodyScale(actor: DragonMonster): number {
  const shared = DragonRES.SCALE_ACTION;
  if (actor.is_zhaohuan()) return battleRule.I.isDragon(actor.mdStyle) ? SCALES.summonedDragon : shared;
  const row = actor.monsterData();
  if (!row || actor.typeHuman()) return shared;
  if (actor.isPlayerHas) return row.type2 === 'xiaoguai' || row.type2 === 'npc' ? shared : GConst.PET_SCALE;
  const { body } = sizeOf(row);
  if (actor.isBoss()) return body * SCALES.boss;
  if (actor.isWujin()) return body * SCALES.elite;
  if (actor.isjingying_2()) return body * SCALES.greaterElite;
  return actor.isjingying_1() ? body * SCALES.elite : body;
}

/** The first idle animation that fits the record and that the armature has. */
export function idleName(record: Info_SceneMonster | null, has: (name: string) => boolean): string {
  if (!record) return 'idle';
  if (record.bxg_henshin > -1) {
    const sees = hasTrueSight();
    const form = `idle0${record.bxg_henshin + 1}`;
    if ((sees || record.camp === 0) && has(form)) return form;
    if (!sees && has('idle01')) return 'idle01';
  }
  return record.type3_action === 0 && has('idle_special') ? 'idle_special' : 'idle';
}

function hasTrueSight(): boolean {
  const field = LocalConfig.mStove.attrIdData[TRUE_SIGHT]?.shuxing_type;
  return !!field && Number(Reflect.get(GameService.myDetail.myDetail, field)) > 0;
}
