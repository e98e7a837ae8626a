import type { Container } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { TimeBattle } from '@/core/time/TimeBattle';
import { random } from '@/engine/random';

/** The mode in which a shake takes its level from the shake table; any other takes the level given. */
export const SHAKE_BY_TABLE = 1;
export const SHAKE_BY_LEVEL = 2;

/** Seconds and phases for each level. */
const TIME_SHAKE = 0.1;
const ROUND_SHAKE = 1;
/** Amplitudes in pixels by level; higher levels take the last. */
const LV_SHAKE = [0, 2, 4, 6];

/** Moves layers by a few pixels around (0, 0) for a fraction of a second. Times are in seconds. */
export class LayerShaker {
  private vecShakeN: Container[] = [];
  /** The running level; 0 when idle. */
  private sk_Lv = 0;
  private sk_len = 5;
  private sk_time = 0;
  private time_shake = 0;
  private rTime = 0;
  private round_shake = 0;
  private angleStart = 0;
  private arRound = 1;

  /** @param strTick_shake the key of its task on the battle tick group */
  protected constructor(private readonly strTick_shake: string) {}

  regShake(layer: Container): void {
    if (!this.vecShakeN.includes(layer)) this.vecShakeN.push(layer);
  }

  cleanShakeN(): void {
    this.vecShakeN = [];
  }

  stopShake(): void {
    TimeBattle.I.removeUpdate(this.strTick_shake);
    this.sk_Lv = 0;
    this.sk_time = 0;
    this.moveLayers(0, 0);
  }

  protected request(mode: number, id: number, givenLevel: number): void {
    if (GConst.CLOSE_FIGHT_SHAKE) return;
    const row = mode === SHAKE_BY_TABLE ? LocalConfig.zhendong[id] : undefined;
    const level = Number(row ? row.level : givenLevel);
    if (!(level > 0) || level < this.sk_Lv) return;
    this.sk_Lv = level;
    this.sk_len = LV_SHAKE[level] || LV_SHAKE.at(-1)!;
    this.time_shake = level * TIME_SHAKE;
    this.round_shake = level * ROUND_SHAKE;
    this.rTime = this.time_shake / this.round_shake;
    this.angleStart = random() * 360;
    this.arRound = (0.5 + random()) * (random() < 0.5 ? -1 : 1);
    this.sk_time = 0;
    if (this.vecShakeN.length && !TimeBattle.I.haveLogic(this.strTick_shake)) {
      TimeBattle.I.pushUpdate(this.step, this, this.strTick_shake);
    }
  }

  protected step(ms: number): void {
    this.sk_time += ms / 1000;
    if (this.sk_time > this.time_shake) {
      this.stopShake();
      return;
    }
    // Degrees taken as radians: the direction jumps from tick to tick, which is what makes it a shake.
    const angle = (this.sk_time / this.time_shake) * 360 * this.arRound + this.angleStart;
    const phase = this.sk_time / this.rTime;
    const lastPhase = this.round_shake - 1;
    let share = 1;
    if (phase < 1) share = phase;
    else if (phase > lastPhase) share = phase - lastPhase;
    const lenShake = share * this.sk_len;
    this.moveLayers(Math.cos(angle) * lenShake, Math.sin(angle) * lenShake);
  }

  private moveLayers(x: number, y: number): void {
    for (const layer of this.vecShakeN) layer.position.set(x, y);
  }
}
