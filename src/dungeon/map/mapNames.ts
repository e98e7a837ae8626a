import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { currentFloor, LAST_FLOOR } from '@/scene/world/dungeonEvents';

const ABYSS: readonly number[] = [DungeonsRule.TYPE_MAP_WuGuang, DungeonsRule.TYPE_MAP_WuGuang_BOSS];

export const currentMapRow = () => LocalConfig.getMapData(GameService.scene.mySceneInfo?.sceneid ?? 0);

/** The map's name with its floor; the boss's floor has no numeral. */
export function nameWithLayer(): string {
  const name = currentMapRow()?.name ?? '';
  const floor = currentFloor();
  return floor < LAST_FLOOR ? gettext('{0}{1}层', [name, GConst.NUM_LAYER[floor + 1]]) : name;
}

/** Empty until the server has told the floor. */
const floorName = (index: number, row: { name: string } | undefined): string =>
  index < 0 ? '' : (row?.name ?? gettext('没找到这层信息'));

/** The minimap's name line; null on maps whose level messages set it. */
export function minimapName(): string | null {
  const { copy, scene } = GameService;
  switch (scene.mapType) {
    case DungeonsRule.TYPE_MAP_TrialTower:
      return floorName(copy.trialTowerIndex, LocalConfig.mSLD.getSltData(copy.trialTowerIndex));
    case DungeonsRule.TYPE_MAP_Endless:
      return floorName(copy.endlessIndex, LocalConfig.mEndless.getWujinData()?.[copy.endlessIndex]);
    case DungeonsRule.TYPE_MAP_FuWeng:
      return currentMapRow()?.name ?? '';
    case DungeonsRule.TYPE_MAP_MiWu:
    case DungeonsRule.TYPE_MAP_RDomain:
      return null;
  }
  const isAbyss = ABYSS.includes(Number(currentMapRow()?.type));
  const abyssFloor = isAbyss && LocalConfig.mWuGuang.getMapByID(Number(copy.dungeonsEventInfo?.id) - 1)?.name;
  // Both are too long for one line, which would break inside a name.
  return abyssFloor ? `${nameWithLayer()}\n${abyssFloor}` : nameWithLayer();
}

/** The name line on the fog island and in the ruined domain. */
export function levelName(level: number, nandu: number): string {
  const names = use('RuinedDomainConst');
  return `${names.name_nandu(nandu)}·${battleRule.I.curMapName()}  ${names.name_layer(level, nandu)}`;
}

/** A name line that is too long breaks behind the floor or difficulty that begins it, not inside the name that follows. */
export const keepWhole = (name: string): string =>
  name.trimEnd().replace(/([:·]\s*)(.+)/g, (_, start: string, rest: string) => start + rest.replaceAll(' ', '\u00a0'));
