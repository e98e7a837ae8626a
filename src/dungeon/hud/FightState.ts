/*
 * Keeps the HUD in step with battle messages. Start, stop and reconnect notices run through one
 * update, which reads the global auto-fight flag instead of the message and either shows the fight
 * controls or cleans up after the fight. Death (1406) and revival (1407) switch the same controls,
 * and answers from event rooms (12320) play a one-off effect on the player's actor. A private flag
 * remembers whether a fight was under way, so that the win action belongs to a real end of a fight
 * and not to a repeated notice.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { SpaceTimeMgr } from '@/battle/timestop/SpaceTimeMgr';
import { battleRule } from '@/config/rules/battleRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { TimeBattle } from '@/core/time/TimeBattle';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { BattleMainUI } from './BattleMainUI';
import { currentMap, playSound } from './hudView';

const ADVENTURE_BAG = 9;
const DEATH_VOICE = 8;
const RESURGE_TIME = 500;
/** The play mode of the time-stop effects that last until the fight ends. */
const UNTIL_FIGHT_END = -1;
const Room = { routine: 6, blessing: 8 } as const;
/**
 * Keyed by the room's current type. A number without an entry gives undefined, and then no effect
 * is played.
 */
const ROUTINE_EFFECTS: Readonly<Record<number, number>> = { 1: 7055, 2: 7054, 3: 7058 };
const BLESSING_EFFECTS: Readonly<Record<number, number>> = { 1: 7059, 2: 7060 };

declare module '@/core/events/GEvent' {
  interface BusEvents {
    RECONNET_BATTLE: [];
  }
}

/** Follows fights, death and revival, and what event rooms do to the player. */
export class FightState extends ScreenPart {
  /** A revive arrived less than half a second ago. */
  isResurge = false;
  private mIsFight = false;

  constructor(private readonly hud: BattleMainUI) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { battle, copy } = GameService;
    eL.addServicCommand(Cmd[1406], this.get1406, battle);
    eL.addServicCommand(Cmd[1407], this.get1407, battle);
    eL.addServicCommand(Cmd.startAutoFight, this.updataFight, battle);
    eL.addServicCommand(Cmd[1681], this.updataFight, battle);
    eL.addServicCommand(Cmd.req12320, this.get12320, copy);
    eL.addNotifyEvent(GEvent.RECONNET_BATTLE, this.updataFight);
    // A fight may be running already when this part starts. Taking the flag over makes its end
    // count as the end of a fight.
    this.mIsFight = GConst.isAutoFight;
  }

  updataFight(): void {
    // The mode hears of the change before the controls switch, and a mode without this hook is
    // skipped.
    this.hud.mode.fightChanged?.();
    if (!GConst.isAutoFight) {
      this.endFight();
      return;
    }
    this.mIsFight = true;
    this.hud.controlView(1);
    this.hud.breakPortalSkill();
  }

  private endFight(): void {
    GConst.Fight_ISBX = false;
    // The fight's end follows the player's death.
    this.hud.controlView(GameSceneManager.getPlayer()?.isDead ? 1 : 0);
    moduleLoader().closeBossHpBuffPanel(0, true);
    moduleLoader().hideBossSkillPanel();
    // The flag drops with the first notice after a fight, so a second one in a row doesn't play
    // the win action again. It takes the other branch, which just stops the forced run of a
    // retreat.
    if (this.mIsFight) {
      this.mIsFight = false;
      QueueMgr.ins.playActionAttackWin();
      SpaceTimeMgr.ins()?.deleteSkillEff5(UNTIL_FIGHT_END);
    } else QueueMgr.ins.stopForceTheOppositeDirection();
    TimeBattle.I.removeUpdateGroup(TimeBattle.BOSS_SKILL_PAR);
  }

  private get1406(): void {
    if (Number(currentMap()?.type) === DungeonsRule.TYPE_MAP_dungeons) {
      GameService.bag.reqBag(ADVENTURE_BAG);
      const { music } = use('JueseManager').getJueseMusic(use('DEALINFO').battleRoleId(), DEATH_VOICE);
      if (music) playSound(music, 'RENWU');
    }
    SpaceTimeMgr.ins()?.cleanRoleBuff();
    this.hud.breakPortalSkill();
    this.hud.controlView(1);
  }

  private get1407(): void {
    // Without scene data the revival is merely logged, and the controls stay as they were.
    if (!GameService.scene.mySceneInfo) {
      battleRule.I.debug_msg('1407,场景消息为空');
      return;
    }
    // A second revival inside the window doesn't lengthen it: with revivals at 0 and 300 ms, the
    // flag still clears at 500 ms.
    if (currentMap() && GameSceneManager.getPlayer() && !this.isResurge) {
      this.isResurge = true;
      this.eL.after(RESURGE_TIME, () => (this.isResurge = false));
    }
    this.hud.controlView(0);
  }

  private get12320({ type }: { type?: number | string }): void {
    const own = GameSceneManager.getPlayer();
    if (!own) return;
    const play = (effect: number | undefined, x: number, y: number) =>
      effect && EffectManager.playOneEffect(own, effect, x, y, 1000);
    if (Number(type) === Room.routine) play(ROUTINE_EFFECTS[GConst.DXC_EVENT_CHANGGUI_TYPE2], -152, -212);
    if (Number(type) === Room.blessing) {
      // The blessing effect is placed from the actor's converted position, unlike the fixed offset
      // above: a result of (500, 400) puts it at (305, 138).
      const { x, y } = MapUtil.toLogicByXY(own.logicPoint.x, own.logicPoint.y);
      play(BLESSING_EFFECTS[GConst.DXC_EVENT_INDEX], x - 195, y - 262);
    }
  }
}
