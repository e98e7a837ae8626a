import { Ev, listen, unlisten } from '@/engine/events';
import { type UIObject, UIRoot, UIWindow } from '@/engine/ui';

/** A window that is one object over the whole screen. It needs no UI package, and lets no touch through. */
export class ScreenCover<Face extends UIObject> extends UIWindow {
  constructor(
    protected readonly mLoad: Face,
    order: number,
  ) {
    super();
    this.sortingOrder = order;
    this.opaque = true;
    this.addChild(mLoad);
    this.fit();
    listen(UIRoot.inst, Ev.SIZE_CHANGED, this.fit, this);
  }

  override destroy(): void {
    this.dispose();
  }

  protected override disposing(): void {
    unlisten(UIRoot.inst, Ev.SIZE_CHANGED, this.fit, this);
    super.disposing();
  }

  private fit(): void {
    for (const object of [this, this.mLoad]) object.setUISize(UIRoot.inst.width, UIRoot.inst.height);
  }
}
