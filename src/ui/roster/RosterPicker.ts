import { view } from '@/engine/ui';
import { BoundList } from '../widgets/BoundList';
import { type Grades, RosterFilter } from '../widgets/RosterFilter';
import type { ShownBy } from '../windows/createView';
import { PACKAGE, SlotPicker } from './SlotPicker';

const ROSTER = view(PACKAGE, 'zhaohuan');
const ROSTER_CELL = view(PACKAGE, 'rosterCell');

export type RosterCell = ShownBy<typeof ROSTER_CELL>;

/** A character or a pet in a picker's list. */
export interface Candidate {
  id: number;
  name: string;
  element: number;
  /** Stars of a character, quality of a pet. */
  grade: number;
  level: number;
  /** 1 for the companion and for favourite pets. */
  favourite: number;
}

interface RosterLook {
  kind: 'character' | 'pet';
  title: string;
  grades: Grades;
  emptyPicture: string;
}

/** What the pickers of characters and pets share: a filtered grid of heads beside a picture of the chosen one. */
export abstract class RosterPicker<T extends Candidate> extends SlotPicker<ShownBy<typeof ROSTER>, T> {
  protected readonly panel = this._viewComp.m_n0;
  protected readonly confirmButton = this.panel.m_n7;
  protected readonly cells = new BoundList<T, RosterCell>(this.panel.m_n4, ROSTER_CELL, this, {
    draw: this.rendererItem,
    tap: this.setSelectItem,
  });
  private readonly filter: RosterFilter;
  private candidates: readonly T[] = [];

  constructor({ kind, title, grades, emptyPicture }: RosterLook) {
    super(ROSTER, kind);
    const { m_n11: elements, m_n12: gradeBox, m_kong: empty, m_dt_1: backdrop } = this.panel;
    this.panel.m_title.text = title;
    empty.url = this.getUIPng(emptyPicture);
    backdrop.url = this.getUIPng('dt_1');
    this.cells.list.setVirtual();
    this.filter = new RosterFilter(elements, gradeBox, grades, (element) => this.getUIPng(`x_${element}`));
    this.filter.onChange(this.screenRole, this);
    this.closeBy(this._viewComp.m_mask, this.panel.m_btn_close);
  }

  /** The name of the large picture of a candidate. */
  protected abstract pictureOf(candidate: T): string;

  /** Draws what differs between characters and pets. */
  protected abstract drawCell(candidate: T, cell: RosterCell): void;

  protected list(candidates: readonly T[]): void {
    this.candidates = candidates;
    this.screenRole();
  }

  protected drawChosen(): void {
    const { chosen, panel } = this;
    panel.m_picture.url = chosen ? this.getUIPng(this.pictureOf(chosen)) : '';
    panel.m_name.text = chosen?.name ?? '';
    this.cells.show();
  }

  private screenRole(): void {
    const shown = this.candidates.filter(({ element, grade }) => this.filter.passes(element, grade));
    this.panel.m_kong.visible = this.panel.m_emptyText.visible = shown.length === 0;
    this.cells.items = shown;
    this.preselect(shown);
    this.cells.list.scrollToView(0);
  }

  private rendererItem(candidate: T, cell: RosterCell): void {
    const { m_j1: element, m_n6: name, m_n18: level, m_n21: favourite } = cell;
    element.url = this.getUIPng(`j${candidate.element}`);
    name.text = candidate.name;
    level.text = `Lv.${candidate.level}`;
    favourite.visible = candidate.favourite === 1;
    cell.m_chosen.visible = candidate === this.chosen;
    this.drawCell(candidate, cell);
  }
}
