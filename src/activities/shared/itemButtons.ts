import { LocalConfig } from '@/config/archive/LocalConfig';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import type { UIComponent, UIObject } from '@/engine/ui';
import { fillCell } from '@/ui/widgets/fillCell';

/** Buttons with an item, of the pages that the autumn festival shares with the activity window. */

/** Which of a button's children show: its cell `n6` or its icon `n2`, the count `n3`, and the mark `n5` of an empty one. */
function show(button: UIComponent, cell: boolean, count: boolean, empty: boolean): void {
  for (const [name, visible] of Object.entries({ n6: cell, n3: count, n5: empty })) {
    const child = button.getChild<UIObject>(name);
    if (child) child.visible = visible;
  }
}

const setIcon = (button: UIComponent, url: string): void => {
  const icon = button.getChild('n2');
  if (icon) icon.icon = url;
};

function fill(cell: UIComponent | null | undefined, item: number, text: number | string, framed: boolean): void {
  const row = LocalConfig.getItemLInfo(item);
  if (!cell || !row) return;
  fillCell(cell, row, { text, smallIcon: WebParamInfo.getInfo().releaseType === 'ios' });
  for (const name of ['pz', 'n1']) {
    const mark = cell.getChild<UIObject>(name);
    if (mark) mark.visible = framed;
  }
}

/** An item of 0 leaves the button empty. */
export function setIcon4Button4(button: UIComponent, item: number, text: number | string = '', framed = true): void {
  const has = item > 0;
  show(button, has, has, !has);
  if (has) fill(button.getChild('n6'), item, text, framed);
  else setIcon(button, '');
}

/** The button's data is the item. */
export function setIcon4Button3(button: UIComponent, item: number, num: number | string, framed = true): void {
  button.data = { itemid: item, num };
  fill(button.getChild('n7'), item, num, framed);
}

/** With a small icon in place of the cell. */
export function setIconButton(button: UIComponent, item: number, num: number | string): void {
  const row = item > 0 ? LocalConfig.getItemLInfo(item) : undefined;
  show(button, false, !!row, !row);
  setIcon(button, row?.getIconUrl_40() ?? '');
  const count = button.getChild('n3');
  if (count && row) count.text = `X${num}`;
}
