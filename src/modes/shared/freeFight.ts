import { moduleLoader } from '@/core/openModule';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { DragonRES } from '@/res/loaders/DragonRES';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { DropItemFake } from '@/scene/world/DropItemFake';

/**
 * Lets go of what a fight has loaded: a result covers the map, and the city comes after it. What still asks how to go on
 * in the fight closes.
 */
export function freeFight(): void {
  moduleLoader().hideOfflineTip();
  moduleLoader().hideDieRevive();
  cacheCDN.battle_Group_clean();
  GameSceneManager.I.recycle_map();
  DropItemFake.cleanFakeDrapItem();
  DragonRES.poolCleanFree();
  AtlasRES.I.cleanAllAtlasRes();
}
