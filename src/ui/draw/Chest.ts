import type { Container } from 'pixi.js';
import type { Registry } from '@/core/registry';
import { PoolManager } from '@/res/pools/PoolManager';

type Actor = InstanceType<Registry['DragonAction']>;

/** The thing that prizes come out of: a skeleton, and its motions. */
export interface ChestLook {
  style: number | string;
  x: number;
  y: number;
  /** Plays once, while the prizes are in it. */
  opening: string;
  /** Loops when the new prizes lie there; without one the chest is at rest again as soon as it has opened. */
  opened?: string;
}

const REST = 'idle';
const AS_IT_FACES = -1;
const ONCE = 1;
const FOREVER = 0;

/** The chest of a draw board. A motion that its skeleton lacks is skipped. */
export class Chest {
  private actor: Actor | null = null;

  constructor(
    private readonly area: Container,
    private readonly look: ChestLook,
  ) {}

  /** Takes a skeleton when there is none, and leaves the present motion alone otherwise. */
  show(): void {
    if (this.actor) return;
    const { style, x, y } = this.look;
    const actor = PoolManager.getInstance().create<Actor>(PoolManager.CDragonAction);
    if (!actor) return;
    this.actor = this.area.addChild(actor);
    actor.position.set(x, y);
    actor.setPlayScale(1);
    actor.setDStyle(style, () => this.rest(), this);
  }

  rest(): void {
    this.loop(REST);
  }

  /** Calls back when it is open. */
  open(done: () => void): void {
    const { opening, opened } = this.look;
    if (!this.has(opening)) {
      done();
      return;
    }
    const isOpen = () => {
      if (!opened) this.rest();
      done();
    };
    this.actor!.playAction(opening, AS_IT_FACES, isOpen, this, null, 1, ONCE);
  }

  stayOpen(): void {
    if (this.look.opened) this.loop(this.look.opened);
  }

  /** Ends its motion without calling back. */
  release(): void {
    this.actor?.cancelPlayDoneFun();
    PoolManager.getInstance().recycle(this.actor);
    this.actor = null;
  }

  private has(motion: string): boolean {
    return !!this.actor?.getActionList().includes(motion);
  }

  private loop(motion: string): void {
    if (!this.has(motion)) return;
    this.actor!.cancelPlayDoneFun();
    this.actor!.playAction(motion, AS_IT_FACES, null, null, null, 1, FOREVER);
  }
}
