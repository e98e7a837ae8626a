import { type Provided, provide } from '@/core/registry';
import { clock } from '@/engine/clock';

/** Lets a button of the battle screens act once for one touch. */
export class BattleButtonCd {
  private static made: BattleButtonCd | null = null;
  readonly runInterval = 160;
  /** When each button's last tap was accepted. */
  private obj = new WeakMap<object, number>();

  static get I(): BattleButtonCd {
    return (BattleButtonCd.made ??= new BattleButtonCd());
  }

  /** False for a tap that comes too soon after the last accepted one on the same button. */
  canTouch(target: object): boolean {
    const last = this.obj.get(target);
    if (last !== undefined && clock.now - last < this.runInterval) return false;
    this.obj.set(target, clock.now);
    return true;
  }

  reset(): void {
    this.obj = new WeakMap();
  }
}

const classes = provide({ BattleButtonCd });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
