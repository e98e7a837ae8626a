import { moduleLoader } from '@/core/openModule';
import { clock } from '@/engine/clock';
import { UIComponent } from '@/engine/ui';
import { createFinger, type Finger } from '../views';

/** A finger at a fixed place, until its time is over or its parent is tapped. */
export class NewFingerTips {
  private shouzhi: Finger | null = null;
  private _parent: UIComponent | null = null;
  private _time: number | undefined;

  initData(parent: UIComponent, duration: number, x: number, y: number): void {
    this.removeFinger();
    this._parent = parent;
    this.shouzhi = parent.addChild(createFinger());
    this.shouzhi.setXY(x, y);
    this._time = clock.once(duration, this.removeFinger, this);
    parent.onClick(this.removeFinger, this);
  }

  removeFinger(): void {
    clock.clear(this._time);
    this._parent?.offClick(this.removeFinger, this);
    this.shouzhi?.dispose();
    this.shouzhi = this._parent = null;
  }

  /** A child of the current window; null when there is none of that name. */
  searchCom(name: string): UIComponent | null {
    const child = moduleLoader().getCurrWin()?.contentPane?.getChild(name);
    if (child instanceof UIComponent) return child;
    console.log('= > [NewFingerTips] no such component', name);
    return null;
  }
}
