/*
 * Takes the party through one side of a portal by queuing timed steps on a stepPortal. `start`
 * queues a light step; opening it claims the next party index, starts the visible light and queues
 * the fade for that index, and the fade's end queues the next light. A light can outlast its fade,
 * so two sets of indexes record what is still running, and the door step waits until both are
 * empty and nobody is left.
 */
import { use } from '@/core/registry';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import type { Actor } from '../../actor';
import type { SceneEffect } from '../../fx/SceneEffect';
import type { PortalStep, StepHandler, stepPortal } from './stepPortal';

const LIGHT_EFFECT = 8710;
const LIGHT_TIME = 700;
const FADE_SOUND = 'dz3';
const OWN_CHARACTER = -1;

/** The step types of one side of a portal. */
export interface Passage {
  light: number;
  fade: number;
  door: number;
  fadesIn: boolean;
}

function memberAt(index: number): Actor | null {
  if (index === OWN_CHARACTER) return GameSceneManager.getPlayer();
  const member = QueueMgr.ins.getSelfQueue()[index];
  return member ? GameSceneManager.getMonster(Number(member.id)) : null;
}

export function setPartyAlpha(alpha: number): void {
  for (let index = OWN_CHARACTER; index < QueueMgr.ins.getSelfQueue().length; index++) {
    const member = memberAt(index);
    if (member) member.alpha = alpha;
  }
}

/** Lets the party through a portal one after another, each with a light and a fade, and then calls for the door. */
export class Procession {
  private portalIndex = OWN_CHARACTER;
  /** Party indexes whose light, and whose fade, hasn't ended. */
  private readonly portal_light = new Set<number>();
  private readonly portal_human = new Set<number>();
  private readonly portal_EFF = new Set<SceneEffect>();
  private doorCalled = false;

  /**
   * A function, because a stepPortal takes its handlers when it is constructed: this object can
   * exist first and look the steps up later.
   */
  constructor(private readonly steps: () => stepPortal) {}

  handlers(passage: Passage): Record<number, StepHandler> {
    return {
      [passage.light]: {
        open: (step) => this.openLight(step, passage),
        close: ({ parm }) => this.endLight(parm, passage),
      },
      [passage.fade]: {
        open: (step) => {
          use('GameSoundManager').I.playSND(FADE_SOUND);
          if (!memberAt(step.parm)) this.steps().evtSet_toTimeout(step);
        },
        // The share of the time gone sets the alpha: 0.05 of 0.2 seconds gives 0.25 when fading in
        // and 0.75 when fading out. The cap is needed because the last frame can overshoot the
        // limit.
        run: ({ parm, durTime, outTime }) => {
          const member = memberAt(parm);
          const share = Math.min(1, durTime / outTime);
          if (member) member.alpha = passage.fadesIn ? share : 1 - share;
        },
        close: ({ parm }) => {
          this.portal_human.delete(parm);
          if (this.hasNext()) this.steps().pushPortalEvt(passage.light);
          else this.evtStep_toDoor(passage);
        },
      },
    };
  }

  start({ light }: Passage): void {
    this.portalIndex = OWN_CHARACTER;
    this.portal_light.clear();
    this.portal_human.clear();
    this.doorCalled = false;
    this.steps().pushPortalEvt(light);
  }

  clean_portal_effect(): void {
    const lights = [...this.portal_EFF];
    // Emptied before recycling, so a done callback that still arrives for one of these lights
    // finds nothing to delete and stops there.
    this.portal_EFF.clear();
    for (const light of lights) PoolManager.getInstance().recycle(light);
  }

  private hasNext(): boolean {
    return this.portalIndex < QueueMgr.ins.getSelfQueue().length;
  }

  private openLight(step: PortalStep, passage: Passage): void {
    const index = this.portalIndex++;
    const member = memberAt(index);
    // The light step was queued without an index, so it gets its own here; evtSet_delID_parm and
    // the close handler find the member by it.
    step.parm = index;
    this.portal_light.add(index);
    this.portal_human.add(index);
    this.steps().pushPortalEvt(passage.fade, index);
    if (member) this.effect_PortalLight(member, index, passage);
    else this.steps().evtSet_toTimeout(step);
  }

  private effect_PortalLight(member: Actor, index: number, passage: Passage): void {
    const pools = PoolManager.getInstance();
    const light = pools.create<SceneEffect>(PoolManager.CSceneEffect)!;
    this.portal_EFF.add(light);
    light.position.set(member.x, member.y);
    light.setPlayDoneFun(() => {
      if (!this.portal_EFF.delete(light)) return;
      pools.recycle(light);
      this.steps().evtSet_delID_parm(passage.light, index);
      this.endLight(index, passage);
    }, this);
    GameSceneManager.assets.addToOther(light);
    light.playEffectOnce(LIGHT_EFFECT, LIGHT_TIME);
  }

  private endLight(index: number, passage: Passage): void {
    if (this.portal_light.delete(index)) this.evtStep_toDoor(passage);
  }

  /** Once every light and fade is done. */
  private evtStep_toDoor({ door }: Passage): void {
    if (this.doorCalled || this.portal_light.size || this.portal_human.size) return;
    // Between one member's fade and the opening of the next light both sets can be empty: with two
    // followers, index 0 done leaves portalIndex at 1, and 1 < 2 holds the door back.
    if (this.hasNext()) return;
    this.doorCalled = true;
    this.steps().pushPortalEvt(door);
  }
}
