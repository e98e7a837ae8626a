import { GConst } from '@/core/const/GConst';
import { type Provided, provide } from '@/core/registry';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { UseCounts } from '../shared/UseCounts';

/** Counts the tiles on screen that use each map picture and frees a picture some time after it left the screen. */
export class ImgArchives {
  private lastTime = 0;
  private readonly uses = new UseCounts(
    (address) => res.destroyRes(address),
    () => GConst.TIME_MAP_IMG_CLEAR,
  );

  constructor(readonly group: string) {}

  push(address: string): void {
    this.uses.take(address);
  }

  pop(address: string): void {
    if (this.uses.has(address)) this.uses.leave(address);
    else console.warn('= > [ImgArchives] pop error  is null ', this.group, address);
  }

  /** Frees at most one picture; called from the scene's tick. */
  check(): void {
    if (this.uses.idleCount === 0 || clock.now <= this.lastTime) return;
    this.uses.sweep(1);
    this.lastTime = clock.now + GConst.TIME_MAP_IMG_CLEAR_CIC;
  }

  destory(address: string): void {
    this.uses.forget(address);
    res.destroyRes(address);
    this.lastTime = 0;
  }

  clean(): void {
    for (const address of this.uses.keys) this.destory(address);
    this.lastTime = 0;
  }

  get lenArchives(): number {
    return this.uses.size;
  }
}

const classes = provide({ ImgArchives });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
