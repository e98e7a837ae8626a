import { Tween } from '@/engine/Tween';
import type { UIComponent, UIObject } from '@/engine/ui';

/** A menu above its button, whose items rise from there one after the other. */
export class RisingMenu {
  readonly items: readonly UIObject[];

  /** The view's children are named `item0`, `item1` and so on. */
  constructor(
    private readonly view: UIComponent,
    titles: readonly string[],
    private readonly msPerItem: number,
  ) {
    this.items = titles.map((title, i) => Object.assign(view.getChild(`item${i}`)!, { text: title }));
    view.visible = false;
  }

  get isOpen(): boolean {
    return this.view.visible;
  }

  set isOpen(isOpen: boolean) {
    const { items, view } = this;
    view.visible = isOpen;
    for (const [i, item] of items.entries()) {
      Tween.removeTweens(item);
      item.y = view.height;
      item.alpha = 0;
      if (isOpen) Tween.get(item).to({ y: i * item.height, alpha: 1 }, this.msPerItem * (items.length - i), 'circOut');
    }
  }
}
