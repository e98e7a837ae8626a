import { Scope } from './Scope';

/** A page, or a collaborator of a large window: it listens from `initEvent` to `stopEvent`, as its window does. */
export class ScreenPart {
  protected readonly eL: Scope = new Scope(this);

  /** Subclasses call it first and then add their listeners to `eL`. */
  initEvent(): void {
    this.eL.start();
  }

  stopEvent(): void {
    this.cleanEvent();
  }

  cleanEvent(): void {
    this.eL.cleanAllLister();
  }
}
