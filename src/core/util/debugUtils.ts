import { Text } from 'pixi.js';
import { clock } from '@/engine/clock';
import { GConst } from '../const/GConst';
import { ColorConst } from '../text/ColorConst';

/** Counts what is made too often, for developers. */
export class debugUtils {
  private static instance: debugUtils | null = null;
  /** Key to the count and the time at which it began. */
  newTick: Record<string, [count: number, start: number]> = {};

  static get I(): debugUtils {
    return (debugUtils.instance ??= new debugUtils());
  }

  /** Warns each time the count of a key reaches the limit, and tells how long that took. */
  markCreate(key: string, limit = 10): void {
    if (!GConst.DEBUG_KPT) return;
    if (!this.newTick[key]) {
      this.newTick[key] = [0, clock.now];
      console.warn('= > [debugUtils] markCreate start ', key, limit, clock.now);
    }
    const tick = this.newTick[key];
    if (++tick[0] < limit) return;
    console.warn('= > [debugUtils] markCreate mark ', key, tick[0], limit, clock.now - tick[1]);
    this.newTick[key] = [0, clock.now];
  }

  makeText(name = 'msgTick'): Text {
    const text = new Text({ label: name, style: { fontSize: 20, fill: ColorConst.G, align: 'left' } });
    text.position.set(400, 20);
    text.anchor.set(0, 1);
    return text;
  }
}
