/*
 * Copies the player record into the HUD: once at the start, and again after message 1401. That
 * message also compares the record's fog flags with the current fog state and raises a fog event
 * where they differ.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { tryUse } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { HudView } from './hudView';

const WholeMap = { hidden: 1, shown: 2 } as const;

/** Level, experience and stamina, and the whole-map states of the fog that the player record carries. */
export class PlayerStatus extends ScreenPart {
  constructor(private readonly view: HudView) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1401], this.get1401, GameService.myDetail);
    this.eL.addNotifyEvent(GEvent.UPDATE_CHANGE_LEVEL, this.changeLevel);
    // Draws from the record already held, so the bars needn't wait for the first 1401.
    this.draw();
  }

  private draw(): void {
    const { m_n2: experience, m_level, m_pro_tili: stamina } = this.view;
    const { exp, needexp, level, dxc_tili } = GameService.myDetail.myDetail;
    experience.max = needexp;
    experience.value = exp;
    m_level.text = `LV：${level}`;
    const row = LocalConfig.mRelife.getLevelInfo(level);
    // A level without a row leaves the stamina bar untouched; level and experience are drawn by
    // then.
    if (!row) return;
    stamina.max = row.energy;
    stamina.value = dxc_tili;
    stamina.m_n2.text = `${dxc_tili}/${row.energy}`;
  }

  private changeLevel(): void {
    this.view.m_t0.play();
  }

  private get1401(): void {
    const { name, map_all_hide, map_all_show } = GameService.myDetail.myDetail;
    tryUse('versionTip')?.I.setName(name);
    this.draw();
    if (map_all_hide > 0) {
      // Hiding wins, or a record with both flags would flip the fog with each update.
      if (GConst.FOGTILE_STATE !== WholeMap.hidden) GEvent.event.notifyEvent(GEvent.WAR_FOG, true);
    } else if (map_all_show > 0 && GConst.FOGTILE_STATE !== WholeMap.shown) {
      GEvent.event.notifyEvent(GEvent.WAR_FOG, false);
    }
  }
}
