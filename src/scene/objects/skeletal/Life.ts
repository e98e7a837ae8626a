import { Point } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { Tween } from '@/engine/Tween';
import { VtyAstar } from '../../map/VtyAstar';
import { LifeState } from '../../records/LifeState';
import type { DragonMonster } from '../DragonMonster';

const { ACTION_IDLE, ACTION_ATTACK, ACTION_DEAD, ACTION_WIN } = AvatarCons;
const FADE_TIME = 480;
/** The monsters of the first fights, and the skill that each one's death hands to the player. */
const TUTORIAL_SKILLS: Readonly<Record<string, number | undefined>> = { guai1: 1, guai2: 2, guai3: 3 };
const NEW_SKILL_EFFECT = { id: 259001, x: -190, y: -400, time: 1250 };
/** On these types of map the first death is told as a story. */
const STORY_MAPS = { first: 8, last: 11 };
const REVIVE_OFFER_DELAY = 1000;
const [HUD, DIALOGS] = ['dungeonsMain', 'dixiacheng_fuben'];

const playOnce = (actor: DragonMonster, action: string, done: Callback | null = null, owner: object | null = null) =>
  actor.playAction(action, actor.dir, true, done, owner, 0, 1, null, 1);

function followers(): DragonMonster[] {
  const { zhiyuan_robot_id_2, zhiyuan_robot_id_3 } = GameService.myDetail.myDetail;
  return [zhiyuan_robot_id_2, zhiyuan_robot_id_3].flatMap((id) => use('GameSceneManager').getMonster(id) ?? []);
}

const pets = (): DragonMonster[] => use('GameSceneManager').assets.showAroundPet();

function standUp(actor: DragonMonster): void {
  if (AvatarCons.actName(actor.action) === 'dead') actor.playAction(ACTION_IDLE);
}

/** Shows the life states of a skeletal actor: death, what follows it, and revival. */
export class Life {
  /** Where the monster appeared, which is where its circle was blocked. */
  readonly groundCell = new Point();

  constructor(private readonly actor: DragonMonster) {}

  change(state: number): void {
    const { actor } = this;
    const before = actor._state;
    // Set first: a callback that runs at once may change the state again.
    actor._state = state;
    if (actor.isLeadRole()) for (const follower of followers()) follower._state = state;
    // The message of the revival may be lost.
    if (state === LifeState.ALIVE && actor.isLeadRole() && GameService.battle.isDead) GameService.battle.revive();
    if (state === LifeState.ALIVE) this.live(before > LifeState.ALIVE);
    else if (state === LifeState.KILLED || state === LifeState.VANISHING) this.fall(state === LifeState.KILLED);
    else if (state === LifeState.DEAD || state === LifeState.DEFEATED) this.lieDead();
  }

  /** The own player's death animation has ended. */
  offerRevival(): void {
    battleRule.I.resetAtkMonster();
    const scene = GameService.scene.mySceneInfo;
    const map = scene && LocalConfig.getMapData(scene.sceneid);
    const player = GameService.myDetail.myDetail;
    if (!scene) projUtils.showTip(GetTextUtil.gettext('离线太久 , 场景信息崩了'));
    else if (!map) projUtils.showTip(GetTextUtil.gettext('离线太久 , 地图消息崩了'));
    else if (!player) projUtils.showTip(GetTextUtil.gettext('离线太久 , 玩家消息崩了'));
    else {
      const loader = use('LoadModuleManager').getInstance();
      const isFirstDeath = Number(player.first_die) === 0 && Number(player.dxc_relife) === 0;
      if (isFirstDeath && map.type >= STORY_MAPS.first && map.type <= STORY_MAPS.last) openModule('juqing', -1);
      else loader.loadGroup_onlyLoad(HUD, () => this.showRevival());
    }
  }

  /** Opens the revival dialog once its files are there: on a freshly loaded page they take a while. */
  private showRevival(): void {
    if (!this.actor.isDead || !needUIPackage(DIALOGS)) return;
    use('LoadModuleManager').getInstance().showFuhuo();
    clock.once(REVIVE_OFFER_DELAY, () => GameService.copy.req12405());
  }

  private live(wasDown: boolean): void {
    const { actor } = this;
    Tween.removeTweens(actor);
    // Drop the callback of the death animation, or it would run after the next one.
    if (wasDown) actor.cancelPlayDoneFun();
    const party = actor.isLeadRole() ? { humans: [actor, ...followers()], pets: pets() } : null;
    for (const one of party ? [...party.humans, ...party.pets] : [actor]) standUp(one);
    const celebrates = party !== null && GConst.IS_FUHUO;
    if (celebrates) {
      GConst.IS_FUHUO = false;
      for (const human of party.humans) playOnce(human, ACTION_WIN);
      for (const pet of party.pets) playOnce(pet, ACTION_ATTACK);
    }
    actor.visible = true;
    actor.alpha = 1;
    if (actor.mHpBar) actor.showHp(celebrates);
  }

  private fall(killed: boolean): void {
    const { actor } = this;
    if (actor.typeMonster()) actor.monsterYuYin();
    Tween.get(actor, { override: true }).to({ alpha: 0 }, FADE_TIME);
    playOnce(actor, ACTION_DEAD, this.freeGround, this);
    actor.setBeLocked(false);
    const skill = killed ? TUTORIAL_SKILLS[actor.mInfo?.bl ?? ''] : undefined;
    if (!skill) return;
    const { id, x, y, time } = NEW_SKILL_EFFECT;
    use('EffectManager').playOneEffect(use('GameSceneManager').getPlayer(), id, x, y, time);
    GameService.zhanyi.updateChuzhan({}, {}, { [skill]: skill });
  }

  private lieDead(): void {
    const { actor } = this;
    Tween.removeTweens(actor);
    if (actor.mHpBar) actor.showHp(false);
    if (!actor.isLeadRole()) {
      if (actor.action !== 'dead') playOnce(actor, ACTION_DEAD);
      return;
    }
    actor.gotoAndStop(ACTION_DEAD);
    playOnce(actor, ACTION_DEAD, actor.deadDone, actor);
    for (const one of [...followers(), ...pets()]) playOnce(one, ACTION_DEAD);
  }

  freeGround(): void {
    const radius = Number(this.actor.monsterData()?.hazards);
    if (radius > 0) VtyAstar.setDynamicByCircleCenter(this.groundCell.x, this.groundCell.y, radius, false);
  }
}
