/*
 * Turns an actor code from the server into the actors on the scene that it stands for. A table
 * gives each code its lookup, which runs anew on every call and searches the line-up, the queues
 * or the attacked monster. Absent actors are left out, so callers get a shorter or empty list and
 * no null.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { type PartyEntry, QueueMgr } from '@/scene/move/QueueMgr';
import type { DragonMonster } from '@/scene/objects/DragonMonster';

export const LOG = '= > [SpaceTimeMgr]';

const listed = (actor: DragonMonster | null | undefined): DragonMonster[] => (actor ? [actor] : []);
const actorsOf = (party: readonly PartyEntry[]) => party.flatMap(({ id }) => listed(GameSceneManager.getMonster(id)));
/**
 * Entries without an actor on the scene drop out before codes 6 to 8 pick by position: if the
 * first pet is absent, code 6 gives the second.
 */
const pets = () =>
  actorsOf(QueueMgr.ins.getSelfQueue()).filter((one) => one.atQueue() && one.typeMonster() && !one.is_zhaohuan());

/** The character of a line-up slot is found by the look that it wears. */
function character(slot: number): DragonMonster[] {
  const id = GameService.battle.battleConfig?.js?.[slot];
  const role = id ? LocalConfig.mRole.getRoleById(id) : undefined;
  if (!role) return [];
  const skinId = use('RoleSkin').RoleSkinInfo[role.roleid];
  // The look of the worn skin goes first; without a skin, or without a look for it, the role's own
  // counts.
  const look = (skinId && LocalConfig.mSkin.getSkinByPfid(skinId)?.pfdh) || role.lgid2;
  return listed(GameSceneManager.assets.getAvatarByInfoClotht(look));
}

function attackedMonster(): DragonMonster[] {
  const monster = use('BattleManager').getInstance().getAttackMonster();
  if (!monster) console.warn(`${LOG} getAvatar 4 atk monster is null , 取不到攻击对象 , 跳过动画`);
  return listed(monster);
}

const CODES: Readonly<Record<number, (() => DragonMonster[]) | undefined>> = {
  2: () => character(1),
  3: () => character(2),
  11: () => character(3),
  4: attackedMonster,
  5: pets,
  6: () => listed(pets()[0]),
  7: () => listed(pets()[1]),
  8: () => listed(pets()[2]),
  9: () => actorsOf(QueueMgr.ins.getZhaoHuan()),
  10: () => actorsOf(QueueMgr.ins.getSelfQueue().slice(-1)),
};

/** The actors that the server means by a code; empty when there are none. */
export const getAvatar = (code: Cell | undefined): DragonMonster[] => CODES[Number(code)]?.() ?? [];
