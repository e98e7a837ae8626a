import { BasicRule } from '@/config/rules/BasicRule';
import { qualityOf } from '@/config/rules/equipment';
import { L_Item } from '@/config/tables/L_Item';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { gettext } from '@/core/text/GetTextUtil';
import type { MenuChoice } from '@/ui/widgets';
import type { BagItem } from '../BagItem';
import { rowOf } from '../service/itemRows';
import { Page } from '../service/pages';

/** The name of the first line-up preset that uses a piece, by its uid. */
export type PresetUses = ReadonlyMap<number, string>;

/** From this floor of the abyss on, the best quality can be decomposed in bulk. */
const ORACLE_FLOOR = 140;
const RARE_BUILDING_LEVELS = [3, 4];

export function decomposeChoices(abyssFloor: number): MenuChoice[] {
  return [
    ...(abyssFloor >= ORACLE_FLOOR ? [{ value: GConst.QUALITY_SHENYU, name: gettext('神谕及以下装备') }] : []),
    { value: 6, name: gettext('至宝及以下装备') },
    { value: 5, name: gettext('传说及以下装备') },
    { value: 4, name: gettext('史诗及以下装备') },
    { value: 3, name: gettext('稀有及以下装备') },
    { value: 2, name: gettext('罕见及以下装备') },
  ];
}

export function presetUses(presets: Record<number, { name?: string; equip?: object } | undefined>): PresetUses {
  const uses = new Map<number, string>();
  for (const preset of Object.values(presets)) {
    for (const uid of Object.values(preset?.equip ?? {}).map(Number)) {
      if (!uses.has(uid)) uses.set(uid, preset?.name || gettext('阵容'));
    }
  }
  return uses;
}

export const isTaskWeapon = ({ entry }: BagItem): boolean => entry === GConst.GUID_WEAPON && BasicRule.I.atWeaponTask();

export const taskWeaponTip = (weapon: BagItem): string =>
  gettext('完成冒险任务前无法分解{0}', [rowOf(weapon).name || weapon.entry]);

/** Why a record may not be decomposed; null when it may. Without the presets, no equipment may. */
export function refusalFor(record: BagItem, presets: PresetUses | null): string | null {
  if (record.l === 1) return gettext('上锁后的装备无法进行分解');
  if (!presets && BasicRule.isType_Equip(rowOf(record).type)) return gettext('请稍候……');
  const preset = presets?.get(record.id);
  if (preset !== undefined) return gettext('该装备已在预设{0}中使用，无法分解', preset);
  return isTaskWeapon(record) ? taskWeaponTip(record) : null;
}

/** The question before a valuable record is decomposed; null for the others. */
export function questionFor(record: BagItem): { kind: number; text: string } | null {
  const { type, level } = rowOf(record);
  if (BasicRule.isType_House(type)) {
    if (!RARE_BUILDING_LEVELS.includes(Number(level))) return null;
    return { kind: DefConst.DECOMPOSE_BUILDING, text: gettext('当前家具比较稀有，请确认是否进行分解？') };
  }
  const quality = qualityOf(record);
  if (quality < GConst.QUALITY_ZHIBAO) return null;
  const special: Record<number, string> = {
    [BasicRule.item_gem_skill]: gettext('魔瞳宝石'),
    [BasicRule.item_equip_eye]: gettext('魔瞳'),
  };
  const name = special[type] ?? gettext('{0}装备', L_Item.QUANLITY_STYLE2[quality] ?? '');
  const kind = quality === GConst.QUALITY_SHENYU ? DefConst.DECOMPOSE_SHENYU : DefConst.DECOMPOSE_OTHER;
  return { kind, text: gettext('确定分解{0}吗？', name) };
}

/** The uids of the listed pieces that a batch up to this quality takes. */
export const batchOf = (listed: readonly BagItem[], quality: number, presets: PresetUses | null): number[] =>
  listed
    .filter((record) => record.page === Page.BAG && BasicRule.isType_Equip(rowOf(record).type))
    .filter((record) => qualityOf(record) <= quality && refusalFor(record, presets) === null)
    .map(({ id }) => id);
