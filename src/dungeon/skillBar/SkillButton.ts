/*
 * Keeps the time left on one skill button in milliseconds and derives its mask, figure, grey state
 * and ready effect from it. New skills, new times and the seal all end in `drawReady`, the one
 * place that decides whether the effect plays. The class has no clock, so its owner has to call
 * `advance` for the time to pass. `playing` remembers the running effect and keeps repeated calls
 * from starting it again.
 */
import { Graphics } from 'pixi.js';
import { EffectManager } from '@/battle/fx/EffectManager';
import { GameService } from '@/core/services/GameService';
import { engineUtils } from '@/core/util/engineUtils';
import type { UIObject } from '@/engine/ui';
import type { BarView } from './barView';
import { countdownText, type SkillData, sourceOf } from './skillRules';

export type ButtonView = BarView['m_skill1_1' | 'm_skill2_1' | 'm_skill3_1'];

/** How the effect of a ready skill is played: in the middle of the icon, on the button or in a holder of its own. */
export interface ReadyLook {
  key: string;
  cycle: number;
  scale: number;
  holder?: UIObject;
}

const LAST_SECOND = 1000;
const FIGURE_COLOR = { long: '#ffffff', lastSecond: '#99ffff' };

/** Skill icons are square tiles with a border; the buttons show their round middle. */
function cropToCircle(icon: UIObject, radius: number): void {
  const circle = new Graphics({ eventMode: 'none' }).circle(icon.width / 2, icon.height / 2, radius).fill(0xffffff);
  // As a child of the icon the circle moves and scales with it. Its centre comes from the icon's
  // size at this moment.
  icon.mask = icon.addChild(circle);
}

/** One skill button: its skill, its cooldown and the effect that says it is ready. */
export class SkillButton {
  private effectId = 0;
  private playing = 0;
  private isShort = false;
  private msLeft = 0;

  constructor(
    readonly view: ButtonView,
    private readonly look: ReadyLook,
    private readonly index?: number,
  ) {
    view.m_jineng.touchable = false;
    cropToCircle(view.m_jineng, view.m_bar.width / 2);
    // A limit to start with; the first cooldown message replaces it.
    view.max = 1;
    this.empty();
    this.drawCooldown();
  }

  get data(): SkillData {
    return this.view.data as SkillData;
  }

  get isCooling(): boolean {
    return this.msLeft > 0;
  }

  get secondsLeft(): number {
    return this.msLeft / 1000;
  }

  get isSilenced(): boolean {
    return this.view.m_seal.visible;
  }

  set isSilenced(value: boolean) {
    this.view.m_seal.visible = value;
    this.drawReady();
  }

  /** `effectId` 0 is no ready effect. */
  fill(data: SkillData, icon: string, effectId: number): void {
    const { m_jineng: picture, m_entry: cost, m_plate: costPlate } = this.view;
    // The index goes into a copy, so the caller's object stays as it was. The skill tip reads it
    // to find the level of a battle skill.
    this.view.data = { ...data, index: this.index };
    this.effectId = effectId;
    if (picture.url !== icon) picture.url = icon;
    picture.visible = costPlate.visible = icon !== '';
    cost.text = String(data.energy ?? '');
    // The pool depends on who casts: 30 energy is short for a cost of 40, while exactly 40 is
    // enough. A skill without a cost needs 0.
    const isShort = GameService.myDetail.myDetail[sourceOf(data.type).pool] < (data.energy ?? 0);
    if (isShort !== this.isShort) engineUtils.selGray(picture, (this.isShort = isShort));
    this.drawReady();
  }

  empty(): void {
    // Going through `fill` also undoes the shortage and the effect of the former skill. The time
    // left is not touched.
    this.fill({ id: 0 }, '', 0);
  }

  startTime(seconds: number): void {
    // The time never falls below 0, so a frame that is longer than the rest ends the cooldown
    // cleanly.
    this.msLeft = Math.max(0, seconds * 1000);
    this.drawCooldown();
  }

  advance(ms: number): void {
    this.startTime((this.msLeft - ms) / 1000);
  }

  removeEffect(): void {
    EffectManager.removeLoopEffect(this.look.key);
    // With 0 noted here, the next `drawReady` starts the effect again if the skill is still ready.
    this.playing = 0;
  }

  private drawCooldown(): void {
    const { view, msLeft, isCooling } = this;
    const { m_title: figure, m_bar: mask } = view;
    view.value = msLeft / 1000;
    view.grayed = figure.visible = mask.visible = isCooling;
    figure.text = isCooling ? countdownText(msLeft) : '';
    figure.color = msLeft > LAST_SECOND ? FIGURE_COLOR.long : FIGURE_COLOR.lastSecond;
    this.drawReady();
  }

  private drawReady(): void {
    // An effect id of 0 means none, so one comparison covers starting, changing and stopping.
    const wanted = this.isCooling || this.isShort || this.isSilenced ? 0 : this.effectId;
    // A cooling button comes here on each counted frame; without this check a playing effect would
    // restart whenever something is redrawn.
    if (wanted === this.playing) return;
    this.removeEffect();
    this.playing = wanted;
    if (!wanted) return;
    const { view } = this;
    const { key, cycle, scale, holder } = this.look;
    // A holder lies outside the button and has to be moved to it; `m_glow` is part of the button.
    holder?.setXY(view.x, view.y);
    const [x, y] = [view.width / 2, view.height / 2];
    const parent = holder ?? view.m_glow;
    EffectManager.playLoopEffectScale(parent, wanted, x, y, key, cycle, scale, scale)?.setAnchor(0.5, 0.5);
  }
}
