import type { Container } from 'pixi.js';
import { use } from '@/core/registry';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const MAIN = view('shilianta', 'shilianta_ui');
export type TowerView = ShownBy<typeof MAIN>;

export const floorButton = (tower: TowerView, floor: number) => tower.getChild<TowerView['m_btn_c1']>(`btn_c${floor}`)!;
export const chestOf = (tower: TowerView, floor: number) => tower.getChild<TowerView['m_bx_1']>(`bx_${floor}`)!;
/** Joins a floor and the next one. */
export const linkOf = (tower: TowerView, floor: number) => tower.getChild<TowerView['m_lian1']>(`lian${floor}`);

export type Loop = readonly [id: number, x: number, y: number, scaleX?: number, scaleY?: number];
const CYCLE = 1500;

/** The window's looping effects. They outlast its listeners: a reset ends them in the middle of its animation. */
export class TowerEffects {
  private readonly effectArr = new Set<string>();

  /** A key that plays already moves to the target. */
  play(key: string, target: Container, [id, x, y, scaleX = 1, scaleY = scaleX]: Loop): void {
    this.effectArr.add(key);
    use('EffectManager').playLoopEffectScale(target, id, x, y, key, CYCLE, scaleX, scaleY);
  }

  /** Starts or stops an effect, unless it is in that state. */
  toggle(key: string, isOn: boolean, target: Container, loop: Loop): void {
    if (!isOn) this.stop(key);
    else if (!this.effectArr.has(key)) this.play(key, target, loop);
  }

  stopAll(): void {
    for (const key of this.effectArr) this.stop(key);
  }

  private stop(key: string): void {
    if (this.effectArr.delete(key)) use('EffectManager').removeLoopEffect(key);
  }
}
