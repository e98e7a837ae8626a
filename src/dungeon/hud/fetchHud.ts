/*
 * Gathers the addresses of pictures the HUD will need, namely skill icons, party faces,
 * endless-mode items and map art, and hands them to the resource cache. Nothing waits for the
 * result, and a picture that can't be named yet is left out.
 */
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GameService } from '@/core/services/GameService';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { UrlManager } from '@/res/urls/UrlManager';
import { faceOf } from '../skillBar/PartyBars';
import { icon, roleSkillRow } from '../skillBar/SkillButtons';
import { SkillKind } from '../skillBar/skillRules';
import { battlePicture, currentMap } from './hudView';

/** The load priority: before the monsters and the decorations of the map. */
const AWAITED = 1;
/**
 * The cache takes a callback, but there is nothing to do on arrival.
 */
const ignore = (): void => {};

/** Fetches what depends on the line-up and the map, while a loading screen still covers the HUD. */
export function fetchHud(): void {
  const lineUp = GameService.battle.battleConfig;
  const map = currentMap();
  const battleSkills = Object.values(lineUp?.['1_skill'] ?? {}).map((id) =>
    SkillManager.getInstance().getSkillById(Number(id)),
  );
  const roleSkills = [SkillKind.leader, SkillKind.firstSupport, SkillKind.secondSupport].map(roleSkillRow);
  // Tool items are asked for in endless maps alone; elsewhere the list is empty.
  const fruits = Number(map?.type) === DungeonsRule.TYPE_MAP_Endless ? GameService.endless.getToolData() : [];
  // Missing rows and names leave falsy entries, which the loop below skips. Slot 1 is passed to
  // faceOf as a special case, and a miniMap of "a;b" contributes "b".
  const addresses = [
    ...battleSkills.map((row) => row && icon(`mk${row.png}`)),
    ...roleSkills.map((row) => row && icon(`rk${row.png}`)),
    ...Object.entries(lineUp?.js ?? {}).map(([slot, id]) => faceOf(Number(id), slot === '1')),
    ...fruits.map(
      (fruit) => fruit && UrlManager.getItemIconUrl_110(LocalConfig.getItemLInfo(fruit.entry)?.displayid ?? ''),
    ),
    ...[map?.dtmz, map?.miniMap?.split(';')[1]].map((name) => name && battlePicture(name)),
  ];
  for (const address of addresses) if (address) cacheCDN.getResByUrl(address, ignore, null, AWAITED);
}
