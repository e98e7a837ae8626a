/*
 * Adapts the HUD to the trial tower: the energy meter, up to three portal icons and the windows
 * for skill and door. Using the portal first requests a pause, and only a successful answer of
 * that type opens the skill window. Its cooldowns in turn gray the portal icons. A change of map,
 * a reconnect and the stop of this mode all close the tower's windows, because their content
 * belongs to one floor.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { EventKind } from '@/scene/world/dungeonEvents';
import { Pause } from '../BattlePause';
import { PortalState } from '../controls/PortalButton';
import { battlePicture } from '../hudView';
import { EnergyMeter } from './EnergyMeter';
import { MapMode, type TowerDoor } from './MapMode';

const SKILL = 'TrialTowerSkill';
const DOOR = 'TrialTowerDoor';
const OPENING = { order: App.FUI_LAYER_TIPS, calls: ['setData', 'initEvent', 'show'] } as const;
/** Effect and its place, by the quality of the portal. */
const ICON_GLOWS: Readonly<Record<number, readonly [number, number, number]>> = {
  1: [7148, -13, -32],
  2: [7149, -14, -27],
  3: [7150, -24, -35],
};

/** The trial tower: dream points, and a portal skill that chooses among the floor's portals. */
export class TowerMode extends MapMode {
  private readonly meter = new EnergyMeter(this.hud.view.m_pro_tili1, gettext('梦境点'), this.eL);

  /**
   * Leaves out super.setUp, whose listener would tie the visibility of m_n82 to the door and the
   * boss. In the tower it is shown from the start.
   */
  override setUp(): void {
    const { eL } = this;
    const { view, portal } = this.hud;
    const { copy, trialTower } = GameService;
    view.m_n50.visible = false;
    view.m_n87.visible = view.m_n76.visible = view.m_n82.visible = true;
    eL.addClick(view.m_pro_tili1, portal.tap, portal);
    eL.addNotifyEvent(GEvent.SHILIANTA_ENERGY, this.shiliantaEnergy);
    eL.addServicCommand(Cmd[12437], this.updatePortalIcon, copy);
    eL.addServicCommand(Cmd.req1423, this.get1423, copy);
    eL.addServicCommand(Cmd[1500], this.closeWindows, GameService.scene);
    // A portal of the tower leads to the settlement; the passage must not wait for a map.
    eL.addServicCommand(Cmd.req12317, () => use('GameSceneManager').I.mCollecter.tick_stopPorial(), copy);
    eL.atStop(this.closeWindows);
    this.shiliantaEnergy();
    trialTower.req12434(0);
    trialTower.req12439_0();
    this.updatePortalIcon();
  }

  override reenter(): void {
    this.closeWindows();
    GameService.trialTower.req12434(0);
    super.reenter();
  }

  override showInfo(): void {
    use('TrialTowerBuffTc').Ins.showDialog(GameService.trialTower.getBuffData());
  }

  /**
   * The state is read after the break, so it reflects what the break did. While the portal is
   * cancelling, the tap brings neither a request nor a tip.
   */
  override usePortal(): void {
    const { portal } = this.hud;
    portal.breakPortalSkill();
    if (portal.state === PortalState.idle) GameService.copy.req1423(Pause.towerSkill, '打开传送技能');
    else if (portal.state !== PortalState.cancelling) portal.tellBusy();
  }

  override trialTowerBreak(): void {
    this.hud.windows.get(SKILL)?.trialTowerBreak();
  }

  override openTrialTowerDoor(door: TowerDoor): void {
    this.hud.windows.show({ window: DOOR, ...OPENING }, door);
  }

  override updatePortalIcon(): void {
    const events = GameService.copy.dungeonsEventInfo?.sjInfo;
    if (!events) return;
    const { m_n4, m_n5, m_n6 } = this.hud.view.m_n82;
    // Only the first three portals get an icon. Keys that are whole numbers come in ascending
    // order, whatever order they were added in.
    const portals = Object.entries(events).filter(([, { sj_type }]) => Number(sj_type) === EventKind.portal);
    // Cooldowns are known only through the skill's window; without it no icon is grayed.
    const times = this.hud.windows.get(SKILL)?.portalTime;
    [m_n4, m_n5, m_n6].forEach((slot, i) => {
      // With two portals on the floor, the third slot gets none: Number(undefined) is NaN, not 1,
      // so the slot is hidden and its effect removed.
      const [key = '', portal] = portals[i] ?? [];
      const effectKey = `BMUI${i}`;
      slot.visible = Number(portal?.arg_2) === 1;
      slot.grayed = !!times?.[key]?.cd;
      if (!slot.visible || slot.grayed) {
        this.eL.removeEffect(effectKey);
        return;
      }
      // Quality 2, for example, picks picture lq_2 and effect 7149.
      const quality = Number(LocalConfig.mSLD.getPortalData(portal?.arg_1 ?? 0)?.quality);
      const glow = ICON_GLOWS[quality];
      if (!glow) return;
      slot.m_lq_1.url = battlePicture(`lq_${quality}`);
      // Repeated updates leave a running glow alone; it is started again only if the quality calls
      // for another effect.
      if (EffectManager.loopEffectStyle(effectKey) !== glow[0])
        this.eL.loopEffect(slot.m_lq_1, ...glow, effectKey, 1000);
    });
  }

  private shiliantaEnergy(): void {
    const { shilianta_energy, shilianta_maxEnergy } = GameService.myDetail.myDetail;
    this.meter.show(Number(shilianta_energy), Number(shilianta_maxEnergy));
  }

  /**
   * Other pauses are answered by the same message, so the type is checked first.
   */
  private get1423({ type, success }: AnswerOf<1423>): void {
    if (Number(type) !== Pause.towerSkill) return;
    if (Number(success)) this.hud.windows.show({ window: SKILL, ...OPENING });
    else GConst.CC_1423_FLAG = true;
  }

  private closeWindows(): void {
    use('TrialTowerBuffTc').destroyIns();
    this.hud.windows.hide(DOOR);
    // Closes the skill's window, whose cooldowns belong to the portals of the previous floor.
    this.hud.windows.destroy(SKILL);
  }
}
