import { needUIPackage } from '@/core/uiPackages';
import type { UIComponent, ViewClass } from '@/engine/ui';
import { GameWindowE } from '@/ui/windows/GameWindowE';

/** A full-screen window of the tutorial; it adds its UI package when that is missing. */
export class NoviceWindow<V extends UIComponent> extends GameWindowE<V> {
  constructor(view: ViewClass<V>) {
    needUIPackage(view.packageName);
    super(view);
    this.packageName = view.packageName;
    this.viewComp();
  }
}
