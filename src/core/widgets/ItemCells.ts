import { type UIComponent, UILoader, type UIObject } from '@/engine/ui';
import { GConst } from '../const/GConst';
import { type Registry, use } from '../registry';
import { ColorConst } from '../text/ColorConst';
import { GetTextUtil } from '../text/GetTextUtil';
import { StringUtil } from '../text/StringUtil';

/** The row of an item in the goods table. */
export type ItemRow = InstanceType<Registry['L_Item']>;
type Row = ItemRow | null | undefined;

/** The gem holes of a piece of equipment. */
interface GemHoles {
  baoshi_1?: number;
  baoshi_2?: number;
  baoshi_3?: number;
}

const { gettext } = GetTextUtil;
const BADGE = 30;
/** How far it sticks out of a corner. */
const OVERHANG = { x: 4, y: 6 };

/** Fills the item cells of the UI packages, one function a layout. */
export class ItemCells {
  /** The addresses that `SetCommonItemCom` set last. */
  static readonly saveUrl: string[] = [];

  /** With name and plus level. */
  static SetTyItem(
    cell: UIComponent,
    row: Row,
    count: number | string,
    quality = 0,
    plus: number | string = 0,
    lock = -1,
    att2: number | string = 17,
    gems: number[] = [],
  ): void {
    const type = Number(row?.type);
    setIcon(cell, 'n1', row?.getIconUrl_110());
    setIcon(cell, 'n11', skin(`png_grid${quality > 0 ? quality : (row?.quality ?? 1)}`));
    setMark(cell, 'n18', row, att2, [10001, 10002]);
    setSockets(cell, row, gems);
    setText(cell, 'n3', row ? row.getUbbName(quality) : '');
    setText(cell, 'n6', row ? count : '');
    setText(cell, 'n19', type >= 10001 && type <= 10008 ? `+${plus}` : '');
    show(cell, 'n5', false);
    show(cell, 'img_lock', Number(lock) === 1);
  }

  static SetTyXhItem(
    cell: UIComponent,
    row: Row,
    text: number | string = '',
    quality = 0,
    att2: number | string = 17,
    gems: number[] = [],
  ): void {
    setIcon(cell, 'icon', row?.getIconUrl_110());
    setIcon(cell, 'bg', row && skin(`png_grid${quality > 0 ? quality : row.quality}`));
    setMark(cell, 'n18', row, att2, [10001, 10002]);
    setSockets(cell, row, gems);
    setText(cell, 'n19', row ? text : '');
    show(cell, 'img_lock', false);
  }

  /** With the name of equipment. */
  static SetCommonItem(
    cell: UIComponent,
    row: Row,
    text: number | string = '',
    quality = 0,
    lock = -1,
    _ignored = true,
    att2: number | string = 0,
    gems: number[] = [],
    suit = '',
  ): void {
    setGrid(cell, row, quality, lock, att2, gems, suit);
    if (row && isEquipment(row)) setText(cell, 'n2', StringUtil.replaceAll(row.name));
    else if (!row || Number(row.type) > 100) setText(cell, 'n2', text);
    else setText(cell, 'n2', row.need_level === '' ? '' : levelText(row));
  }

  /** With the level that equipment needs. */
  static SetCommonItemGrid(
    cell: UIComponent,
    row: Row,
    _text: number | string = '',
    quality = 0,
    normal = true,
    lock = -1,
    att2: number | string = 0,
    gems: number[] = [],
    suit = '',
  ): void {
    setGrid(cell, row, normal ? quality : GConst.EQUIP_MOWANG_QUALITY_BG, lock, att2, gems, suit);
    setText(cell, 'n2', row && needsLevel(row) ? levelText(row) : '');
  }

  /** With what is held of what is needed. */
  static SetNewItemXh(
    cell: UIComponent,
    row: Row,
    held = 0,
    needed = 1,
    quality = 0,
    lock = -1,
    _ignored = true,
    att2: number | string = 0,
    gems: number[] = [],
  ): void {
    setNewFrame(cell, row, quality, row?.getIconUrl_110());
    setMark(cell, 'n5', row, att2, [1001, 1002]);
    setSockets(cell, row, gems);
    if (row) setLockPicture(cell, lock);
    const color = Number(held) >= Number(needed) ? ColorConst.UBB_BLACK : ColorConst.UBB_RED;
    setText(cell, 'txt', ColorConst.addUBBColor(StringUtil.getPriceFont(held, needed), color));
  }

