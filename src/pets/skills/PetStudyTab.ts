/*
 * Shows one pet with all its skills and lets the player teach it a general skill from a study
 * book. The pet comes from the window's current index into the container, and `draw` stores it as
 * the target for `study`. A full pet list or a change to the shown pet leads back to `draw`, which
 * refreshes the books as well.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetPage } from '../window/PetPage';
import { generalSkillsOf, kindOf, skillIconOf } from '../window/petRules';
import { bagItemsOfType, PACKAGE } from '../window/petViews';

const VIEW = view(PACKAGE, 'lanmu3');
const ROW = view(PACKAGE, 'studyRow');
const SKILL = view(PACKAGE, 'skillTile');
type View = ShownBy<typeof VIEW>;

const STUDY_BOOK = 117;

/** A pet's own and general skills, and the books that teach general ones. */
export class PetStudyTab extends PetPage<View> {
  private _currInfo: PetRecord | undefined;
  /** By item id. */
  private books!: BoundList<number, ShownBy<typeof ROW>>;
  private skills!: BoundList<number, ShownBy<typeof SKILL>>;
  private selected: number | undefined;

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { pet } = GameService;
    this.eL.addClick(this.view.m_btn_study, this.study);
    this.eL.addServicCommand(Cmd[1910], this.get1910, pet);
    this.eL.addServicCommand(Cmd[1913], this.get1913, pet);
    // If the pets aren't loaded yet they are requested, and the 1910 answer calls `get1910`;
    // otherwise it is called directly.
    if (pet.notyear_Req1910()) pet.req1910();
    else this.get1910();
  }

  get1910(): void {
    // A position in the sorted container, not a uid. If nothing is found there, `draw` gets
    // undefined.
    const index: number = use('PetSystemWindow')._currIndex;
    this.draw(GameService.pet.getContainer()?.[index]);
  }

  get1913(pet: PetRecord): void {
    // Changes to other pets are ignored. For the shown one the new record replaces the stored one.
    if (pet.uid === this._currInfo?.uid) this.draw(pet);
  }

  protected initComp(panel: View): void {
    this.books = new BoundList(panel.m_books, ROW, this, { draw: this.drawBook, tap: (book) => this.select(book) });
    this.skills = new BoundList(panel.m_skills, SKILL, this, {
      draw: (id, tile) => (tile.m_jn.url = this.picture(skillIconOf(LocalConfig.mPet.getSkillById(id)))),
    });
  }

  private draw(pet: PetRecord | undefined): void {
    this._currInfo = pet;
    this.books.show(bagItemsOfType(STUDY_BOOK).map(({ entry }) => Number(entry)));
    // Books are listed even without a pet, but `study` then sends nothing.
    if (!pet) return;
    this.view.m_portrait.url = this.picture(`icon_${pet.entry}`);
    this.view.m_txt_pet.text = kindOf(pet)?.name ?? '';
    // A missing exclusive skill or basic attack becomes 0, so the first two tiles keep their
    // meaning and the general skills start at the third.
    this.skills.show([pet.zhuanshu_skill ?? 0, pet.pugong_skill ?? 0, ...generalSkillsOf(pet)]);
  }

  private drawBook(book: number, row: ShownBy<typeof ROW>): void {
    const { m_n30: name, m_n31: cell, m_n24: check } = row;
    name.text = LocalConfig.getItemLInfo(book)?.name ?? '';
    fillCell(cell, book, { text: String(GameService.bag.getItemcountByBaseid(book)) });
    check.visible = book === this.selected;
  }

  private select(book: number | undefined): void {
    this.selected = book;
    // Repaints the rows so that the check mark follows `selected`.
    this.books.show();
  }

  private study(): void {
    if (!this._currInfo || this.selected === undefined) return;
    GameService.pet.req1921(this._currInfo.uid, this.selected);
    // Clearing the choice means that another book has to be picked before the next request.
    this.select(undefined);
  }
}
