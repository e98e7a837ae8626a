import { App } from '@/core/App';
import { res } from '@/engine/res';
import { UIComponent, UIPackage } from '@/engine/ui';
import type { PackageDef } from '@/engine/ui/schema';
import { UrlManager } from '@/res/urls/UrlManager';
import { loadPair } from './loadPair';

/** An effect that is authored as a UI package in the effect folder: its component of the same name plays "t0" once. */
export class UiEffect extends UIComponent {
  loadUrl(name: string): void {
    loadPair<PackageDef>(
      (kind) => UrlManager.getEffectJson(name, kind),
      (picture, data) => {
        if (!picture || !data) console.log('errorUrl:', name);
        else if (!this.disposed) {
          if (!UIPackage.get(name)) res.retain(picture);
          UIPackage.add({ ...data, name }, () => picture);
          this.show(name);
        }
      },
    );
  }

  private show(name: string): void {
    const component = UIPackage.createObject(name, name) as UIComponent;
    component.sortingOrder = App.FUI_LAYER_SORT_5;
    this.addChild(component).getTransition('t0')?.play();
  }
}