  static SetNewCommonItem(
    cell: UIComponent,
    row: Row,
    text: number | string = '',
    quality = 0,
    lock = -1,
    _ignored = true,
    att2: number | string = 0,
    gems: number[] = [],
    showN16 = false,
    suit = '',
    lockOnImage = false,
    large = true,
  ): void {
    setNewFrame(cell, row, quality, large ? row?.getIconUrl_110() : row?.getIconUrl_40());
    if (row && Number(row.sylx) === 10) setIcon(cell, 'pz', skin('pz_11'));
    setMark(cell, 'n5', row, att2, [1001, 1002]);
    setSockets(cell, row, gems);
    // A tick over the cell: what it shows has been claimed.
    if (showN16) setIcon(cell, 'n16', skin('s4'));
    show(cell, 'n16', showN16);
    setSuit(cell, suit);
    if (row) {
      show(cell, 'img_lock', lockOnImage && Number(lock) === 1);
      if (!lockOnImage) setLockPicture(cell, lock);
      else if (lockedByPicture.has(cell)) clearLockPicture(cell);
    }
    setText(cell, 'txt', row && needsLevel(row) ? levelText(row, text) : text);
  }

  /** Returns the addresses it set: one list for all calls, so copy it. */
  static SetCommonItemCom(
    cell: UIComponent,
    row: ItemRow,
    text: number | string,
    showN16 = false,
    large = true,
    showN23 = false,
  ): string[] {
    const icon = large ? row.getIconUrl_110() : row.getIconUrl_40();
    const frame = skin(`png_grid${row.quality}`);
    const urls = ItemCells.saveUrl;
    urls.splice(0, urls.length, icon, frame);
    setIcon(cell, 'icon', icon);
    setIcon(cell, 'pz', frame);
    setText(cell, 'txt', text);
    if (cell.getChild('n16')) {
      const mark = skin('s5');
      urls.push(mark);
      setIcon(cell, 'n16', mark);
      show(cell, 'n16', showN16);
    }
    show(cell, 'n23', showN23);
    return urls;
  }

  /**
   * Shows the one red dot of a component, or hides it. Without a place it sits on the upper right corner, whatever the
   * component's width; within that of a row that scrolls, since the list cuts off what sticks out.
   */
  static addredPoint(component: UIComponent | null | undefined, shown: boolean, x?: number, y?: number): void {
    if (!component || component.disposed) return;
    const overhang = component.parentUI?.scrollPane ? { x: 0, y: 0 } : OVERHANG;
    let dot = component.getChild<UILoader>('red_p');
    if (!dot) {
      if (!shown) return;
      dot = new UILoader();
      dot.name = 'red_p';
      dot.touchable = false;
      dot.setUISize(BADGE, BADGE);
      dot.url = 'ui://common/badge';
      component.addChild(dot);
    }
    dot.visible = shown;
    if (shown) dot.setXY(x ?? component.width - BADGE + overhang.x, y ?? -overhang.y);
  }

  /** What the gem holes of an item hold; empty for an item without holes. */
  static getBaoshiArr(item: GemHoles | null | undefined): number[] {
    return [item?.baoshi_1, item?.baoshi_2, item?.baoshi_3].flatMap((gem) => (gem == null ? [] : [Number(gem)]));
  }

  /** The type of the gems that fit an item, from the column `baoshi` of its row. */
  static bsType(baoshi: number | string): number {
    return Number.parseInt(String(baoshi), 10) || 400;
  }

  /** Gems first, the better ones in front; then open holes, then closed ones. */
  static baoshiSort(a: number, b: number): number {
    return b - a;
  }

  /** Follows the lock of an item whose cell is filled. */
  static changeCommonItemLock(cell: UIComponent, lock: number): void {
    if (lockedByPicture.has(cell)) setLockPicture(cell, lock);
    else show(cell, 'img_lock', Number(lock) === 1);
  }

  /** Does nothing: the pictures are freed with the UI package. Windows call it when they close. */
  static cleanImage(_packageName: string): void {}
}

