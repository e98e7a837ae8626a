import { GConst } from '@/core/const/GConst';
import { Purse } from '@/core/player/Purse';
import { StringUtil } from '@/core/text/StringUtil';
import { type UIList, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows';
import { otherPicture } from './homePictures';

const CELL = view('common', 'currency');
type Cell = ShownBy<typeof CELL>;

/** The currencies of the home by the number of their picture. */
const ITEMS: Readonly<Record<string, number>> = { 25: GConst.COIN_STAR, 26: GConst.COIN_WOOD };

/** What the player holds of the home's currencies; a tap tells where more is had. */
export class HomeCurrencies {
  private readonly cells: BoundList<string, Cell>;

  /** The numbers of the currencies, separated by ";". */
  constructor(
    list: UIList,
    private readonly kinds: string,
  ) {
    this.cells = new BoundList<string, Cell>(list, CELL, this, { draw: this.draw, tap: this.showTip });
  }

  /** The place of a currency's icon. */
  iconOf(kind: string): Cell['m_icon_loader'] | undefined {
    return this.cells.rowAt(this.cells.items.indexOf(kind))?.m_icon_loader;
  }

  show(): void {
    this.cells.show(this.kinds.split(';'));
  }

  private draw(kind: string, cell: Cell): void {
    cell.m_icon_loader.url = otherPicture('mainUI', `img_${kind}`);
    cell.m_amount_txt.text = StringUtil.getWanFont_Fixed(Purse.getCoin(ITEMS[kind]!));
    cell.m_btn_tiaozhuan.visible = false;
  }

  private showTip(kind: string): void {
    const entry = ITEMS[kind]!;
    explain({ entry, num: Purse.getCoin(entry) });
  }
}
