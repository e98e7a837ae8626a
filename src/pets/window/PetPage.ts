import type { UIComponent, UIObject } from '@/engine/ui';
import { LazyPage } from '@/ui/windows/LazyPage';
import { PACKAGE, type Picture } from './petViews';

/** A tab of one of the pet windows. What it owns is destroyed with it. */
export abstract class PetPage<V extends UIComponent, P = unknown> extends LazyPage<V, P> {
  protected readonly picture: Picture = (name) => name && this.skin(PACKAGE, `${name}.png`);
  private owned: { destroy(): void }[] = [];

  override destroy(): void {
    this.stopEvent();
    for (const part of this.owned) part.destroy();
    this.owned = [];
    super.destroy();
  }

  protected own<T extends { destroy(): void }>(part: T): T {
    this.owned.push(part);
    return part;
  }

  /** A button shows and hides a panel, which is hidden again when the tab is left. */
  protected toggleHelp(button: UIObject, panel: UIObject): void {
    panel.visible = false;
    this.eL.addClick(button, () => (panel.visible = !panel.visible));
    this.eL.atStop(() => (panel.visible = false));
  }
}
