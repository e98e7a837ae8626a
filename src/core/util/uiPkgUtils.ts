import {
  type ItemRenderer,
  type UIComponent,
  type UIList,
  type UILoader,
  type UIObject,
  UIPackage,
  UIRoot,
  type UIWindow,
} from '@/engine/ui';
import { addUIPackage } from '../uiPackages';

/** Functions on the components of UI packages. */
export class uiPkgUtils {
  /** Shows a loader only when it has something to show. */
  static setViewUrl(url: string | null, loader: UILoader): void {
    loader.url = url ?? '';
    uiPkgUtils.setVisByUrl(loader);
  }

  static setVisByUrl(loader: UILoader): void {
    loader.visible = Boolean(loader.url);
  }

  /**
   * A hint that the component rarely changes. Nothing is drawn differently: a kept picture would go stale when an icon
   * arrives late, and drawing the parts costs little.
   */
  static nodeToBitmap(component: UIObject | null | undefined, _on = true): void {
    if (!component || component.disposed) console.warn('= > [uiPkgUtils] nodeToBitmap displayObject is null');
  }

  static textToBitmap(_component: UIObject): void {}

  static scrollTop(component: UIComponent | null | undefined): void {
    component?.scrollPane?.scrollTop(false);
  }

  /** Scrolls to a part of the way: 0 top, 1 bottom. */
  static scollto(component: UIComponent | null | undefined, fraction: number): void {
    component?.scrollPane?.setPercY(fraction, false);
  }

  static GList_scrollTop(list: UIList | null | undefined): void {
    list?.scrollPane?.scrollTop(true);
  }

  /** For developers: the open windows, the top one first. */
  static debug_checkAllWin(): UIWindow[] {
    const windows = UIRoot.inst.windows.toReversed();
    console.log('= > [uiPkgUtils] debug_checkAllWin ', windows);
    return windows;
  }

  /** False only when the package was there already; one whose files aren't loaded is logged. */
  static addPackage(name: string): boolean {
    const isNew = UIPackage.get(name) === null;
    console.log(`= > [uiPkgUtils] addPackage [${name}] ${isNew ? '' : 'no again'}`);
    if (isNew && !addUIPackage(name)) console.warn('= > [uiPkgUtils] addPackage 没有这个ui类 ', name);
    return isNew;
  }

  static GList_itemRenderer(
    list: UIList,
    renderer: ItemRenderer | null,
    receiver: object | null,
    virtual = false,
  ): void {
    list.setRenderer(renderer, receiver);
    if (virtual) list.setVirtual();
  }

  static GList_setItemNum(list: UIList, count: number): void {
    list.numItems = count;
  }

  static GList_getItemByIndex<T extends UIObject = UIObject>(list: UIList, index: number): T | null {
    return list.itemView<T>(index);
  }
}
