/*
 * Extends the common question dialog with a picture and a text for an item. showMessage2 leaves
 * the question itself to the base class and then fills in these two.
 */
import type { Callback } from '@/engine/events';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { Alert } from '@/ui/dialogs';
import type { ShownBy } from '@/ui/windows/createView';

const VIEW = view('tujian', 'tujian2');

/** The question of the collection book, with the item that it costs. Its package must be loaded. */
export class TujianTip extends Alert {
  /**
   * Only narrows the type. An ordinary field declaration could reset the view that the base
   * constructor has set.
   */
  declare protected readonly view: ShownBy<typeof VIEW>;

  constructor() {
    super(VIEW);
  }

  override showMessage2(
    kind: number,
    text: string,
    title = '',
    first = '',
    second = '',
    onConfirm: Callback | null = null,
    onCancel: Callback | null = null,
    params: readonly unknown[] | null = null,
    target: object | null = null,
    iconId: number | string | null = null,
    iconText: string | null = null,
  ): void {
    super.showMessage2(kind, text, title, first, second, onConfirm, onCancel, params, target);
    const { m_icon, m_txt_icon } = this.view;
    // Null and 0 both count as no icon; the address is then emptied too, so no earlier picture
    // stays loaded.
    m_icon.visible = Boolean(iconId);
    m_icon.url = iconId ? cacheCDN.icon_Group_110_mark(iconId) : '';
    m_txt_icon.visible = Boolean(iconText);
    m_txt_icon.text = iconText ?? '';
  }

  protected override boardUrl(): string {
    return this.loadUI('tujian', 'bc_4.png');
  }
}
