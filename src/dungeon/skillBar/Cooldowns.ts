/*
 * Three server messages start, shorten and lengthen a cooldown, and each of them ends in
 * `startTime`, which sets the time on the button, notes its kind in `running` and hooks `advance`
 * to the frame clock. From then on `advance` takes the frame time off the buttons in that map,
 * drops those that have reached zero and unhooks itself once the map is empty. The time left lives
 * in the buttons; the map says just which of them to count. Nothing is counted while the battle is
 * paused.
 */
import type { RoundFly3 } from '@/battle/fx/RoundFly3';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { PoolManager } from '@/res/pools/PoolManager';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { isBattlePaused } from '../hud/BattlePause';
import type { SkillButton } from './SkillButton';
import { roleSkillRow, type SkillButtons } from './SkillButtons';
import { isRoleKind, lengthened, SkillKind } from './skillRules';

const NAME_TIME = 2000;

/** Counts the cooldowns that the server reports, and shows the name of a skill as it is cast. */
export class Cooldowns extends ScreenPart {
  /** The kind that each cooling button was started with. */
  private readonly running = new Map<SkillButton, number>();
  private skillFly: RoundFly3 | null = null;
  private _lastStoping = false;

  constructor(private readonly buttons: SkillButtons) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1632], this.getSkillCd, GameService.battle);
    this.eL.addServicCommand(Cmd[1633], this.getSkillCd2, GameService.battle);
    this.eL.addServicCommand(Cmd[1634], this.getSkillCd3, GameService.battle);
    this.eL.atStop(this.stopAllCount);
    this.eL.atStop(this.resetFly);
  }

  private getSkillCd(skillid: number, kind: number, seconds: number): void {
    const button = this.buttons.find(kind, skillid);
    if (!button) return;
    if (kind === SkillKind.battle) this.showName(skillid, kind);
    // The leader's name is looked up by the skill type in the line-up, not by the id in the
    // message.
    if (kind === SkillKind.leader) this.showName(Number(GameService.battle.battleConfig?.['2_skill']?.type), kind);
    // The full length is noted here and not by the later changes, because `getSkillCd3` passes it
    // to `lengthened` as the bound for the new time.
    button.view.max = seconds;
    this.startTime(button, kind, seconds);
  }

  /** Shortens a running cooldown. */
  private getSkillCd2(skillid: number, kind: number, seconds: number): void {
    const button = this.buttons.find(kind, skillid);
    // A cut that is longer than the rest ends the cooldown: 3 s left less 99 s gives -96, which
    // the button raises to 0. The next frame outside a pause then drops it from `running`.
    if (button) this.startTime(button, kind, button.secondsLeft - seconds);
  }

  /** Lengthens a running cooldown. */
  private getSkillCd3(skillid: number, kind: number, seconds: number): void {
    const button = this.buttons.find(kind, skillid);
    if (button) this.startTime(button, kind, lengthened(button.secondsLeft, seconds, button.view.max));
    else console.log('= > [Skillview] 技能节点不存在');
  }

  private startTime(button: SkillButton, kind: number, seconds: number): void {
    button.startTime(seconds);
    this.running.set(button, kind);
    clock.onFrame(this.advance, this);
  }

  private advance(dt: number): void {
    if (this.isStoping()) return;
    for (const button of this.buttons.all) {
      const kind = this.running.get(button);
      if (kind === undefined) continue;
      button.advance(dt);
      if (button.isCooling) continue;
      this.running.delete(button);
      // When a role's cooldown ends and its skill has no row, the player gets a tip.
      if (isRoleKind(kind) && !roleSkillRow(kind)) projUtils.showTip(gettext('技能异常 1'));
    }
    if (!this.running.size) this.stopAllCount();
  }

  private isStoping(): boolean {
    const paused = isBattlePaused();
    if (paused !== this._lastStoping) {
      console.log(paused ? '时空暂停--不执行倒计时 ,pauseing ' : '时空继续--执行倒计时 , pauseing ', paused, clock.now);
    }
    // The state is kept for the next frame, so the log gets one line per change and not one per
    // frame.
    return (this._lastStoping = paused);
  }

  /**
   * Runs after the last cooldown and when the part stops. In the second case the buttons keep the
   * time that they had.
   */
  private stopAllCount(): void {
    this.running.clear();
    clock.offFrame(this.advance, this);
  }

  private showName(skillid: number, kind: number): void {
    // The previous flying name goes back to the pool first; its reference would be overwritten by
    // the next line.
    this.resetFly();
    this.skillFly = PoolManager.getInstance().create<RoundFly3>(PoolManager.CRoundFly3)!;
    use('ObjectManager').getInstance().getSkillEventDisAppear(skillid, this.skillFly, null, kind);
    this.eL.after(NAME_TIME, this.resetFly);
  }

  private resetFly(): void {
    if (!this.skillFly?.destroyed) PoolManager.getInstance().recycle(this.skillFly);
    this.skillFly = null;
  }
}