const skin = (file: string) => use('UrlManager').getMView_Skin('common', `${file}.png`);
const isEquipment = (row: ItemRow) => use('BasicRule').isType_Equip(row.type);
const needsLevel = (row: ItemRow) => isEquipment(row) && row.need_level !== '';

function show(cell: UIComponent, name: string, shown: boolean): void {
  const child = cell.getChild(name);
  if (child) child.visible = shown;
}

function setIcon(cell: UIComponent, name: string, url: string | null | undefined): void {
  const child = cell.getChild(name);
  if (child) child.icon = url ?? '';
}

function setText(cell: UIComponent, name: string, text: number | string): void {
  const child = cell.getChild(name);
  if (child) child.text = String(text);
}

function setGrid(
  cell: UIComponent,
  row: Row,
  quality: number,
  lock: number,
  att2: number | string,
  gems: number[],
  suit: string,
): void {
  setIcon(cell, 'n1', row?.getIconUrl_110());
  setIcon(cell, 'n7', skin(`png_grid${row ? (quality > 0 ? quality : row.quality) : 1}`));
  setMark(cell, 'n38', row, att2, [1001, 1002]);
  setSockets(cell, row, gems);
  setSuit(cell, suit);
  show(cell, 'img_lock', Number(lock) === 1);
}

function setNewFrame(cell: UIComponent, row: Row, quality: number, icon: string | undefined): void {
  const { getMView_Skin, pz_bgIcon } = use('UrlManager');
  const frame = row ? pz_bgIcon(quality, row) : 'png_grid1.png';
  setIcon(cell, 'icon', icon);
  setIcon(cell, 'pz', frame && getMView_Skin('common', frame));
}

/** The special attribute of an item of two types. */
function setMark(cell: UIComponent, name: string, row: Row, att2: number | string, types: readonly number[]): void {
  const found =
    row && types.includes(Number(row.type)) ? use('LocalConfig').goods_att2[Number.parseInt(`${att2}`, 10)] : null;
  setIcon(cell, name, found && skin(String(found.icon)));
  show(cell, name, Boolean(found));
}

function setSockets(cell: UIComponent, row: Row, gems: number[]): void {
  if (!row) return;
  if (gems.length > 1) gems.sort(ItemCells.baoshiSort);
  const frame = skin(`kong${ItemCells.bsType(row.baoshi) - 400}`);
  for (const [i, name] of ['k1', 'k2', 'k3'].entries()) {
    const socket = cell.getChild<UIComponent>(name);
    if (!socket) continue;
    const gem = gems[i];
    socket.visible = gem !== undefined;
    if (gem === undefined) continue;
    setIcon(socket, 'n2', gem === -1 ? '' : frame);
    setIcon(socket, 'n1', use('LocalConfig').getItemLInfo(gem)?.getIconUrl_40());
  }
}

function setSuit(cell: UIComponent, suit: string): void {
  const mark = cell.getChild<UIObject>('tz');
  if (!mark) return;
  const rule = use('BasicRule').I;
  mark.visible = rule.isTaoZhuang(suit, 0);
  mark.icon = mark.visible ? use('cacheCDN').UI_Group_ZBwear_markUrl(`tz${rule.getIndexOfTaoZhuang(suit, 0)}.png`) : '';
}

/** Cells whose last filling shows the lock in "img_s1"; the others use "img_lock", and windows own their "img_s1". */
const lockedByPicture = new WeakSet<UIComponent>();

function clearLockPicture(cell: UIComponent): void {
  setLockPicture(cell, 0);
  lockedByPicture.delete(cell);
}

function setLockPicture(cell: UIComponent, lock: number): void {
  lockedByPicture.add(cell);
  const locked = Number(lock) === 1;
  setIcon(cell, 'img_s1', locked ? skin('img_s1') : '');
  show(cell, 'img_s1', locked);
}

/** What an item asks of the player; `otherwise` for kinds of conditions that have no text. */
function levelText(row: ItemRow, otherwise: number | string = ''): string {
  const kind = row.getNeedlevelType();
  if (kind === 1) return gettext('{0}级', row.jieshu);
  return kind === 2 ? gettext('{0}转', row.getNeedlevelValue()) : String(otherwise);
}
