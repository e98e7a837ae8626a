/*
 * Fills a list with the items of one gift and marks them all by the gift's single state. `show`
 * sets that state before the cells are drawn, and both `draw` and `tap` read it from the field.
 * Claiming is left to the callback, which is not told the item, since the gift is claimed as a
 * whole.
 */
import { type UIList, view } from '@/engine/ui';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets/BoundList';
import { claimState } from '@/ui/widgets/claimRow';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';

const CELL = view('common', 'giftCell');
const GLOW = { id: 7142, offset: -52, cycle: 1000, scale: 15_000 };
const STAMPS = { locked: 's3.png', claimed: 's4.png', claimable: '', shown: '' };

export type ClaimState = keyof typeof STAMPS;

export { claimState };

/**
 * Numbers the instances, so that the glows of two lists never share a key: the first cell of the
 * third instance gets "claimGlow3_0".
 */
let made = 0;

/** The items of a gift in a plain list of `ui://common/giftCell`. A tap claims the gift if it can, else shows the item. */
export class ClaimCells extends ScreenPart {
  private readonly cells: BoundList<string, ShownBy<typeof CELL>>;
  private readonly key = `claimGlow${++made}_`;
  private state: ClaimState = 'locked';

  constructor(
    list: UIList,
    private readonly claim: () => void,
  ) {
    super();
    this.cells = new BoundList(list, CELL, this, {
      draw: this.draw,
      tap: this.tap,
      // Holds the state as well, so the same item gives another text once the gift becomes
      // claimable.
      subject: (item) => `${item} ${this.state}`,
    });
  }

  /** `items` are texts of the form "id;count". */
  show(items: readonly string[] | null | undefined, state: ClaimState): void {
    // Comes before the new cells are drawn, as it could otherwise clear away what they have just
    // started.
    this.cleanEvent();
    this.state = state;
    this.cells.show(items ?? []);
  }

  override stopEvent(): void {
    super.stopEvent();
    AtlasRES.I.cleanResByName(GLOW.id);
  }

  private draw(item: string, cell: ShownBy<typeof CELL>, index: number): void {
    // "1001;5" gives the id "1001" and the count "5"; without a semicolon the count stays empty.
    const [itemid = '', num = ''] = item.split(';');
    const { m_txt2: count, m_img_s1: stamp } = cell;
    const file = STAMPS[this.state];
    cell.data = { itemid, num };
    fillCell(cell, itemid, { text: '' });
    count.text = num;
    stamp.visible = true;
    // The states without a stamp have an empty file name, which is passed on as an empty address.
    stamp.url = file && UrlManager.getMView_Skin('common', file);
    if (this.state !== 'claimable') return;
    this.eL.loopEffect(cell, GLOW.id, GLOW.offset, GLOW.offset, this.key + index, GLOW.cycle, GLOW.scale);
  }

  private tap(item: string): void {
    const [entry, num] = item.split(';').map(Number);
    if (this.state === 'claimable') this.claim();
    else explain({ entry, num });
  }
}
