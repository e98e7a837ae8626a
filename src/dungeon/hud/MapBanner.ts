/*
 * Shows a banner with the map's name, its title picture and a badge for the floor. The end of a
 * story scene triggers it from the current floor data, and other parts can call it with a badge of
 * their own. Without floor data or a map the banner turns transparent.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { battlePicture, currentMap, type HudView } from './hudView';

const FLOOR_BADGES = ['img_cs1', 'img_cs2'];
const GLEAM = [7073, 130, 50, 1000] as const;

/** Announces the map and its floor. */
export class MapBanner extends ScreenPart {
  constructor(private readonly view: HudView) {
    super();
    view.m_n78.m_n1.url = battlePicture('img_dtm');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.JUQING_END, this.updateMapName);
    this.eL.atStop(() => this.view.m_t2.stop());
  }

  /** The stage events announce their layers themselves. */
  updateMapName(): void {
    if (DungeonsRule.I.mapType_MiWu() || DungeonsRule.I.mapType_RDomain()) return;
    const floor = GameService.copy.dungeonsEventInfo;
    // Door 0 gives img_cs1 and door 1 gives img_cs2; another door falls back to the boss badge.
    if (floor) this.announce(FLOOR_BADGES[Number(floor.door)] ?? 'img_boss');
    else this.hide();
  }

  hide(): void {
    this.view.m_t2.stop();
    this.view.m_n78.alpha = 0;
  }

  announce(badge: string | null | undefined): void {
    const { m_n78: banner, m_t2: passing } = this.view;
    const map = currentMap();
    // Stopping first lets an announcement that arrives during the previous one play from its
    // start.
    passing.stop();
    banner.alpha = map ? 1 : 0;
    if (!map) return;
    banner.m_img_cs.url = badge ? battlePicture(badge) : '';
    banner.m_dtmz.url = map.dtmz ? battlePicture(map.dtmz) : '';
    banner.m_name.text = map.name;
    EffectManager.playOnceUIEffect(banner, ...GLEAM);
    passing.play();
  }
}
