/*
 * Shows the current pet with its learned book skills, and the skill books in the bag with the
 * details of the selected one. Bag changes rebuild the book list, and every rebuild ends in
 * `select`, which keeps or moves the selection and repaints. Learning either asks through the
 * popup or sends `req1925` directly; the answer comes back to `get1925`, which shows the result in
 * the same popup.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PetRow } from '@/config/tables/petRows';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetModel } from '../window/PetModel';
import { bagItemsOfType, helpText, PACKAGE } from '../window/petViews';
import { ShownPetPage } from '../window/ShownPetPage';
import { BookSlots } from './BookSlots';
import { type Learned, PetAlertTip } from './PetAlertTip';

const VIEW = view(PACKAGE, 'lanmu6');
const CELL = view(PACKAGE, 'bookCell');
type View = ShownBy<typeof VIEW>;

const HELP = 221;
const SKILL_BOOK = 105;
/**
 * `right` is an offset from the middle of the model's area, while `y` is counted from its top.
 */
const FEET = { right: 30, y: 500 } as const;

const itemOf = (entry: number) => LocalConfig.getItemLInfo(entry);
const orderOf = (entry: number) => Number(itemOf(entry)?.order ?? 0);

/** The skills that a pet has learned, and the books in the bag. */
export class PetSkillTab extends ShownPetPage<View> {
  private model: PetModel | null = null;
  private slots!: BookSlots;
  /** By item id. */
  private books!: BoundList<number, ShownBy<typeof CELL>>;
  private selected: number | undefined;
  private tip: PetAlertTip | null = null;

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_btn_jx, this.learn);
    eL.addClick(view.m_n3, () => SystemAlert.showTip(gettext('尚未开放，尽情期待')));
    eL.addClick(view.m_role_touch, () => this.model?.react());
    eL.addServicCommand(Cmd.req1925, this.get1925, GameService.pet);
    eL.addServicCommand(Cmd[1711], this.updateItem, GameService.bag);
    eL.include(this.slots);
    this.toggleHelp(view.m_n6, view.m_txt_explain);
    // Each call starts without a selection, so `getSkillBook` picks the first book.
    this.selected = undefined;
    this.getSkillBook();
  }

  get1925(result: Learned): void {
    if (!this._currInfo) return;
    this.openTip().tell(this._currInfo, result);
  }

  override destroy(): void {
    // The slots and the popup are registered through `own`; the model is not, so it is released
    // here.
    this.model?.release();
    super.destroy();
  }

  protected initComp(panel: View): void {
    this.model = new PetModel(panel.m_gridlayer);
    this.slots = this.own(new BookSlots(panel, this.picture));
    this.books = new BoundList(panel.m_n9, CELL, this, { draw: this.drawBook, tap: (book) => this.select(book) });
    panel.m_db.url = this.picture('altar');
    panel.m_txt_explain.m_text.text = helpText(HELP);
  }

  protected draw(kind: PetRow, pet: PetRecord | null): void {
    // In an area 600 wide the figure stands at 300 + 30 = 330. Without a pet of this kind it is
    // still shown, but darkened.
    const x = this.view.m_gridlayer.width / 2 + FEET.right;
    this.model?.show(kind, pet !== null, { x, y: FEET.y, shadow: false });
    this.slots.show(pet);
  }

  private updateItem(_page: number, _state: number, _index: unknown, record?: { entry: number }): void {
    // A message without a record gives no item to test, so the list is rebuilt to be sure. A
    // record of another item type is ignored.
    if (!record || Number(itemOf(record.entry)?.type) === SKILL_BOOK) this.getSkillBook();
  }

  private getSkillBook(): void {
    const { m_n9: list, m_n12: emptyPrompt, m_n24: details, m_btn_jx: learn } = this.view;
    // A book that fills several bag places is listed once; its cell shows the total by item id.
    // The highest `order` comes first.
    const books = [...new Set(bagItemsOfType(SKILL_BOOK).map(({ entry }) => Number(entry)))];
    books.sort((a, b) => orderOf(b) - orderOf(a));
    list.visible = details.visible = books.length > 0;
    emptyPrompt.visible = books.length === 0;
    learn.visible = books.length > 0 && this._currInfo !== null;
    this.books.items = books;
    // The old selection survives while that book is still in the bag; otherwise the first one is
    // taken, or undefined from an empty bag. `items` is set before this call because `select` does
    // the repainting.
    this.select(books.find((book) => book === this.selected) ?? books[0]);
  }

  private select(book: number | undefined): void {
    const { m_n13: name, m_n26: description } = this.view;
    const item = book === undefined ? undefined : itemOf(book);
    // Must be set before `show`, since `drawBook` compares each book with it to place the mark.
    this.selected = book;
    this.view.m_btn_jx.subject = book && GameService.bag.getItemcountByBaseid(book);
    this.books.show();
    name.text = item?.name ?? '';
    description.text = item?.desc ?? '';
  }

  private drawBook(book: number, cell: ShownBy<typeof CELL>): void {
    fillCell(cell.m_item, book, { text: String(GameService.bag.getItemcountByBaseid(book)) });
    cell.m_n15.visible = book === this.selected;
  }

  private learn(): void {
    const { _currInfo: pet, selected: book } = this;
    if (!pet || book === undefined) return;
    // The flag is set by the checkbox in `PetAlertTip`.
    if (DefConst.ALERT_LIST[DefConst.PETSKILL_ALERT]) GameService.pet.req1925(pet.uid, book);
    else this.openTip().ask(pet, book);
  }

  private openTip(): PetAlertTip {
    // Created on first use and then shared by the question and the result.
    this.tip ??= this.own(new PetAlertTip());
    this.tip.open();
    return this.tip;
  }
}
