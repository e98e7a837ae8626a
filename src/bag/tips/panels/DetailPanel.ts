import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { Callback } from '@/engine/events';
import type { UIComponent, UILoader, UIObject, UIText } from '@/engine/ui';
import type { TipItem } from '@/ui/widgets';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { Scope } from '@/ui/windows/Scope';
import { TipActions } from '../TipActions';

/** All detail panels are designed at this height. */
export const PANEL_HEIGHT = 616;
/** The room that a row of buttons takes, and the margin below the last thing in a panel. */
export const BUTTON_ROW = 68;
export const FOOT = 18;
const BUTTON_GAP = 16;

/** Fills a container with the details of one item. Tip windows host one; the warehouse embeds them. */
export abstract class DetailPanel<V extends UIComponent = UIComponent> {
  /** The height that the shown item needs; a host may shrink the container to it. */
  usedHeight = PANEL_HEIGHT;
  protected readonly eL = new Scope(this);
  protected actions = new TipActions();
  protected mode = 0;
  protected page = -1;
  private onClose: (() => unknown) | null = null;
  private picture = new HeldPictures();

  constructor(protected readonly view: V) {
    view.visible = false;
  }

  show(): void {
    this.view.visible = true;
  }

  hide(): void {
    this.view.visible = false;
  }

  initEvent(): void {
    this.eL.start();
  }

  stopEvent(): void {
    this.eL.cleanAllLister();
    this.actions = new TipActions();
    this.onClose = null;
  }

  showMessage(
    mode: number,
    item: TipItem | null | undefined,
    page: number,
    first = '',
    second = '',
    onFirst: Callback | null = null,
    onSecond: Callback | null = null,
    args: unknown = null,
    owner: object | null = null,
    onClose: Callback | null = null,
    closeOwner: object | null = null,
  ): void {
    if (!item) {
      projUtils.showTip(gettext('无法显示资料 , 数据是空的'));
      return;
    }
    this.mode = mode;
    this.page = page;
    this.actions = new TipActions(first, second, onFirst, onSecond, args, owner);
    this.onClose = onClose && (() => onClose.call(closeOwner, []));
    this.fill(item);
  }

  clickCloseHandler(): void {
    this.stopEvent();
    this.hide();
  }

  clear(): void {
    this.stopEvent();
  }

  destroy(): void {
    this.clear();
    this.picture.letGo();
  }

  protected abstract fill(item: TipItem): void;

  /** Closes the host first, because the action may open another tip in the same window. */
  protected finish(action: (actions: TipActions) => void): void {
    const { actions } = this;
    this.onClose?.();
    action(actions);
  }

  /** Holds the new picture before it releases the old one, which may be the same. */
  protected showPicture(loader: UILoader, address: string): void {
    const before = this.picture;
    this.picture = new HeldPictures();
    loader.url = this.picture.hold(address);
    before.letGo();
  }

  /** Centres the visible ones side by side; returns whether there are any. */
  protected arrangeButtons(...buttons: UIObject[]): boolean {
    const shown = buttons.filter((button) => button.visible);
    let x = (this.view.width - shown.reduce((sum, { width }) => sum + width + BUTTON_GAP, -BUTTON_GAP)) / 2;
    for (const button of shown) {
      button.x = x;
      x += button.width + BUTTON_GAP;
    }
    return shown.length > 0;
  }
}

/** Writes the text of a scroll pane, which grows with it up to `most` pixels. Returns the pane's height. */
export function fillPane(pane: UIComponent, field: UIText, text: string, most: number): number {
  field.text = text;
  pane.height = text ? Math.min(most, Math.ceil(field.textHeight)) : 0;
  pane.scrollPane?.scrollTop();
  return pane.height;
}
