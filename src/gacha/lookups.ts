import { type Cell, isPositive, isSame, toNumber } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { ASK, CardPoolType, endOfUtcDay, type Pool, type PoolInfo, SPECIAL_UP } from './pools';

/** The character window opens on this one when a row names no character. */
const FALLBACK_CHARACTER = 35;
/** `GConst.LAST_WINDOW`: the back button of the shop or the pet window leads here. */
export const BACK_TO_GACHA = 1;

/** The address of a picture, recorded in the group that the gacha window frees. */
export const skin = (name: string, folder = 'chouka'): string =>
  cacheCDN.UI_Group_chouka().markUrl_otherFolder(folder, `${name}.png`);
export const lineUpSkin = (name: string): string => skin(name, 'kaizhanxitong');

export const toast = (text: string): void => use('SystemAlert').getInstance().showTip(text);

export const characterOf = (row: { goodid: Cell } | undefined) => LocalConfig.mRole.getRoleInfoById(row?.goodid ?? '');

export const limitedUp = (info: PoolInfo) => LocalConfig.huodongInfo.getMyscUp(info.xd_up);
export const specialUp = (info: PoolInfo | undefined) =>
  LocalConfig.huodongInfo.getXD_by_up_and_type(info?.sp_up, SPECIAL_UP);

/** The card of the character that the special limited pool features. */
export function isFeaturedCard(goodsId: Cell): boolean {
  const row = specialUp(GameService.activity.mingyunChoukaInfo);
  return row !== undefined && isSame(row.goodid, goodsId);
}

export type SelfSelectPool = typeof CardPoolType.Role_SELFSELECT | typeof CardPoolType.RoleSQ;

export const isSelfSelect = (pool: Pool): pool is SelfSelectPool =>
  pool === CardPoolType.Role_SELFSELECT || pool === CardPoolType.RoleSQ;

/** The running period of a self-select pool and the player's choice in it. */
export function selfSelect(pool: SelfSelectPool, info = GameService.activity.mingyunChoukaInfo) {
  const tables = LocalConfig.huodongInfo;
  const isFirst = pool === CardPoolType.Role_SELFSELECT;
  const [up = 0, id] = isFirst ? [info?.zx_up, info?.zx_id] : [info?.sqzx_up, info?.sqzx_id];
  const chosenId = isPositive(id) ? toNumber(id) : 0;
  return {
    isRunning: isPositive(up),
    period: isFirst ? tables.get_xls_chouka_optional_by_id(up) : tables.get_xls_chouka_sqzx_by_id(up),
    chosenId,
    chosen: chosenId ? tables.get_xls_chouka_upzo_by_id(chosenId) : undefined,
  };
}

/** The running period of the pet pool and the assigned pet, 0 for none. */
export function petAssignment(info = GameService.activity.petChoukaInfo) {
  return {
    period: LocalConfig.huodongInfo.getPetZD(toNumber(info?.up) || 1),
    petId: isPositive(info?.zhiding) ? toNumber(info?.zhiding) : 0,
  };
}

export function askForPools(): void {
  GameService.activity.req2623(ASK, 1, 1);
  GameService.activity.req2626(ASK, 1);
}

/** When the next of the pools known at that time gives way to another; those with a choice do so with a day. */
export function nextChange(time: number): number {
  const info = GameService.activity.mingyunChoukaInfo;
  const midnight = new Date(time).setHours(24, 0, 0, 0);
  const ends = [info?.xd_up_end, info?.sp_up_end, endOfUtcDay(petAssignment().period?.end), midnight].map(Number);
  return Math.min(...ends.filter((end) => end > time));
}

/** Opens the character window, whose back button returns to the pool. */
export function viewCharacter(row: { goodid: Cell } | undefined, pool: Pool, preview: object = {}): void {
  const id = Number(characterOf(row)?.id ?? FALLBACK_CHARACTER);
  if (!GameService.role.currRoleInfo) GameService.role.req12332(id);
  openModule('juese', { tab1: 0, tab2: id, tab3: { groupName: 'chouka', index: pool }, ...preview });
}

export const viewPet = (id: number): void => projUtils.jumpToPet(id, 0, BACK_TO_GACHA);
