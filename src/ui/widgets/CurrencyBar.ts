import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import type { Callback } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIList, UIObject } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { type Currencies, currencies } from './currencies';

/** The currencies at the top of a window; each has a button that leads to where it is had. */
export class CurrencyBar {
  /** Windows with further currencies put a larger table here. */
  kinds: Currencies = currencies;
  private entries: readonly string[] = [];
  private readonly buttons = new Set<UIObject>();

  private tapped: Callback = this.follow;
  private owner: object = this;

  constructor(private readonly list: UIList) {
    list.setRenderer(this.render, this);
  }

  /** Lets a window take the taps on the buttons; it calls `follow` with those that may lead on. */
  takeTaps(tapped: Callback, owner: object): void {
    this.tapped = tapped;
    this.owner = owner;
  }

  /** Draws these kinds, or those of a table's text such as "1;0|2;0": kind and parameter. */
  show(entries: string | readonly number[]): void {
    this.entries = typeof entries === 'string' ? entries.split('|') : entries.map(String);
    this.list.numItems = this.entries.length;
  }

  render(index: number, item: UIComponent): void {
    const [kind = '', parameter = '0'] = this.entries[index]!.split(';');
    uiPkgUtils.nodeToBitmap(item);
    item.data = [kind, parameter];
    const currency = this.kinds[Number(kind)];
    item.getChild('icon_loader')!.icon = currency?.picture?.() ?? UrlManager.getMView_Skin('mainUI', `img_${kind}.png`);
    const amount = currency?.amount();
    if (amount != null) item.getChild('amount_txt')!.text = amount;
    const button = item.getChild('btn_tiaozhuan')!;
    button.visible = !currency || currency.open !== undefined;
    button.onClick(this.tapped, this.owner);
    this.buttons.add(button);
  }

  /** Goes where the tapped button leads. */
  follow(touch: TouchInfo): void {
    touch.stopPropagation();
    const values = (touch.currentTarget as UIObject).parentUI?.data;
    const [kind, parameter] = Array.isArray(values) && values.length === 2 ? values : [1, 0];
    this.kinds[Number(kind)]?.open?.(Number(parameter));
  }

  /** Stops listening to the buttons; the next `show` starts it again. */
  stop(): void {
    for (const button of this.buttons) button.offClick(this.tapped, this.owner);
    this.buttons.clear();
  }
}
