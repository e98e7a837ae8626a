/*
 * Draws the line-up's portraits and names, with the bars for life, shield, energy and anger.
 * `drawLineUp` and `updateHpMpState` are called from outside and read the battle configuration and
 * the player's record afresh, while anger arrives with the values in its event. Panels and energy
 * bars both follow the order of `supportKinds`, so a support and its energy stay in the same
 * place. What lasts between calls is in the view itself, above all the width of the shield
 * overlay, which decides whether the next change jumps or glides.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Tween } from '@/engine/Tween';
import type { UILoader, UIProgress, UIText } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { battlePicture, isNewcomerMap } from '../hud/hudView';
import type { BarView } from './barView';
import { ROLE_KINDS, type RoleKind, SkillKind } from './skillRules';

const SHIELD_SHRINK = 260;
const FULL_ANGER = 100;
/** On the newcomer map the server counts free revivals below 0. */
const FREE_REVIVALS = 2;

function setBar(bar: UIProgress, value: number, max: number): void {
  bar.max = max;
  bar.value = value;
}

/** The portrait of the leader, or the head of a support, in the skin that it wears. */
export function faceOf(id: number, isLeader: boolean): string | null {
  const RoleSkin = use('RoleSkin');
  const row = LocalConfig.mRole.getRoleById(id);
  // A role without a skin of its own falls back to its id: 12 gives `tou_12` as leader and `t12`
  // as support. Without a role row the result is null, and `drawLineUp` then keeps the leader's
  // present picture.
  const skin = row && RoleSkin.JudgeRoleSkinUrl(row, isLeader ? RoleSkin.ZDRX : RoleSkin.ZDYTX);
  return row ? battlePicture(`${isLeader ? 'tou_' : 't'}${skin ?? id}`) : null;
}

/** The supports of the line-up by their skill kinds, without gaps. */
function supportKinds(): RoleKind[] {
  const slots = GameService.battle.battleConfig?.js;
  // A missing line-up or slot becomes NaN, which is not above 0 and so counts as empty. With the
  // second support alone, that kind comes at index 0 and takes the first panel.
  return [SkillKind.firstSupport, SkillKind.secondSupport].filter((kind) => Number(slots?.[ROLE_KINDS[kind].slot]) > 0);
}

function revivalsLeft(): number {
  if (!GameService.scene.mySceneInfo) return 1;
  const left = Number(GameService.myDetail.myDetail.dxc_relife);
  // On the newcomer map -1 reads as 1 revival left and -2 as 0. Elsewhere the number is shown as
  // it comes.
  return left < 0 && isNewcomerMap() ? left + FREE_REVIVALS : left;
}

/** Portraits and names of the line-up, with its life, shield, energy and anger. */
export class PartyBars extends ScreenPart {
  constructor(private readonly view: BarView) {
    super();
    for (const bar of [view.m_n60, view.m_n61]) {
      // `updateAngleView` sets just the value of the anger bar, so its limit has to be set here.
      // Both bars stay hidden until the first event.
      setBar(bar, 0, FULL_ANGER);
      bar.visible = false;
    }
    // From zero width the first shield share is at least as large as the present one, so it shows
    // at once without a glide.
    view.m_pro_hp.m_hdbar.scale.x = 0;
    this.updateHpMpState();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.POWER_ANGLE, this.updateAngleView);
    this.eL.addServicCommand(Cmd[1401], this.drawRecord, GameService.myDetail);
    // A shrinking shield would otherwise go on changing the bar after the part has stopped.
    this.eL.atStop(() => Tween.removeTweens(this.view.m_pro_hp.m_hdbar));
  }

  drawLineUp(): void {
    const { view } = this;
    view.m_tou.url = faceOf(GameService.battle.battleConfig?.js?.[1] ?? 0, true) ?? view.m_tou.url;
    const [first, second] = supportKinds();
    view.m_n43.visible = first !== undefined;
    view.m_n54.visible = second !== undefined;
    if (first) this.drawSupport(first, view.m_t1, view.m_n39);
    if (second) this.drawSupport(second, view.m_t2, view.m_n50);
    this.drawRecord();
    this.updateZyMp();
  }

  /** From the player's record, which the battle service keeps up to date. */
  updateHpMpState(): void {
    const { hp, maxhp, mp, maxmp, shield } = GameService.myDetail.myDetail;
    const { m_pro_hp: life, m_pro_mp: energy } = this.view;
    setBar(life, hp, maxhp);
    setBar(energy, mp, maxmp);
    const overlay = life.m_hdbar;
    // The overlay lies under life and shield together: 300 life and 100 shield of 500 give 0.8.
    // More than full is cut to 1, and a maximum of 0 is never divided by. The conversions matter
    // because `+` would join strings.
    const share = shield > 0 && maxhp > 0 ? Math.min((Number(shield) + Number(hp)) / maxhp, 1) : 0;
    // A shrink that is still running would write over the new width, so it ends before either
    // branch.
    Tween.removeTweens(overlay);
    // A growing shield jumps to its width; a smaller one glides there.
    if (share >= overlay.scale.x) overlay.scale.x = share;
    else Tween.get(overlay).to({ 'scale.x': share }, SHIELD_SHRINK, 'sineIn');
    this.updateZyMp();
  }

  private updateZyMp(): void {
    const player = GameService.myDetail.myDetail;
    const kinds = supportKinds();
    // The loop goes over the bars and not over the supports, so a bar without a support is set
    // back to 0/0.
    for (const [i, bar] of [this.view.m_scnlt, this.view.m_scnlt1].entries()) {
      const source = kinds[i] && ROLE_KINDS[kinds[i]];
      const [value, max] = source ? [player[source.pool], player[source.most]] : [0, 0];
      setBar(bar, value, max);
      bar.m_n2.text = `${value}/${max}`;
    }
  }

  private drawSupport(kind: RoleKind, head: UILoader, name: UIText): void {
    const RoleSkin = use('RoleSkin');
    const { slot } = ROLE_KINDS[kind];
    const id = GameService.battle.battleConfig!.js[slot]!;
    const row = LocalConfig.mRole.getRoleById(id);
    const player = GameService.myDetail.myDetail;
    // The support's figure in the scene is found by a robot id from the player's record, one for
    // each of the two slots.
    const actor = GameSceneManager.getMonster(
      Number(slot === 2 ? player.zhiyuan_robot_id_2 : player.zhiyuan_robot_id_3),
    );
    // The role's row names the support first, then its figure in the scene; failing both, the
    // present text stays. Without a row the head and the weapon are left alone.
    name.text = row?.name ?? actor?.getInfo()?.Name ?? name.text;
    if (!row) return;
    head.url = faceOf(id, false)!;
    actor?.setWeapon(RoleSkin.getWeaponID(id) ?? Number(row.lgid3));
  }

  /** A new player may get its name while the bar is there. */
  private drawRecord(): void {
    this.view.m_name.text = GameService.myDetail.myDetail.name;
    this.view.m_com_life.m_n1.text = `X${revivalsLeft()}`;
  }

  private updateAngleView([seconds, longest, anger]: readonly [number, number, number]): void {
    const { m_n60: angerBar, m_n61: superBar } = this.view;
    // Once an event has come, exactly one of the two bars is visible. For example, [6, 8, 0] shows
    // 6 of 8 seconds, and [0, 8, 40] shows 40 anger.
    superBar.visible = seconds > 0;
    angerBar.visible = !superBar.visible;
    if (superBar.visible) setBar(superBar, seconds, longest);
    else angerBar.value = anger;
  }
}
