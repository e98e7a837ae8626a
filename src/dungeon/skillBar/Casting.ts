/*
 * Turns touches on the skill buttons into casts, refusals or an explanation. A press starts the
 * hold timer; if it runs out, explain claims the touch and shows the tip, otherwise the click goes
 * through tap and enterWar, which gathers the state for castRefusal and ends in cast or refuse.
 * Silence arrives by events that set a flag on each button of a group, and tap reads that flag
 * later.
 */
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { stage, type TouchInfo } from '@/engine/stage';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { AutoTest } from '@/ui/widgets/AutoTest';
import { LongPress } from '@/ui/widgets/LongPress';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { playSound } from '../hud/hudView';
import { acceptsTap } from './barView';
import type { SkillButton } from './SkillButton';
import type { SkillButtons } from './SkillButtons';
import { SkillExplain_Tip } from './SkillExplain_Tip';
import { castRefusal, isRoleKind, ROLE_KINDS, type SkillData, SkillKind, sourceOf } from './skillRules';

/** Shortest time between two throttled refusals. */
const TIP_GAP = 1000;
/** A press of this length explains the skill and doesn't cast it. */
const HOLD = 600;
const PRESSED_SCALE = 0.92;
/**
 * The value of `shifang` that selects the violent action instead of the conjuring one.
 */
const VIOLENT = 1;
/** Battle skill ids and role skill types that summon. */
const SUMMONS = { battle: [4], role: [53] };
/** The voice lines of a battle, and among them the one for a skill. */
const SHOUT = { leixing: 2, leixing2: 10 };

/**
 * Silent when the slot is empty: the id falls back to 0, and without a role or a matching line
 * nothing is played.
 */
function playSkill_shout(slot: number): void {
  const role = LocalConfig.mRole.getRoleById(GameService.battle.battleConfig?.js?.[slot] ?? 0);
  const lines = role && LocalConfig.mRole.getRoleYuyinByType(role.id, SHOUT.leixing);
  const line = lines?.find(({ leixing2 }) => Number(leixing2) === SHOUT.leixing2);
  if (line) playSound(line.music, 'RENWU');
}

/** Touches on the skill buttons: a tap casts, a long press explains. */
export class Casting extends ScreenPart {
  /**
   * Starts one gap in the past, so a refusal at time 0 is still shown: 0 - (-1000) isn't below
   * 1000.
   */
  private _lastSkillTime = -TIP_GAP;
  /**
   * The latest press. The touch id is kept because explain has to claim that very touch.
   */
  private pressed: { button: SkillButton; touchId: number } | null = null;
  private readonly hold = new LongPress('skill_explain', HOLD, () => this.explain());
  private skillExplain: SkillExplain_Tip | null = null;

