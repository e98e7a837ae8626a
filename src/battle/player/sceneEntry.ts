/*
 * Clears what several managers still hold from the last map and switches the HUD by an event,
 * which carries 3 for shown and 2 for hidden.
 */
import { battleRule } from '@/config/rules/battleRule';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { DragonRES } from '@/res/loaders/DragonRES';
import { monsterMove } from '@/scene/move/monsterMove';
import { DropItemFake } from '@/scene/world/DropItemFake';
import { PortalManager } from '@/scene/world/PortalManager';

const COUNT_BALLS = 4;
const HudState = { hidden: 2, shown: 3 } as const;

/**
 * Merged into BusEvents for the type checker only; it adds nothing at run time.
 */
declare module '@/core/events/GEvent' {
  interface BusEvents {
    YAOKONG_CT_IS_SHOW: [state: number];
  }
}

export function showHud(shown: boolean): void {
  GEvent.event.notifyEvent(GEvent.YAOKONG_CT_IS_SHOW, shown ? HudState.shown : HudState.hidden);
}

/** Lets go of what belonged to the map that was left. */
export function clearLastMap(): void {
  DropItemFake.cleanFakeDrapItem();
  cacheCDN.battle_layer().cleanRes();
  battleRule.I.resetMapPeaceTime();
  monsterMove.I().cleanMove();
  GameService.battle.req12321(COUNT_BALLS);
  DragonRES.cleanArmatureDisplay();
  // The mask goes only when portalDoor_End returns something truthy; the rest of the clearing
  // happens either way.
  if (PortalManager.portalDoor_End()) moduleLoader().hidePortalMask();
  showHud(false);
}