  constructor(private readonly buttons: SkillButtons) {
    super();
    // Clears the silence state, so that the next update of the player reports a silence anew.
    battleRule.I.skill_change_suicong(0);
    battleRule.I.skill_change_my(0);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, buttons } = this;
    for (const button of buttons.all) {
      eL.addClick(button.view, () => this.tap(button));
      eL.addEvent(button.view, Ev.TOUCH_BEGIN, ({ touchId }: TouchInfo) => this.press(button, touchId));
      // A cancelled touch has to restore the button too, or it would stay shrunk with its timer
      // running.
      for (const type of [Ev.TOUCH_END, Ev.TOUCH_CANCEL]) eL.addEvent(button.view, type, () => this.lift(button));
    }
    // Otherwise a press under way could still open the tip after the events have stopped.
    eL.atStop(() => this.hold.end());
    if (PlatFromConst.AUTO_TEST) this.offerToTests();
    const silenced = [
      [GEvent.DISABLE_SKILL, buttons.battle],
      [GEvent.DISABLE_ROLESKILL, [buttons.leader]],
      [GEvent.DISABLE_SKILL_SC, buttons.supports],
    ] as const;
    for (const [event, group] of silenced) {
      eL.addNotifyEvent(event, (isSilenced: boolean) => {
        for (const button of group) button.isSilenced = isSilenced;
      });
    }
  }

  destroy(): void {
    this.skillExplain?.destroy();
    this.skillExplain = null;
  }

  private offerToTests(): void {
    for (const [i, button] of this.buttons.all.entries()) {
      // Test slots count from 1, the buttons from 0. Each slot is cleared again at stop.
      AutoTest.setSkill(i + 1, () => this.tap(button));
      this.eL.atStop(() => AutoTest.setSkill(i + 1, null));
    }
  }

  private press(button: SkillButton, touchId: number): void {
    button.view.scale.set(PRESSED_SCALE);
    this.pressed = { button, touchId };
    this.hold.begin();
  }

  private lift(button: SkillButton): void {
    button.view.scale.set(1);
    // With two fingers down, lifting the first restores its button but leaves the timer of the
    // second press alone.
    if (this.pressed?.button !== button) return;
    this.pressed = null;
    this.hold.end();
  }

  private explain(): void {
    const { pressed } = this;
    // The type is checked first, so a long press on a button without a skill doesn't claim the
    // touch.
    if (!pressed?.button.data.type || !stage.claimTouch(pressed.touchId, this)) return;
    // Created on first use and then kept for later presses until destroy.
    const tip = (this.skillExplain ??= new SkillExplain_Tip());
    tip.sortingOrder = App.FUI_LAYER_TIPS;
    tip.setData(pressed.button.data);
    tip.initEvent();
    tip.show();
  }

  private tap(button: SkillButton): void {
    if (!acceptsTap(button.view)) return;
    if (button === this.buttons.leader) {
      // The leader's button is held back by this counter, without a message and without a look at
      // isSilenced.
      if (!(GameService.myDetail.myDetail.skill_no_zhuzhan > 0)) this.enterWar(button);
    } else if (button.isSilenced) {
      this.refuse({ text: gettext('技能已被沉默'), throttled: true });
    } else {
      this.enterWar(button);
    }
  }

  private enterWar({ data, isCooling }: SkillButton): void {
    // Sent before the checks, so an attempt that is refused below sends it as well.
    GEvent.event.notifyEvent(GEvent.BREAK_CHETUI);
    const player = GameService.myDetail.myDetail;
    if (!player) {
      projUtils.showTip(gettext('自我信息异常'));
      return;
    }
    // These are the names of the player's fields that hold the energy for this kind of skill and
    // its maximum.
    const { pool, most } = sourceOf(data.type);
    // The other kinds have no row here, so their `zhandou` becomes NaN.
    const row = data.type === SkillKind.battle ? SkillManager.getInstance().getSkillById(data.id) : null;
    const refusal = castRefusal(data, {
      isCooling,
      inCombat: GConst.isAutoFight,
      zhandou: Number(row?.zhandou),
      energy: player[pool],
      maxEnergy: player[most],
    });
    if (refusal) this.refuse(refusal);
    else this.cast(data);
  }

  private cast({ id, type = 0, shifang, skillid = 0 }: SkillData): void {
    const isBattleSkill = type === SkillKind.battle;
    const player = GameSceneManager.getPlayer();
    const action = shifang === VIOLENT ? AvatarCons.ACTION_VIOLENT : AvatarCons.ACTION_CONJURE;
    // Without a player the action is skipped, but the cast is still requested.
    if (isBattleSkill) player?.playAction(action, player.dir, true);
    // Written on each cast, so the flag of an earlier summon doesn't linger. Battle skills are
    // matched by id and the others by skillid: 4 counts for the first, 53 for the second.
    GConst.isZaoHuan_skill = isBattleSkill ? SUMMONS.battle.includes(id) : SUMMONS.role.includes(skillid);
    GameService.battle.useNewSkillGetCD(type, id);
    if (isRoleKind(type)) playSkill_shout(ROLE_KINDS[type].slot);
  }

  private refuse({ text, throttled }: { text: string; throttled?: true }): void {
    if (throttled) {
      // A dropped refusal doesn't move the time. After a tip at 5000, one at 5400 is dropped and
      // one at 6000 is shown.
      if (clock.now - this._lastSkillTime < TIP_GAP) return;
      this._lastSkillTime = clock.now;
    }
    projUtils.showTip(text);
  }
}
